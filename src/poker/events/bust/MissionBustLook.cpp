/*
 * Holds the records from which the popup with one mission is built. The two BUST looks come from
 * one function and differ in their condition alone, while the Halloween look is written out in
 * full. Mediator and view keep references to such a record, so it has to outlive them, as these
 * constants do.
 */
#include "poker/events/bust/MissionBustLook.h"

namespace poker {

namespace {

constexpr std::string_view GREEN = EventPopupView::GREEN, PURPLE = EventPopupView::PURPLE;
constexpr MissionCondition BLINDS{"PLAY_ON_BLINDS_1", "PLAY_ON_BLINDS_VALUE", "PLAY_ON_BLINDS_2"};

// Leaves hasReward and leavesSmallTables at false: these looks show no reward beside the mission
// and offer no other table during a game. Both looks made here also share the "BUST" prefixes of
// their flags.
MissionBustLook missionBust(const MissionCondition& condition) {
    return {.flags = "BUST",
            .valueFlags = "BUST",
            .frame = {700, 558, {.width = 700, .height = 558}},
            .timeStyle = "LABEL_MULLER_EXTRA_BOLD_36_FFFFFF_LEFT_BORDER",
            .row = {.barSize = 440,
                    .title = "LABEL_MULLER_EXTRA_BOLD_14_FFF882_LEFT",
                    .progress = "LABEL_MULLER_EXTRA_BOLD_14_FFFFFF_RIGHT",
                    .fillsSlowly = true},
            .rowPlace = {114, 326},
            .condition = condition,
            .middle = 350,
            .conditionY = 424,
            .buttonY = 478,
            .buyStyle = GREEN,
            .nextStyle = PURPLE};
}

}  // namespace

const MissionBustLook MISSION_BUST_LOOK = missionBust(BLINDS);
const MissionBustLook MIN_BUY_IN_LOOK = missionBust(
    {.before = "PLAY_ON_BUY_IN_1", .value = "PLAY_ON_BUY_IN_VALUE", .after = "PLAY_ON_BUY_IN_2", .isBuyIn = true});

// Takes its keys from BLINDS but sets a text style of its own, so the condition cannot be copied
// whole. The button colours are the reverse of those above.
const MissionBustLook HALLOWEEN_LOOK{
    .flags = "HALLOWEEN",
    .valueFlags = "HALLOWEEN_",  // an underscore more than its neighbour, and so it is stored
    .frame = {857, 587, {.width = 857, .height = 587}},
    .timeStyle = "HELLOWEEN_LABEL_MULLER_EXTRA_BOLD_33_FFFFFF_LEFT_BORDER",
    .row = {.barSize = 440,
            .title = "HELLOWEEN_LABEL_MULLER_EXTRA_BOLD_15_FFF882_LEFT",
            .progress = "HELLOWEEN_LABEL_MULLER_EXTRA_BOLD_15_FFFFFF_RIGHT",
            .fillsSlowly = true},
    .rowPlace = {40, 346},
    .condition = {.before = BLINDS.before,
                  .value = BLINDS.value,
                  .after = BLINDS.after,
                  .textStyle = "HELLOWEEN_LABEL_MULLER_BOLD_16_FFFFFF_LEFT"},
    .middle = 276,
    .conditionY = 430,
    .buttonY = 500,
    .buyStyle = PURPLE,
    .nextStyle = GREEN,
    .hasReward = true,
    .leavesSmallTables = true,
};

}  // namespace poker
