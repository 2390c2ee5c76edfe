/*
 * Moves list ids between the view's two lists and keeps what depends on them up to date. Once the
 * view has initialised, fill puts all friends on the right; after that a tap or the select-all
 * button shifts ids, and refresh recounts the chips and starts the guard time. The tap and
 * select-all handlers do nothing while that time runs. onSend turns the ids on the right into
 * social ids and hands them over.
 */
#include "poker/social/invite/InviteFbFriendsPopupMediator.h"

#include "poker/social/invite/InviteFbFriendListItem.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view INVITE_MENU = "invite_friends_menu";
constexpr double GUARD = 500;

}  // namespace

void InviteFbFriendsPopupMediator::initialize() {
    using Self = InviteFbFriendsPopupMediator;
    PopupOf::initialize();
    view_->leftList->addEventListener(InviteFbFriendListItem::SELECT, on(this, &Self::onPick));
    view_->rightList->addEventListener(InviteFbFriendListItem::SELECT, on(this, &Self::onUnpick));
    view_->selectAllBtn->addEventListener(kit::TRIGGERED, on(this, &Self::onSelectAll));
    view_->sendNowButton->addEventListener(kit::TRIGGERED, on(this, &Self::onSend));
    view_->selectAllBtn->setVisible(!friendDescriptions_->friendsIdList().empty());
    view_->addToCallAfterInitialise(on(this, &Self::fill));
    view_->setWaitingAnimation(true);
}

void InviteFbFriendsPopupMediator::fill() {
    const auto listIds = friendDescriptions_->friendsList();
    view_->left->replace({});
    view_->right->replace(std::vector<Any>(listIds.begin(), listIds.end()));
    refresh();
    view_->stopWaiting(300);
}

void InviteFbFriendsPopupMediator::refresh() {
    view_->update(view_->right->length() * dataModel_->bonusUserInviteConfirm());
    // The handlers that check the guard get here with it expired, so each change of theirs starts
    // a new 500.
    if (!isGuarded()) guardedUntil_ = loop::now() + GUARD;
}

void InviteFbFriendsPopupMediator::move(kit::ListData& from, kit::ListData& to, int listId) {
    // The loop ends at the first match, so no index is used after remove has shifted the rest. An
    // id that is not in from changes nothing.
    for (int i = 0; i < from.length(); ++i) {
        if (from.at(i).as<int>() != listId) continue;
        from.remove(i);
        return to.add(listId);
    }
}

void InviteFbFriendsPopupMediator::moveAll(kit::ListData& from, kit::ListData& to) {
    // Gathered before either list is replaced, since from is emptied first. With 3 in to and 1, 2
    // in from, to becomes 3, 1, 2.
    std::vector<Any> all;
    for (const kit::ListData* list : {&to, &from})
        for (int i = 0; i < list->length(); ++i) all.push_back(list->at(i));
    from.replace({});
    to.replace(all);
}

void InviteFbFriendsPopupMediator::onPick(int listId) {
    if (isGuarded()) return;
    move(*view_->left, *view_->right, listId);
    refresh();
    Tracker::track("select_fb_friend", INVITE_MENU);
}

void InviteFbFriendsPopupMediator::onUnpick(int listId) {
    if (isGuarded()) return;
    move(*view_->right, *view_->left, listId);
    refresh();
    Tracker::track("unselect_fb_friend", INVITE_MENU);
}

void InviteFbFriendsPopupMediator::onSelectAll() {
    if (isGuarded()) return;
    // One friend on the left is enough to send the rest right; all go back only when the left is
    // empty.
    if (view_->left->length() > 0) moveAll(*view_->left, *view_->right);
    else moveAll(*view_->right, *view_->left);
    refresh();
    Tracker::track("select_all_btn_click", INVITE_MENU);
}

void InviteFbFriendsPopupMediator::onSend() {
    std::vector<std::string> socIds;
    // An id without a description is skipped, so fewer requests can go out than there are rows.
    for (int i = 0; i < view_->right->length(); ++i)
        if (const auto invited = friendDescriptions_->getDescription(view_->right->at(i).as<int>(), false))
            socIds.push_back(invited->socId());
    invitations_->sendRequests(socIds);
    Tracker::track("invite_friends_btn_click", INVITE_MENU);
}

}  // namespace poker
