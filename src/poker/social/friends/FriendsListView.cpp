#include "poker/social/friends/FriendsListView.h"

#include "poker/social/friends/FriendListItemRenderer.h"
#include "poker/social/friends/SendGiftFriendListItemRenderer.h"

namespace poker {

namespace {

constexpr double WIDTH = 828, BUTTONS_Y = 466;

template <class Row> Ref<FriendList> listOf() {
    return make<FriendList>([] { return make<Row>(); });
}

void addList(kit::Control& page, const Ref<FriendList>& list) {
    place(*list, {.x = 22, .y = 86, .width = 788, .height = 368});
    page.addChild(list);
}

void addWideButton(kit::Control& page, const Ref<MButton>& button, std::string_view style, double width) {
    ButtonFactory::prepare(button, {}, {}, style);
    button->mMaxWidth = scaleValue(width - 40);
    place(*button, {.x = (WIDTH - width) / 2, .y = BUTTONS_Y});
    page.addChild(button);
}

}  // namespace

FriendsListView::FriendsListView() : list(listOf<FriendListItemRenderer>()) {}

void FriendsListView::initialize() {
    addList(*this, list);
    deleteFriendsCheck->addStyleName("friends-list-view-delete-friends-check-style");
    place(*deleteFriendsCheck, {.x = 24, .y = BUTTONS_Y + 8});
    addChild(deleteFriendsCheck);
    addWideButton(*this, inviteMoreFriendsButton, "friends-list-view-invite-more-friends-button-style", 340);
}

SendGiftFriendListView::SendGiftFriendListView() : list(listOf<SendGiftFriendListItemRenderer>()) {}

void SendGiftFriendListView::initialize() {
    addList(*this, list);
    addWideButton(*this, sendFreeSpinsToAllButton, "send-gift-friend-list-view-send-free-spins-to-all-button-style",
                  400);
}

}  // namespace poker
