#include "poker/model/records/MiniGames.h"

#include "poker/model/records/Missions.h"

namespace poker {

namespace {

Ref<const JackpotWinnerVO> parseWinner(const Value& data) {
    auto vo = std::make_shared<JackpotWinnerVO>();
    vo->id = text(data, "id");
    vo->amount = real(data, "amount");
    vo->socId = text(data, "socId");
    vo->type = text(data, "type");
    vo->payload = data["payload"];
    return vo;
}

Ref<const GachaRewardVO> parseReward(const Value& data) {
    auto vo = std::make_shared<GachaRewardVO>();
    vo->chips = real(data, "chips");
    return vo;
}

Ref<const GachaVO> parseGacha(const Value& data) {
    auto vo = std::make_shared<GachaVO>();
    vo->gachaId = text(data, "gachaId");
    vo->progress = integers(data, "progress");
    vo->uncollectedReward = data["uncollectedReward"];
    vo->isDone = flag(data, "isDone");
    return vo;
}

Ref<const GachaConfigVO> parseGachaConfig(const Value& data) {
    auto vo = std::make_shared<GachaConfigVO>();
    vo->id = text(data, "id");
    vo->reward = parseReward(require(data, "reward"));
    return vo;
}

Ref<const GachaItemVO> parseGachaItem(const Value& data) {
    auto vo = std::make_shared<GachaItemVO>();
    vo->gachaId = text(data, "gachaId");
    vo->puzzleId = integer(data, "puzzleId");
    return vo;
}

}  // namespace

Ref<const JourneyMissionVO> parseJourneyMission(const Value& data) {
    auto vo = std::make_shared<JourneyMissionVO>();
    vo->starId = integer(data, "starId");
    vo->stepId = integer(data, "stepId");
    vo->wins = getCompletedMissionCount(vo->starId, vo->stepId);
    vo->newStarAward = real(require(data, "award"), "new_star");
    const Value& current = data["missions"]["1"];
    if (isThere(current)) vo->subMissionVO = parseJourneySubMission(current);
    vo->newStar = flag(data, "new_star");
    vo->newStep = flag(data, "new_step");
    return vo;
}

Ref<const JourneySubMissionVO> parseJourneySubMission(const Value& data) {
    const Value &award = require(data, "award"), &idents = require(data, "idents");
    auto vo = std::make_shared<JourneySubMissionVO>();
    vo->awardAmount = real(award, "amount");
    vo->awardType = text(award, "type");
    vo->identsCurrent = real(idents, "current");
    vo->identsMust = real(idents, "must");
    vo->ident = text(idents, "ident");
    vo->priceServiceId = integer(data, "priceV2");
    vo->blindTerms = integer(data, "blindTerms");
    vo->skip = flag(data, "skip");
    vo->finished = flag(data, "finished");
    return vo;
}

Ref<const JackpotVO> parseJackpot(const Value& data) {
    auto vo = std::make_shared<JackpotVO>();
    vo->type = text(data, "type");
    vo->resetDate = real(data, "resetDate");
    vo->initValue = real(data, "initValue");
    vo->increment = real(data, "increment");
    if (flag(data, "winner")) vo->winner = parseWinner(data["winner"]);
    return vo;
}

Ref<const PaytableVO> parsePaytable(const Value& data) {
    auto vo = std::make_shared<PaytableVO>();
    vo->winsSimpleList = {0};
    for (std::size_t combination = 1; combination <= 8; ++combination) {
        const std::string key = std::to_string(combination);
        if (!data.has(key)) continue;
        vo->winsSimpleList.resize(combination + 1);
        vo->winsSimpleList[combination] = integer(data, key);
    }
    return vo;
}

Ref<const GachaCollectionVO> parseGachaCollection(const Value& data) {
    const Value &collection = require(data, "collection"), &state = require(data, "collectionState");
    auto vo = std::make_shared<GachaCollectionVO>();
    vo->id = text(collection, "id");
    vo->serviceIds = integers(collection, "products");
    vo->dateTo = real(collection, "date_to");
    vo->reward = parseReward(require(collection, "reward"));
    vo->isDone = flag(state, "isDone");
    vo->uncollectedReward = state["uncollectedReward"];
    vo->gachaVOs = parseEach(data["gachas"], parseGacha);
    vo->gachasConfig = parseAll(require(data, "gachasConfig"), parseGachaConfig);
    return vo;
}

Ref<const PuzzleVO> parsePuzzle(const Value& data) {
    auto vo = std::make_shared<PuzzleVO>();
    vo->displaySlot = flag(data, "displaySlot");
    vo->gachaItemVOs = parseAll(data["gachas"], parseGachaItem);
    return vo;
}

}  // namespace poker
