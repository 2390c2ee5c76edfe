// What the missions of a season look like. Another season is another of these records.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/missions/DailyRewardComponent.h"
#include "poker/events/missions/EasterDailyEventMissionItem.h"

namespace poker {

struct MissionsLook {
    std::string_view flags;  // prefix of the flags that remember what the player has seen
    EventFrame frame;
    display::Point time;
    PictureBox steps;
    bool hasMissionsFrame;  // behind the rows
    MissionRowLook row;
    display::Point rows;  // place of the first
    double rowDistance, buttonY;
    RewardLook reward, finalReward;  // the second when there are no chips
    display::Point rewardPlace;
};

extern const MissionsLook EASTER_LOOK, THANKSGIVING_LOOK;

}  // namespace poker
