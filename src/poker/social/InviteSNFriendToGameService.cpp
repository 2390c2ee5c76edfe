/*
 * Sends invitations through two senders with the same texts: counted_ reports back to onSent(),
 * which tells the server and the tracker, while uncounted_ has no such callback. Once the server
 * has counted, onCounted() looks whether the bonus task is complete. Apart from that, it picks a
 * random friend to suggest.
 */
#include "poker/social/InviteSNFriendToGameService.h"

#include "platform/base/Random.h"
#include "poker/model/records/Store.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLACE = "invite_friends_menu", BONUS_TOLD = "INVITE_FRIENDS_TRACKER_HAS_SEND";

void invite(BatchedRequests& requests, const std::vector<std::string>& socIds) {
    requests.send(socIds, Strings::getString("invite_box_title"), Strings::getString("invite_box_message"));
}

}  // namespace

void InviteSNFriendToGameService::sendRequests(const std::vector<std::string>& socIds) { invite(*counted_, socIds); }
void InviteSNFriendToGameService::inviteSNFriendToGameById(const std::string& socId) { invite(*uncounted_, {socId}); }

void InviteSNFriendToGameService::onSent(const std::vector<std::string>& to) {
    serverConnector_->setUserInvite(to);  // first: the server counts each friend once
    serverConnector_->freeChips_incCountInviteFriends(static_cast<int>(to.size()),
                                                      {.callback = on(this, &InviteSNFriendToGameService::onCounted)});
    Tracker::track("send_requests_btn_click", PLACE,
                   Value::map({{"outgame_friends_count", friendsModel_->notAppFriends().size()},
                               {"send_users_count", to.size()}}));
}

// The bonus is told once for each player.
void InviteSNFriendToGameService::onCounted() {
    const auto task = dataModel_->getFreeChipsVO(FreeChipsId::FRIENDS);
    // Leaves when there is no such task, when it is not complete yet, or when the stored flag says
    // that the bonus was told before.
    if (!task || !task->complete || base::flag(flashParams_->flag(BONUS_TOLD))) return;
    // The flag is set before the tracking, so a further count that finds it does not report the
    // bonus again.
    flashParams_->setFlashParams(Value::map({{std::string(BONUS_TOLD), true}}));
    Tracker::track(
        "get_bonus", PLACE,
        Value::map({{"btn_type", "Collect"}, {"bonus_chips_amount", task->amount}, {"type", "invite_friends"}}));
}

void InviteSNFriendToGameService::updateFakeUserParams() {
    const auto count = friendDescriptions_->friendsIdList().size();
    // With nobody to invite, the earlier suggestion and its flag stay as they are.
    if (count == 0) return;
    // The cast drops the fraction: 0.5 of 7 friends is 3.5, which gives list id 3.
    const auto chosen = static_cast<int>(base::random().unit() * static_cast<double>(count));
    canShowFakeFriend_ = true;
    // Only this one friend is wanted, so false spares the loading of those after him.
    fakeFriend_ = friendDescriptions_->getDescription(chosen, false);
}

}  // namespace poker
