/*
 * Lays out the missions popup from a MissionsLook and later fills it with missions and rewards.
 * build() adds the pieces from back to front, the step picture first. A look with a box ends after
 * the rows, so steps_, reward_ and finalReward_ stay null there, and the methods that use them
 * check for that. setMissions() relies on the rows that build() has made.
 */
#include "poker/events/missions/MissionsDailyEventView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void MissionsDailyEventView::build() {
    if (!look_.hasBox) addSteps();
    // Without time.x the countdown goes into a line of its own at time.y, so such a look has to
    // give y.
    const auto time =
        addCountdown(look_.time.x ? *contentLayer_ : *addLine(*look_.time.y), "LABEL_MULLER_EXTRA_BOLD_34_FFFFFF_LEFT");
    if (look_.time.x) place(*time, look_.time);
    addRows();
    if (look_.hasBox) return;
    addRewards();
    addButton(*contentLayer_, on(this, &MissionsDailyEventView::close), Strings::getString("easter_continue"), GREEN,
              {.x = (look_.frame.width - 226) / 2, .y = look_.buttonY, .width = 226});
}

void MissionsDailyEventView::addSteps() {
    // All four values of steps are dereferenced here, so a look without a box has to set them.
    steps_ = make<GachaPicturesItem>(*look_.steps.width, *look_.steps.height);
    steps_->addEventListener(GachaPicturesItem::LOADING_COMPLETE_EVENT,
                             on(this, &MissionsDailyEventView::showWhenReady));
    addPiece(*contentLayer_, steps_, {.x = *look_.steps.x, .y = *look_.steps.y});
}

void MissionsDailyEventView::addRows() {
    if (look_.hasMissionsFrame) {
        addSliced(*contentLayer_, "popups/buy-menu/easter-daily-event/all-missions-frame", display::Grid::three(11, 2),
                  {.x = (look_.frame.width - 830) / 2, .y = look_.rows.y - 8, .width = 830});
    }
    // The exchange hands out the present y and moves it on for the next row: from 308 with a
    // distance of 73 the rows stand at 308, 381 and 454.
    for (double y = look_.rows.y; auto& row : rows_) {
        row = addPiece(*contentLayer_, make<EasterDailyEventMissionItem>(look_.row),
                       {.x = look_.rows.x, .y = std::exchange(y, y + look_.rowDistance)});
    }
}

void MissionsDailyEventView::addRewards() {
    reward_ = make<DailyRewardComponent>(look_.reward);
    finalReward_ = make<DailyRewardComponent>(look_.finalReward);
    // Both blocks share one place; setMissionsReward() shows one of them at most.
    for (const auto& block : {reward_, finalReward_}) {
        addPiece(*contentLayer_, block, {.x = look_.rewardPlace.x, .y = look_.rewardPlace.y});
    }
}

void MissionsDailyEventView::setMissions(const Records<EasterDailyEventMissionItemVO>& missions,
                                         const std::vector<double>& oldProgress) {
    // oldProgress goes by the same index as missions and needs an entry for each mission that has
    // a row.
    for (std::size_t i = 0; i < rows_.size(); ++i) {
        rows_[i]->setVisible(i < missions.size());
        if (i < missions.size()) rows_[i]->setMissionVO(*missions[i], oldProgress[i]);
    }
}

void MissionsDailyEventView::setMissionsReward(const Ref<const EasterDailyEventMissionRewardVO>& reward) {
    if (!reward_) return;
    // Chips of NaN mark the final reward, which has its own block. A null reward hides both
    // blocks.
    const bool isFinal = reward && std::isnan(reward->chips);
    reward_->setVisible(reward && !isFinal);
    finalReward_->setVisible(isFinal);
    if (reward) (isFinal ? finalReward_ : reward_)->setMissionReward(*reward);
}

}  // namespace poker
