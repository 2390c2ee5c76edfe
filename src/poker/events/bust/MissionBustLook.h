// What an event with one mission looks like. Another season is another of these records.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/missions/EasterDailyEventMissionItem.h"

namespace poker {

// Where the mission counts: a number between two texts.
struct MissionCondition {
    std::string_view before, value, after;  // keys
    std::string_view textStyle = "LABEL_MULLER_BOLD_19_FFFFFF_LEFT";
    bool isBuyIn = false;  // else blinds
};

struct MissionBustLook {
    std::string_view flags, valueFlags;  // prefixes of the flags that remember what the player has seen
    EventFrame frame;
    std::string_view timeStyle;
    MissionRowLook row;
    display::Point rowPlace;
    MissionCondition condition;
    double middle, conditionY, buttonY;  // the middle of the condition
    std::string_view buyStyle, nextStyle;
    bool hasReward = false;          // beside the mission
    bool leavesSmallTables = false;  // offers a table also to those who play below the mission's blinds
};

extern const MissionBustLook MISSION_BUST_LOOK, MIN_BUY_IN_LOOK, HALLOWEEN_LOOK;

}  // namespace poker
