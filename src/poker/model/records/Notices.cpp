#include "poker/model/records/Notices.h"

namespace poker {

namespace {

void fillRating(BaseRatingVO& vo, const Value& data) {
    vo.socId = text(data, "socId");
    vo.place = integer(data, "place");
    vo.payload = data["payload"];
}

Ref<const RatingVO> parseRating(const Value& data) {
    auto vo = std::make_shared<RatingVO>();
    fillRating(*vo, data);
    vo->rating = real(data, "rating");
    return vo;
}

Ref<const BraceletRatingVO> parseBraceletRating(const Value& data) {
    auto vo = std::make_shared<BraceletRatingVO>();
    fillRating(*vo, data);
    vo->bracelets = integer(data["rating"], "bracelets");
    vo->goldBars = integer(data["rating"], "goldbars");
    return vo;
}

Ref<const TodayLeadersVO> parseTodayLeaders(const Value& data) {
    auto vo = std::make_shared<TodayLeadersVO>();
    vo->ratingVOs = parseEach(data["ratings"], parseRating);
    vo->bonus = data["bonus"];
    vo->expires = real(data, "endDay");
    return vo;
}

Ref<const YesterdayLeadersVO> parseYesterdayLeaders(const Value& data) {
    const Value& your = require(data, "your");
    auto vo = std::make_shared<YesterdayLeadersVO>();
    vo->ratingVOs = parseEach(data["ratings"], parseRating);
    vo->players = integer(data, "players");
    vo->yourPreviousPosition = integer(your, "prevPosition");
    vo->yourRating = real(your, "rating");
    return vo;
}

Ref<const LeaderboardResultsVO> parseLeaderboardResults(const Value& data) {
    auto vo = std::make_shared<LeaderboardResultsVO>();
    vo->todayLeadersVO = parseTodayLeaders(require(data, "today"));
    vo->yesterdayLeadersVO = parseYesterdayLeaders(require(data, "yesterday"));
    return vo;
}

}  // namespace

Ref<const LeaderboardVO> parseLeaderboard(const Value& data) {
    auto vo = std::make_shared<LeaderboardVO>();
    vo->biggestWin = parseLeaderboardResults(require(data, "biggestWin"));
    vo->handsWon = parseLeaderboardResults(require(data, "handsWon"));
    vo->braceletsWon = parseAll(data["braceletsWon"], parseBraceletRating);
    return vo;
}

Ref<const NoticeVO> parseNotice(const Value& data) {
    auto vo = std::make_shared<NoticeVO>();
    vo->disable = flag(data, "disable");
    vo->message = text(data, "message");
    vo->messageId = text(data, "message_id");
    vo->startTime = real(data, "start_time");
    vo->endTime = real(data, "end_time");
    return vo;
}

Ref<const NoticePopupVO> parseNoticePopup(const Value& data) {
    auto vo = std::make_shared<NoticePopupVO>();
    vo->noticeId = text(data, "noticeId");
    vo->headerId = text(data, "headerId");
    vo->headerVars = texts(data, "headerVars");
    vo->bodyId = text(data, "bodyId");
    vo->bodyVars = texts(data, "bodyVars");
    vo->behaviorType = text(data, "behaviorType");
    vo->backgroundId = text(data, "backgroundId");
    vo->buttonType = text(data, "buttonType");
    vo->chips = real(data, "chips");
    vo->spins = real(data, "spins");
    vo->behaviorData = data["behaviorData"];
    vo->crossType = text(data, "crossType");
    return vo;
}

Ref<const ResponseErrorVO> parseResponseError(const Value& data) {
    auto vo = std::make_shared<ResponseErrorVO>();
    vo->code = integer(data, "code");
    vo->message = text(data, "message");
    return vo;
}

Ref<FlashParamsVO> parseFlashParams(const Value& data) {
    auto vo = std::make_shared<FlashParamsVO>();
    vo->data = map(data).deepCopy();
    return vo;
}

}  // namespace poker
