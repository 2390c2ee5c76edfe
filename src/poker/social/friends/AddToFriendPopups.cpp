#include "poker/social/friends/AddToFriendPopups.h"

#include "platform/base/Convert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view ADD_TO_FRIEND = "add_to_friend_popup";

std::string greeting() {
    const std::string name = inject<IDataModelReader>()->firstName().value_or("");
    return fill(Strings::getString("add_to_friend_confirm_title"),
                name.empty() ? Strings::getString("guest_name") : name);
}

}  // namespace

AddToFriendConfirmationView::AddToFriendConfirmationView(const Value& player) : PlayerNewsView(greeting(), player) {}

void AddToFriendConfirmationView::initialize() {
    PlayerNewsView::initialize();
    addLabel(*contentLayer_, infoText(), "LABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_LEFT", {.x = TEXT_X, .y = 130},
             322);
    initButtons();
}

std::string AddToFriendConfirmationView::infoText() const {
    return fill(Strings::getString("add_to_friend_info"),
                limit(base::text(player_, "first_name").value_or(""), 11, "..."));
}

void AddToFriendConfirmationView::initButtons() {
    addButton(CANCEL_INVITATION, Strings::getString("add_to_friend_no"), "BUTTON_BLUE_229_92_STYLE",
              {.x = 44, .y = 272, .width = 190, .height = 92});
    addButton(ACCEPT_INVITATION, Strings::getString("accept"), "BUTTON_YELLOW_386_136_STYLE",
              {.x = 242, .y = 250, .width = 277});
}

// Who closes it has said no; who taps beside it decides later, in the inbox.
void AddToFriendConfirmationView::clickHandler(Event& event) {
    if (event.currentTarget == closeBtn_.get()) emit(CANCEL_INVITATION);
}

std::string AddToFriendCompleteView::infoText() const {
    return fill(Strings::getString("add_to_friend_complete_info"), base::text(player_, "first_name").value_or(""));
}

void AddToFriendCompleteView::initButtons() {
    addButton(OK, Strings::getString("add_to_friend_complete_ok"), "BUTTON_YELLOW_386_136_STYLE",
              {.x = (563 - 368) / 2.0, .y = 250, .width = 368});
}

void AddToFriendConfirmationMediator::init() {
    setView(make<AddToFriendConfirmationView>(request_->payload));
    view()->addEventListener(AddToFriendConfirmationView::ACCEPT_INVITATION,
                             on(this, &AddToFriendConfirmationMediator::onAccept));
    view()->addEventListener(AddToFriendConfirmationView::CANCEL_INVITATION,
                             on(this, &AddToFriendConfirmationMediator::onCancel));
    PopupMediator::init();
}

void AddToFriendConfirmationMediator::onAccept() {
    if (isLeaving()) return;
    Tracker::track("accept_add_to_friend", ADD_TO_FRIEND);
    serverConnector_->inbox_collectRequest({request_->giftId.value_or("")},
                                           {.callback = on(&*gameFriends_, &GameFriendsModel::updateFriendsData)});
    answered();
}

void AddToFriendConfirmationMediator::onCancel() {
    if (isLeaving()) return;
    Tracker::track("cancel_add_to_friend", ADD_TO_FRIEND);
    serverConnector_->inbox_removeRequest({request_->giftId.value_or("")},
                                          {.callback = on(&*gameFriends_, &GameFriendsModel::getFriendsOnline)});
    answered();
}

void AddToFriendConfirmationMediator::answered() {
    inboxNotifications_->removeRequest();
    hideNotify();
}

void AddToFriendCompleteMediator::init() {
    setView(make<AddToFriendCompleteView>(player_));
    view()->addEventListener(AddToFriendCompleteView::OK, on(this, &AddToFriendCompleteMediator::onOk));
    inject<GameFriendsModel>()->updateFriendsData();
    PopupMediator::init();
}

void AddToFriendCompleteMediator::onOk() {
    if (isLeaving()) return;
    Tracker::track("accept_btn_click", "add_to_friend_complete_popup");
    hideNotify();
}

}  // namespace poker
