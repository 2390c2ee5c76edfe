/*
 * Builds the popup from a MissionBustLook: countdown, mission row, the condition on the table, an
 * optional reward and two buttons. The texts of condition and reward are written once, in build,
 * from the event as it is then. Only the row changes later, through setMissionVO, which needs the
 * row that build creates.
 */
#include "poker/events/bust/MissionBustDailyEventView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double REWARD_X = 545, REWARD_Y = 352, REWARD_WIDTH = 250;

// A buy-in fills one number into the text, blinds fill two. The small blind is taken as half the
// big one, so a minBB of 100 gives 50 and 100, formatted together.
std::string valueOf(const MissionCondition& condition, const EasterDailyEventMissionItemVO& mission) {
    const std::string text = Strings::getString(condition.value);
    if (condition.isBuyIn) return fill(text, numberToSmartFormat(mission.minBuyIn));
    const auto blinds = numbersToOneSmartFormat({mission.minBB / 2, mission.minBB});
    return poker::fill(text, blinds[0], blinds[1]);
}

}  // namespace

void MissionBustDailyEventView::build() {
    addCountdown(*addLine(16), look_.timeStyle);
    row_ = addPiece(*contentLayer_, make<EasterDailyEventMissionItem>(look_.row),
                    {.x = look_.rowPlace.x, .y = look_.rowPlace.y});
    // Stays hidden until setMissionVO brings a mission, so an event without one shows no empty
    // row.
    row_->setVisible(false);
    if (const Ref<const DailyEventVO> event = dataModel_->dailyEventVO) {
        const auto& missions = event->easterDailyEventMissionItemVOs;
        if (!missions.empty()) addCondition(*missions.front());
        if (look_.hasReward && event->missionsReward) addReward(*event->missionsReward);
    }
    addButtons(
        {{yesButton, "daily_event_buy_chips", look_.buyStyle}, {noButton, "MISSION_BUST_CONTINUE", look_.nextStyle}},
        look_.buttonY);
}

void MissionBustDailyEventView::addCondition(const EasterDailyEventMissionItemVO& mission) {
    const MissionCondition& condition = look_.condition;
    // Tests the same number that valueOf will print, as the other one may well be unset.
    if (std::isnan(condition.isBuyIn ? mission.minBuyIn : mission.minBB)) return;  // it counts everywhere
    const auto line = addLine(look_.conditionY, look_.middle);
    addLabel(*line, Strings::getString(condition.before), condition.textStyle);
    addLabel(*line, valueOf(condition, mission), "LABEL_MULLER_BLACK_22_FEF125_LEFT");
    addLabel(*line, Strings::getString(condition.after), condition.textStyle);
}

void MissionBustDailyEventView::addReward(const EasterDailyEventMissionRewardVO& reward) {
    const bool hasChips = !std::isnan(reward.chips);
    if (hasChips)
        addText(*contentLayer_, numberToSmartFormat(reward.chips, 12),
                "HELLOWEEN_LABEL_MULLER_EXTRA_BOLD_25_FFFFFF_CENTER_BORDER", REWARD_X, REWARD_Y, REWARD_WIDTH);
    // With chips above it the profit stands at 352 + 40 = 392, alone it moves up to 370. A NaN
    // amount leaves out its own text only.
    if (!std::isnan(reward.buyMenuProfit))
        addText(*contentLayer_,
                fill(Strings::getString("HELLOWEEN_EVENT_BUY_MENU_STRING"), numberToString(reward.buyMenuProfit)),
                "HELLOWEEN_LABEL_MULLER_EXTRA_BOLD_20_F9FF5C_CENTER_BORDER", REWARD_X, REWARD_Y + (hasChips ? 40 : 18),
                REWARD_WIDTH);
}

void MissionBustDailyEventView::setMissionVO(const EasterDailyEventMissionItemVO& mission, double oldProgress) {
    row_->setVisible(true);
    row_->setMissionVO(mission, oldProgress);
}

}  // namespace poker
