/*
 * Shows two popups about friendship: one asks the player to answer a request, the other tells him
 * that his own was accepted. The views add their text and buttons to the shared news view and emit
 * an event name for each choice. The mediators listen for these events, track them, speak to the
 * server where an answer is due, and hide the popup.
 */
#include "poker/social/friends/AddToFriendPopups.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view ADD_TO_FRIEND = "add_to_friend_popup";

// An absent first name and an empty one end alike: the title is filled with the guest name from
// the strings.
std::string greeting() {
    const std::string name = inject<IDataModelReader>()->firstName().value_or("");
    return fill(Strings::getString("add_to_friend_confirm_title"),
                name.empty() ? Strings::getString("guest_name") : name);
}

}  // namespace

AddToFriendConfirmationView::AddToFriendConfirmationView(const Value& player) : PlayerNewsView(greeting(), player) {}

void AddToFriendConfirmationView::initialize() {
    PlayerNewsView::initialize();
    // The name goes through limit with 11 here, while the complete popup passes it whole.
    addInfo(fill(Strings::getString("add_to_friend_info"), limit(firstName(), 11, "...")));
    addButton(CANCEL_INVITATION, Strings::getString("add_to_friend_no"), "BUTTON_BLUE_229_92_STYLE",
              {.x = 44, .y = 272, .width = 190, .height = 92});
    addButton(ACCEPT_INVITATION, Strings::getString("accept"), "BUTTON_YELLOW_386_136_STYLE",
              {.x = 242, .y = 250, .width = 277});
}

// Who closes it has said no; who taps beside it decides later, in the inbox.
void AddToFriendConfirmationView::clickHandler(Event& event) {
    // The cross emits the same event as the "no" button, so onCancel serves both. Any other target
    // emits nothing and leaves the request unanswered.
    if (event.currentTarget == closeBtn_.get()) emit(CANCEL_INVITATION);
}

AddToFriendCompleteView::AddToFriendCompleteView(const Value& player) : PlayerNewsView(greeting(), player) {}

void AddToFriendCompleteView::initialize() {
    PlayerNewsView::initialize();
    addInfo(fill(Strings::getString("add_to_friend_complete_info"), firstName()));
    // Centres the button in a width of 563: (563 - 368) / 2 = 97.5.
    addButton(OK, Strings::getString("add_to_friend_complete_ok"), "BUTTON_YELLOW_386_136_STYLE",
              {.x = (563 - 368) / 2.0, .y = 250, .width = 368});
}

void AddToFriendConfirmationMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(AddToFriendConfirmationView::ACCEPT_INVITATION,
                            on(this, &AddToFriendConfirmationMediator::onAccept));
    view_->addEventListener(AddToFriendConfirmationView::CANCEL_INVITATION,
                            on(this, &AddToFriendConfirmationMediator::onCancel));
}

void AddToFriendConfirmationMediator::onAccept() {
    // Once the popup is leaving, another tap must not send a second answer for the same request.
    if (isLeaving()) return;
    Tracker::track("accept_add_to_friend", ADD_TO_FRIEND);
    // The callback is bound to the friends model and not to this mediator, because the popup hides
    // right after the call, before the reply has to be there. A request without a gift id is sent
    // with an empty one.
    serverConnector_->inbox_collectRequest({request_->giftId.value_or("")},
                                           {.callback = on(&*gameFriends_, &GameFriendsModel::updateFriendsData)});
    answered();
}

void AddToFriendConfirmationMediator::onCancel() {
    if (isLeaving()) return;
    Tracker::track("cancel_add_to_friend", ADD_TO_FRIEND);
    // Refusing takes the request out of the inbox, and the reply goes to getFriendsOnline, not to
    // updateFriendsData as after an acceptance.
    serverConnector_->inbox_removeRequest({request_->giftId.value_or("")},
                                          {.callback = on(&*gameFriends_, &GameFriendsModel::getFriendsOnline)});
    answered();
}

// Both answers end here. The request leaves the notifications at once, without waiting for the
// server's reply.
void AddToFriendConfirmationMediator::answered() {
    inboxNotifications_->removeRequest();
    hideNotify();
}

void AddToFriendCompleteMediator::init() {
    PopupOf::init();
    view_->addEventListener(AddToFriendCompleteView::OK, on(this, &AddToFriendCompleteMediator::onOk));
    // The new friend is already a fact, so the friends are asked for as the popup starts and not
    // when the player taps OK.
    inject<GameFriendsModel>()->updateFriendsData();
}

void AddToFriendCompleteMediator::onOk() {
    if (isLeaving()) return;
    Tracker::track("accept_btn_click", "add_to_friend_complete_popup");
    hideNotify();
}

}  // namespace poker
