/*
 * Lays out the two pages of the friends popup, each with a scrolling list and one wide button
 * below it. The helpers keep list and button in the same place on both pages, so switching tabs
 * does not make them jump. Behaviour is left to the mediators, which reach the public controls
 * directly.
 */
#include "poker/social/friends/FriendsListView.h"

#include "poker/social/friends/FriendListItemRenderer.h"
#include "poker/social/friends/SendGiftFriendListItemRenderer.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double WIDTH = 828, BUTTONS_Y = 466;

template <class Row> Ref<FriendList> listOf() {
    // The list receives a factory and not a row, so it can make as many rows as it needs.
    return make<FriendList>([] { return make<Row>(); });
}

void addList(kit::Control& page, const Ref<FriendList>& list) {
    addPiece(page, list, {.x = 22, .y = 86, .width = 788, .height = 368});
}

void addWideButton(kit::Control& page, const Ref<MButton>& button, std::string_view style, double width) {
    ButtonFactory::prepare(button, {}, {}, style);
    // Leaves 40 for the edges, so a button of 340 gives its text at most 300. It is centred at
    // (828 - 340) / 2 = 244.
    button->mMaxWidth = scaleValue(width - 40);
    addPiece(page, button, {.x = (WIDTH - width) / 2, .y = BUTTONS_Y});
}

}  // namespace

// The list is made here and not in initialize, so that listeners can be added before the page is
// laid out.
FriendsListView::FriendsListView() : list(listOf<FriendListItemRenderer>()) {}

void FriendsListView::initialize() {
    addList(*this, list);
    deleteFriendsCheck->addStyleName("friends-list-view-delete-friends-check-style");
    addPiece(*this, deleteFriendsCheck, {.x = 24, .y = BUTTONS_Y + 8});
    addWideButton(*this, inviteMoreFriendsButton, "friends-list-view-invite-more-friends-button-style", 340);
}

SendGiftFriendListView::SendGiftFriendListView() : list(listOf<SendGiftFriendListItemRenderer>()) {}

void SendGiftFriendListView::initialize() {
    addList(*this, list);
    addWideButton(*this, sendFreeSpinsToAllButton, "send-gift-friend-list-view-send-free-spins-to-all-button-style",
                  400);
}

}  // namespace poker
