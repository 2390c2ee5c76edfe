/*
 * Holds the records from which the missions popup takes its places, textures and label styles.
 * Three are written out in full; the others copy one of these and change some fields. The copies
 * have to stay below their originals, since objects in one source file that are initialized at run
 * time are initialized from top to bottom. The popup keeps references to a record, which works
 * because these live as long as the program.
 */
#include "poker/events/missions/MissionsLook.h"

namespace poker {

namespace {

using enum RewardLine::About;

constexpr std::string_view SPLASH = "popups/buy-menu/easter-daily-event/text-splash",
                           LABEL = "popups/buy-menu/thanks-giving-daily-event/label-bg",
                           BLACK_BAR = "popups/buy-menu/easter-daily-event/black-progress-bg",
                           YELLOW = "LABEL_MULLER_BLACK_24_FED702_CENTER",
                           WHITE = "LABEL_MULLER_BLACK_29_FFFFFF_CENTER", RED = "LABEL_MULLER_BLACK_23_760000_CENTER";

}  // namespace

// The step picture reaches from -26 to 303, and the rows follow below it at 308, 381 and 454, with
// the button at 535. Moving one of these means checking the others.
const MissionsLook EASTER_LOOK{
    .flags = "EASTER",
    .frame = {857, 587, {.x = 0, .y = 0, .width = 857, .height = 296}},
    .time = {.x = 28, .y = 16},
    .steps = {.x = 0, .y = -26, .width = 857, .height = 329},
    .hasMissionsFrame = true,
    .row = {.frame = "popups/buy-menu/easter-daily-event/mission-frame"},
    .rows = {24, 308},
    .rowDistance = 73,
    .buttonY = 535,
    .reward = {.plate = SPLASH,
               .plateX = 20,
               .plateY = 0,
               .lines = {{CHIPS, YELLOW, 77, 38, 126, "easter_reward"},
                         {CHIPS, WHITE, 0, 64, 280},
                         {PROFIT, YELLOW, 77, 104, 126, "easter_buy_menu"},
                         {PROFIT, WHITE, 0, 130, 280}}},
    .finalReward = {.plate = SPLASH,
                    .plateX = 20,
                    .plateY = 0,
                    .lines = {{PROFIT, "LABEL_MULLER_BLACK_30_FED702_CENTER", 33, 50, 214, "easter_buy_menu"},
                              {PROFIT, "LABEL_MULLER_BLACK_45_FFFFFF_CENTER", 33, 88, 214}}},
    .rewardPlace = {544, 314},
};

// The background is broader than the frame: from -46 it runs to 904, which is 47 beyond the width
// of 857. The rows have no frames of their own and stand on the picture at 308, 372 and 436, above
// the button at 514.
const MissionsLook THANKSGIVING_LOOK{
    .flags = "THANKS_GIVING",
    .frame = {857, 587, {.x = -46, .y = -13, .width = 950, .height = 600}},
    .time = {.x = 28, .y = 16},
    .steps = {.x = -37, .y = -20, .width = 932, .height = 360},
    .hasMissionsFrame = false,
    .row = {.barBackground = BLACK_BAR},
    .rows = {20, 308},
    .rowDistance = 64,
    .buttonY = 514,
    .reward = {.plate = LABEL,
               .plateX = 150,
               .plateY = 100,
               .lines = {{CHIPS, YELLOW, 0, 26, 300, "easter_reward"},
                         {CHIPS, "LABEL_MULLER_BLACK_32_FFFFFF_CENTER", 0, 54, 300},
                         {PROFIT, "LABEL_MULLER_EXTRA_BOLD_25_FFFFFF_CENTER", 62, 106, 80, "and"},
                         {PROFIT, RED, 155, 106, 100}},
               .shortFrom = 15},
    .finalReward = {.plate = LABEL,
                    .plateX = 95,
                    .plateY = 122,
                    .lines = {{PROFIT, RED, 100, 128, 100}},
                    .picture = "fin_reward",
                    .pictureBox = {.x = 12, .y = 10, .width = 277, .height = 104}},
    .rewardPlace = {535, 308},
};

// With hasBox set the view adds no step picture, rewards or button, so their places are left out.
// The prefix is that of EASTER_LOOK, so both read and write the same remembered progress.
const MissionsLook CHRISTMAS_LOOK{
    .flags = "EASTER",
    .frame = {950, 600, {.width = 950, .height = 600}},
    .time = {.x = 28, .y = 16},
    .row = {.barBackground = BLACK_BAR},
    .rows = {227, 366},
    .rowDistance = 63,
    .hasBox = true,
};

// Below a road that is broader than the popup.
static MissionsLook belowRoad(double height) {
    // Everything not set below comes from EASTER_LOOK, the prefix of the flags included.
    MissionsLook look = EASTER_LOOK;
    look.frame.background = {.x = -98, .y = -15, .width = 1054, .height = 315};
    // Replacing the whole box also drops the x of 28, and that is what moves the countdown to the
    // middle.
    look.time = {.y = 14};
    look.steps = {.x = -58, .y = 0, .width = 973, .height = height};
    return look;
}
// These two differ only in the height of the step picture.
const MissionsLook INDEPENDENCE_DAY_LOOK = belowRoad(284), ROAD_LOOK = belowRoad(352);

// Built in a lambda so that the record can be changed before it becomes const. Rows and reward
// both move up from 308 to 288 and have to stay level; the rows then stand at 288, 350 and 412,
// above the button at 477.
const MissionsLook HERO_LOOK = [] {
    MissionsLook look = THANKSGIVING_LOOK;
    look.frame.background = {.x = -47, .y = -50, .width = 950, .height = 600};
    look.steps = {.x = -37, .y = -18, .width = 932, .height = 360};
    look.rows = {20, 288};
    look.rowDistance = 62;
    look.rewardPlace = {535, 288};
    look.buttonY = 477;
    return look;
}();

}  // namespace poker
