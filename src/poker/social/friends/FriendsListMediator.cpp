/*
 * Runs the friends page: it keeps the list, sorts it for the view and carries out what the rows
 * and the controls below them ask for. New friends come in through setFriendDescriptions, which
 * draws nothing, so refreshViewPort must follow. Invitations and deletions show in the list at
 * once, before the server has replied.
 */
#include "poker/social/friends/FriendsListMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/social/friends/FriendListItemRenderer.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void FriendsListMediator::init() {
    view_->inviteMoreFriendsButton->setLabel(Strings::getString("friends_popup_invite_more_friends_label"));
    view_->inviteMoreFriendsButton->addEventListener(kit::TRIGGERED, on(this, &FriendsListMediator::onInviteMore));
    view_->deleteFriendsCheck->addEventListener(kit::CHANGE, on(this, &FriendsListMediator::onDeleteCheck));
    // The event bubbles up from the rows, so one listener on the list is enough, and it receives
    // the friend concerned.
    view_->list->addEventListener(FriendListItemRenderer::FRIEND_ACTION_EVENT,
                                  on(this, &FriendsListMediator::onAction));
}

void FriendsListMediator::setFriendDescriptions(FriendDescriptions friends) {
    friends_ = std::move(friends);
    // New descriptions know nothing of the check box, so its state is applied to them here.
    markForDeletion();
}

void FriendsListMediator::refreshViewPort() {
    // Stable, so friends with equal keys keep their places from one refresh to the next.
    std::ranges::stable_sort(friends_, {}, &FriendDescription::order);
    view_->list->show(friends_);
}

void FriendsListMediator::onAction(const Ref<FriendDescription>& who) {
    // The action is worked out at the moment of the tap, from the same rule that chose the visible
    // button.
    switch (who->action()) {
        case FriendAction::JOIN: return join(*who);
        case FriendAction::INVITE:
            who->setInvited();
            serverConnector_->inviteFriendInGame(who->friendProfileVO()->userId);
            return Tracker::track("action_invite", FRIENDS_PLACE);
        case FriendAction::DELETE: remove(who); return Tracker::track("action_delete", FRIENDS_PLACE);
    }
}

void FriendsListMediator::join(const FriendDescription& who) {
    // Without a callback there is no way to a table, so nothing happens and nothing is tracked.
    if (!joinCallback_) return;
    Tracker::setCashGameType(Tracker::GAME_TYPE_JOIN_TO_FRIENDS);
    joinCallback_(who.friendProfileVO()->manager, who.friendProfileVO()->croupier);
    Tracker::track("action_join", FRIENDS_PLACE);
}

void FriendsListMediator::remove(const Ref<FriendDescription>& who) {
    // Zero means that he has already left the list, for instance after a second tap, so the server
    // is asked only once.
    if (std::erase(friends_, who) == 0) return;
    // Someone offline, or a request that was turned down, does not count as an online friend and
    // leaves the notifications alone.
    if (who->isConfirmed() && who->friendProfileVO()->online) friendsNotifications_->removeOnlineFriend();
    refreshViewPort();
    serverConnector_->friendsService_delete(who->friendProfileVO()->userId,
                                            {.callback = on(&*gameFriends_, &GameFriendsModel::updateFriendsData)});
}

void FriendsListMediator::onInviteMore() {
    Tracker::track("invite_more_friends_btn_click", FRIENDS_PLACE);
    popupManager_->openNeedFbLoginPopup("invite-fb-friends");
}

void FriendsListMediator::onDeleteCheck() {
    markForDeletion();
    // isDeleting is a plain field that raises no change event, so the rows have to be shown again
    // to get their new buttons.
    refreshViewPort();
    soundManager_->play(Sounds::ZRPOKER_MARKERS);
    Tracker::track("delete_friends_check", FRIENDS_PLACE,
                   Value::map({{"deleteSelection", view_->deleteFriendsCheck->isSelected()}}));
}

void FriendsListMediator::markForDeletion() {
    for (const auto& who : friends_) who->isDeleting = view_->deleteFriendsCheck->isSelected();
}

}  // namespace poker
