// What the missions of a season look like. Another season is another of these records.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/missions/DailyRewardComponent.h"
#include "poker/events/missions/EasterDailyEventMissionItem.h"

namespace poker {

struct MissionsLook {
    std::string_view flags;  // prefix of the flags that remember what the player has seen
    EventFrame frame;
    PictureBox time;  // without x in the middle
    PictureBox steps = {};
    bool hasMissionsFrame = false;  // behind the rows
    MissionRowLook row;
    display::Point rows;  // place of the first
    double rowDistance;
    double buttonY = 0;
    RewardLook reward = {}, finalReward = {};  // the second when there are no chips
    display::Point rewardPlace = {};
    bool hasBox = false;  // waits for the player as the reward; the popup shows nothing but the rows then
};

extern const MissionsLook EASTER_LOOK, THANKSGIVING_LOOK, CHRISTMAS_LOOK, INDEPENDENCE_DAY_LOOK, ROAD_LOOK, HERO_LOOK;

}  // namespace poker
