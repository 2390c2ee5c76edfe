// Stars Journey, the slot machine and the puzzle collection.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

struct JourneySubMissionVO {
    double awardAmount = UNSET;
    Text awardType;
    double identsCurrent = UNSET, identsMust = UNSET;  // progress and goal
    Text ident;                                        // names the task
    int priceServiceId = 0;
    double blindTerms = UNSET;
    bool skip = false, finished = false;
};

struct JourneyMissionVO {
    int starId = 0, stepId = 0, wins = 0;
    double newStarAward = UNSET;
    Ref<const JourneySubMissionVO> subMissionVO;
    bool newStar = false, newStep = false;
};

struct JackpotWinnerVO {
    Text id;
    double amount = UNSET;
    Text socId, type;
    Value payload;
};

// Grows from its first value by so much a second.
struct JackpotVO {
    Text type;
    double resetDate = UNSET, initValue = UNSET, increment = UNSET;
    Ref<const JackpotWinnerVO> winner;
};

struct PaytableVO {
    std::vector<int> winsSimpleList;  // by combination, 0 for none of them
};

struct SlotResultVO {
    double payout = UNSET;
    std::vector<std::vector<int>> reels;
    std::vector<int> paylines;
    double chips = UNSET;
};

struct GachaRewardVO {
    double chips = UNSET;
};

struct GachaVO {
    Text gachaId;
    std::vector<int> progress;  // the pieces already opened
    Value uncollectedReward;
    bool isDone = false;
};

struct GachaConfigVO {
    Text id;
    Ref<const GachaRewardVO> reward;
};

struct GachaCollectionVO {
    Text id;
    std::vector<int> serviceIds;
    double dateTo = UNSET;
    Ref<const GachaRewardVO> reward;
    bool isDone = false;
    Value uncollectedReward;
    Records<GachaVO> gachaVOs;
    Records<GachaConfigVO> gachasConfig;
};

struct GachaItemVO {
    Text gachaId;
    int puzzleId = 0;
};

// The pieces that came with a purchase.
struct PuzzleVO {
    bool displaySlot = false;
    Records<GachaItemVO> gachaItemVOs;
};

Ref<const JourneyMissionVO> parseJourneyMission(const Value& data);
Ref<const JourneySubMissionVO> parseJourneySubMission(const Value& data);
Ref<const JackpotVO> parseJackpot(const Value& data);
Ref<const PaytableVO> parsePaytable(const Value& data);
Ref<const GachaCollectionVO> parseGachaCollection(const Value& data);
Ref<const PuzzleVO> parsePuzzle(const Value& data);

}  // namespace poker
