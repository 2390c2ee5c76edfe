/*
 * Lists the friends in the game and those from the social network who do not play, and carries out
 * joining and inviting. The mediator asks the model for fresh data; the first answer builds the
 * rows and starts a repeating request, and later answers only renew the profiles in the existing
 * rows. Events from the rows come back to the mediator with the friend's description, which
 * decides between the table and the social network.
 */
#include "poker/social/friends/PlayWithFriendsPopup.h"

#include "poker/social/friends/PlayWithFriendsListItemRenderer.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLAY_WITH_FRIENDS = "play_with_friends_popup";
constexpr double REFRESH = 10000;

}  // namespace

PlayWithFriendsPopupView::PlayWithFriendsPopupView()
    : list(addPiece(*contentLayer_,
                    make<FriendList>([] { return make<PlayWithFriendsListItemRenderer>(); },
                                     "PLAY_WITH_FRIENDS_SCROLL_BAR_STYLE"),
                    {.x = 28, .y = 84, .width = 782, .height = 455})) {}

void PlayWithFriendsPopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("play_with_friends_title"));
    initRoundCloseButton();
    initWaitingAnimationMC();
    list->setLayout({.kind = kit::Layout::VERTICAL, .gap = scaleValue(-3)});
    list->verticalScrollBarOffsetX = scaleValue(-7);
    hideDuringAnimation();
}

void PlayWithFriendsPopupMediator::initialize() {
    PopupOf::initialize();
    view_->setWaitingAnimation(true);
    const auto& list = view_->list;
    list->addEventListener(PlayWithFriendsListItemRenderer::FRIEND_JOIN_TO_TABLE,
                           on(this, &PlayWithFriendsPopupMediator::onJoin));
    list->addEventListener(PlayWithFriendsListItemRenderer::FRIEND_INVITE,
                           on(this, &PlayWithFriendsPopupMediator::onInvite));
    list->addEventListener(BaseFriendListItem::SHOW_FRIEND_INFO_EVENT, on(this, &PlayWithFriendsPopupMediator::onShow));
    gameFriends_->addEventListener(GameFriendsModel::EVENT_UPDATE_FRIENDS_DATA,
                                   on(this, &PlayWithFriendsPopupMediator::onFriends));
    // Comes after the listeners are added, so that even an immediate answer is heard.
    askForFriends();
}

void PlayWithFriendsPopupMediator::onFriends() {
    // Data may arrive before the view is ready. The call is then put off as a whole, and isBuilt_
    // stays false until the list can really be filled.
    if (!view_->initialized())
        return view_->addToCallAfterInitialise(on(this, &PlayWithFriendsPopupMediator::onFriends));
    if (std::exchange(isBuilt_, true)) return refresh();
    build();
    view_->list->show(friends_);
    // Reached only once, because later answers return above, so there is a single repeating
    // request.
    loop::every(REFRESH, on(this, &PlayWithFriendsPopupMediator::askForFriends));
    view_->stopWaiting(300);
}

void PlayWithFriendsPopupMediator::build() {
    const double now = serverTime_->getServerTime();
    std::set<std::string> seen;
    for (int i = 0; i < gameFriends_->friendsCount(); ++i) {
        const auto profile = gameFriends_->getFriendVO(i);
        // Skipped friends do not get into the set of seen ids either.
        if (profile->statusFriend != FriendsStatus::CONFIRMED) continue;
        friends_.push_back(make<PlayWithFriendItemListDescription>());
        friends_.back()->setFriendProfileVO(profile, now);
        seen.insert(profile->socId);
    }
    // Sorts only the friends in the game. Those from the social network are appended afterwards
    // and so stay at the end, in their own order.
    std::ranges::stable_sort(friends_, {}, &FriendDescription::order);
    // The index is the friend's position in the whole social list, because loadSocialUser looks
    // him up by it. It must grow for skipped ids too: with ids a, b, c and b already seen, a gets
    // 0 and c gets 2.
    for (int index = 0; const std::string& id : friendsModel_->notAppFriends()) {
        if (!seen.contains(id)) friends_.push_back(make<PlayWithFriendItemListDescription>(index, id));
        ++index;
    }
}

// Everybody stays in his row, so that no button moves under the player's finger.
void PlayWithFriendsPopupMediator::refresh() {
    const double now = serverTime_->getServerTime();
    // A friend the model no longer knows keeps his last profile, and one confirmed since the list
    // was built gets no row.
    for (const auto& who : friends_)
        if (const auto profile = gameFriends_->getFriendVOById(who->friendProfileVO()->userId))
            who->setFriendProfileVO(profile, now);
}

void PlayWithFriendsPopupMediator::onJoin(const Row& who) {
    Tracker::track("join_item_btn_click", PLAY_WITH_FRIENDS);
    if (!who->managerVO) return;  // only cash tables can be joined
    // Joining goes the way of an accepted invitation: this record is filled from the friend's
    // profile as if he had sent it.
    const auto invitation = std::make_shared<ZrInvitePubActionVO>();
    invitation->friendId = who->friendProfileVO()->userId;
    invitation->manager = who->friendProfileVO()->manager;
    invitation->croupier = who->friendProfileVO()->croupier;
    invitation->croupiers_user = 0;
    pokerModel_->acceptInvitation(make<Invitation>(*pokerModel_, invitation));
}

void PlayWithFriendsPopupMediator::onInvite(const Row& who) {
    who->setInvited();
    const std::string& userId = who->friendProfileVO()->userId;
    // An empty social id marks a friend in the game, who is called to the player's current table.
    // Others get an invitation to the game itself, and the tracked id follows the same choice.
    const bool plays = who->socUserId.empty();
    if (!plays) invitations_->inviteSNFriendToGameById(who->socUserId);
    else if (const auto table = pokerModel_->currentCroupier()) table->inviteFriend(userId);
    Tracker::track("invite_item_btn_click", PLAY_WITH_FRIENDS,
                   plays ? Value::map({{"friend_user_id", userId}}) : Value::map({{"friend_soc_id", who->socUserId}}));
}

void PlayWithFriendsPopupMediator::onShow(const Row& who) {
    // Somebody who does not play has no profile to open here, so a tap on him invites him to the
    // game.
    if (who->socUserId.empty()) openFriendProfile(*who, PLAY_WITH_FRIENDS);
    else invitations_->inviteSNFriendToGameById(who->socUserId);
}

}  // namespace poker
