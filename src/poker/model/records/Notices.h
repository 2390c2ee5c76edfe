// The leaderboard, notices to the user, the error of an answer and the user's flags.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

struct BaseRatingVO {
    Text socId;
    int place = 0;
    Value payload;  // the player's profile
};
struct RatingVO : BaseRatingVO {
    double rating = UNSET;
};
struct BraceletRatingVO : BaseRatingVO {
    int bracelets = 0, goldBars = 0;
};

struct LeadersVO {
    Records<RatingVO> ratingVOs;
};
struct TodayLeadersVO : LeadersVO {
    Value bonus;             // prizes by place, from "1"
    double expires = UNSET;  // server seconds
};
struct YesterdayLeadersVO : LeadersVO {
    int players = 0, yourPreviousPosition = 0;
    double yourRating = UNSET;
};
struct LeaderboardResultsVO {
    Ref<const TodayLeadersVO> todayLeadersVO;
    Ref<const YesterdayLeadersVO> yesterdayLeadersVO;
};
struct LeaderboardVO {
    Ref<const LeaderboardResultsVO> biggestWin, handsWon;
    Records<BraceletRatingVO> braceletsWon;
};

struct EventPubVO {
    static constexpr int CHANGED_BLINDS = 6;  // a style

    Text title, text, textId, image;
    int style = 0;
    Text gn;  // the hand's number; empty: any hand
    Value userData;
    Text action;
};

struct NoticeVO {
    bool disable = false;  // the service is interrupted
    Text message, messageId;
    double startTime = UNSET, endTime = UNSET;
};

struct NoticePopupVO {
    Text noticeId, headerId;
    std::vector<std::string> headerVars;
    Text bodyId;
    std::vector<std::string> bodyVars;
    Text behaviorType, backgroundId, buttonType;
    double chips = UNSET, spins = UNSET;
    Value behaviorData;
    Text crossType;
};

struct ResponseErrorVO {
    int code = 0;
    Text message;
};

// Changed in place by the flag service.
struct FlashParamsVO {
    Value data = Value::map();
};

Ref<const LeaderboardVO> parseLeaderboard(const Value& data);
Ref<const NoticeVO> parseNotice(const Value& data);
Ref<const NoticePopupVO> parseNoticePopup(const Value& data);
Ref<const ResponseErrorVO> parseResponseError(const Value& data);
Ref<FlashParamsVO> parseFlashParams(const Value& data);

}  // namespace poker
