// The seasonal event of the day, the slot event, and what the season changes in the buy menu, the cards and the music.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

struct EasterDailyEventMissionItemVO {
    std::string id;  // place in the list, from "0"
    Text textId;
    double currentValue = UNSET, targetValue = UNSET;
    Text goalParam;
    double minBB = UNSET;
    Text type;
    bool isCompleted = false;
    double minBuyIn = UNSET;

    double progress() const;  // the done share of the goal, also above 1; 0 without a goal
};

struct EasterDailyEventMissionRewardVO {
    double buyMenuProfit = UNSET, chips = UNSET, vip = UNSET;
};

struct ChristmasDailyEventBoxResultItemVO {
    double chips = UNSET, discount = UNSET;
};

struct ChristmasDailyEventBoxResultVO {
    Ref<const ChristmasDailyEventBoxResultItemVO> won;
    Records<ChristmasDailyEventBoxResultItemVO> remains;
};

struct DailyEventVO {
    Text id, imageId;
    Value conditions;
    double dateFrom = UNSET, dateTo = UNSET;
    bool isEnabled = false, conditionsEnabled = false;
    double profit = 0, statusProfit = 0;  // percent on purchases
    bool displayShips = false;
    double displayShipsAmount = 0;
    bool displayChose = false;
    Text choose = "";  // "0", "1" or "2"
    bool hasState = false, displayOnEveryLogin = false;
    Text type;  // "missions", "missionBurst", "tableReward", "gacha", "ladder", "buyNow", "burst", else a simple event
    std::vector<int> products;
    Text chestType;
    double pendingReward = UNSET;
    unsigned step = 0;
    Records<EasterDailyEventMissionItemVO> easterDailyEventMissionItemVOs;
    Ref<const EasterDailyEventMissionRewardVO> missionsReward;
    double chipsBalance = 0, chipsReward = 0;
    int tablePosition = 0;
    bool buyLabel = false, buyMenuLabel = false, customBuyMenu = false, lobbyMusic = false;
    double extraReward = UNSET;  // part of the pending reward
    Text name, rightButtonType, view;
    int productId = 0;
    Text rewardView;
    bool isActivatable = false;
    Text clientProgressId;
    bool pendingBox = false;
    Ref<const ChristmasDailyEventBoxResultVO> boxResult;

    bool isMissionBustLogic() const;
};

struct SlotEventVO {
    Text id, customizationId;
    double dateTo = UNSET, payoutMultiplayer = UNSET;
};

struct CustomizationVO {
    bool buyLabel = false;
    Text buyLabelId;
    bool buyMenuLabel = false;
    Text buyMenuLabelId, customDeckId, customBuyMenuId, musicId;
};

Ref<const DailyEventVO> parseDailyEvent(const Value& data);
Ref<const SlotEventVO> parseSlotEvent(const Value& data);
Ref<const CustomizationVO> parseCustomization(const Value& data);

}  // namespace poker
