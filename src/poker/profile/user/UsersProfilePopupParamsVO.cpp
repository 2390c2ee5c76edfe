/*
 * Turns a server answer about a player into the record that the profile popup shows.
 * parseUsersProfile finds the profile's map, reads the plain fields itself and leaves level,
 * statistics and relation to three helpers that write into the same record. Some values are not in
 * the answer: the level's bounds, the user's own id, the friends, the server time and the bans
 * come from injected models. The record is handed out as const once it is complete.
 */
#include "poker/profile/user/UsersProfilePopupParamsVO.h"

#include "platform/base/Convert.h"
#include "poker/model/DataModel.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/table/hand/PokerCombinationCalculator.h"

namespace poker {

namespace {

using Profile = UsersProfilePopupParamsVO;

void readStatistics(const Value& data, Profile& vo) {
    vo.chips = base::real(data, "chips");
    vo.maxChips = base::real(data, "max_chips");
    vo.biggestWin = base::real(data, "biggest_win");
    vo.handsPlayed = base::integer(data, "hands_played");
    vo.winRation = base::integer(data, "win_ratio");
    vo.lastWins = data["last_wins"];
    vo.maxBb = base::real(data, "max_bb");
    vo.bestHand = texts(data, "best_hand");
    const auto& names = PokerCombinationCalculator::COMBINATION_NAMES;
    // A negative id is raised to 0 before the cast, which would otherwise make a huge index of it.
    // An id past the end of the names also falls back to entry 0.
    const auto hand = static_cast<std::size_t>(std::max(0, base::integer(data, "hand_id")));
    vo.bestHandName = names[hand < names.size() ? hand : 0];
    vo.tournaments_won = base::integer(data, "tournaments_won");
    vo.friends = base::integer(data, "friends_count");
    vo.created = base::real(data, "created");
}

// The levels' points count from the first one on. The last level is complete.
void readLevel(const Value& data, const Records<UserLevelVO>& levels, Profile& vo) {
    vo.level = base::integer(data, "level");
    const auto level = static_cast<std::size_t>(std::max(0, vo.level));
    // For level 0 or one beyond the list the level itself is kept, but points and levelProgress
    // stay UNSET.
    if (level == 0 || level > levels.size()) return;
    // Level n stands at index n - 1, so its start is the points of index n - 2. With levels at
    // 100, 300 and 600 and a user of level 2 with 150 points, before is 100, way is 200, points
    // becomes 50 and levelProgress 0.25.
    const double before = level > 1 ? levels[level - 2]->points : 0;
    // On the last level way is 0, which the test below turns into a progress of 1 instead of a
    // division by zero.
    const double way = level < levels.size() ? levels[level - 1]->points - before : 0;
    vo.points = base::real(data, "points") - before;
    vo.levelProgress = way > 0 ? vo.points / way : 1;
}

void readRelation(const Value& data, bool isCard, const Text& ownId, Profile& vo) {
    // Needs userId to be filled in already. The user's own profile leaves here, so its like,
    // report and friend fields keep their defaults.
    if (vo.userId == ownId) {
        vo.userType = UserType::I;
        return;
    }
    vo.isLiked = base::flag(data, "isLiked");
    vo.isReportedToday = base::flag(data, "isReportedToday");
    const auto known = inject<GameFriendsModel>()->getFriendVOById(vo.userId.value_or(""));
    // For a card profile the local friend list decides, otherwise the answer's own flag. Who is no
    // friend stays OTHER, the default.
    if (isCard ? !known : !base::flag(data, "isFriend")) return;
    vo.userType = UserType::FRIEND;
    vo.canSendGift = base::real(data, "nextSend") < inject<IServerTimeModel>()->getServerTime();
    // The answer may call someone a friend whom the local list does not hold; known is null then
    // and the friend counts as deletable.
    vo.isCanDelete = !known || !FriendType::isOfSocialNetwork(known->type);
}

}  // namespace

Ref<const UsersProfilePopupParamsVO> parseUsersProfile(const Value& answer) {
    const Value& response = answer["response"];
    const bool isCard = response["cardProfile"].isMap();
    // The two answers differ in shape: one holds a single map, the other a list of which the first
    // entry is taken.
    const Value& data = isCard ? response["cardProfile"] : response["profiles"][0];
    if (!data.isMap()) return nullptr;

    const auto model = inject<DataModel>();
    const auto vo = std::make_shared<Profile>();
    vo->userId = base::text(data, "userId");
    vo->firstName = base::text(data, "first_name");
    vo->photo = base::text(data, "photo");
    vo->country = base::text(data, "country");
    vo->likes = base::integer(data, "likes");
    readLevel(data, model->userLevelVOs, *vo);
    readStatistics(data, *vo);
    vo->braceletsCount = base::integer(data, "bracelets");
    vo->goldBarsCount = base::integer(data, "goldbars");
    vo->showBracelets = base::flag(data, "display_bracelets");
    vo->statusInfoViewData = inject<StatusInfoDataService>()->getStatusInfoViewData(realOrZero(data, "status_points"));
    vo->vipExpiration = base::real(data, "vipExpiration");
    vo->vipNextBonus = base::real(data, "vipNextBonus");
    readRelation(data, isCard, model->userId, *vo);
    vo->isBannedUser = inject<BansUsersModel>()->userIsBanned(vo->userId.value_or(""));
    return vo;
}

}  // namespace poker
