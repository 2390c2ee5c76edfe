// What a profile shows.
#pragma once

#include "poker/model/records/Record.h"
#include "poker/status/StatusInfoViewData.h"

namespace poker {

enum class UserType { I, FRIEND, OTHER };

struct UsersProfilePopupParamsVO {
    Text userId, firstName, photo, country;
    UserType userType = UserType::OTHER;
    int level = 0;
    double points = UNSET;         // within the level
    double levelProgress = UNSET;  // 0 to 1
    int likes = 0;

    // Statistics.
    double chips = UNSET, maxChips = UNSET, biggestWin = UNSET;
    int handsPlayed = 0, winRation = 0;  // percent
    Value lastWins;                      // "average_win" once it is known, else "hands_left"
    double maxBb = UNSET;
    std::vector<std::string> bestHand;
    std::string bestHandName;  // a text's key
    int tournaments_won = 0, friends = 0;
    double created = UNSET;

    int braceletsCount = 0, goldBarsCount = 0;
    bool showBracelets = false;
    StatusInfoViewData statusInfoViewData;
    double vipExpiration = UNSET, vipNextBonus = UNSET;

    bool canSendGift = false, isCanDelete = false;  // friends only
    bool isLiked = false, isReportedToday = false;  // by the user, who may also have muted the player's chat
    bool isBannedUser = false;
};

// Of the answer to "user/getUser" or "friendsV2/getProfile". None when it holds no profile.
Ref<const UsersProfilePopupParamsVO> parseUsersProfile(const Value& answer);

}  // namespace poker
