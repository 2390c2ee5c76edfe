/*
 * Builds a column with a title, three medals with their prizes, and the time left. init() creates
 * the labels empty, and the two setters fill them later, each on its own. setRemainingTime()
 * writes straight to its label, so init() must have run before it.
 */
#include "poker/leaderboard/TodayResultsComponent.h"

#include "platform/base/Convert.h"
#include "poker/leaderboard/LeaderboardPage.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void TodayResultsComponent::init() {
    constexpr double WIDTH = LeaderboardPage::COLUMN_WIDTH, FIRST_MEDAL = 52, STEP = 52;
    addText(*this, Strings::getString("leaderboard_win"), "TodayResultsComponent.TITLE_LABEL_STYLE", 0, 0, WIDTH);
    // The medals stand at 52, 104 and 156. The loop leaves y at 208, which puts the caption of the
    // time at 224 and the time itself at 248.
    double y = FIRST_MEDAL;
    for (const std::string_view medal : {"1-st", "2-nd", "3-rd"}) {
        const auto picture = ImageFactory::createByTextureId("popups/leaderboard/medals/" + std::string(medal));
        picture->setScale(0.58);
        addPiece(*this, picture, {.x = 34, .y = y});
        prizes_.push_back(
            addText<kit::Label>(*this, "", "TodayResultsComponent.AMOUNT_LABEL_STYLE", 82, y + 8, WIDTH - 82));
        y += STEP;
    }
    addText(*this, Strings::getString("leaderboard_time_left"), "TodayResultsComponent.TIME_LEFT_LABEL_STYLE", 0,
            y + 16, WIDTH);
    timeLeft_ = addText<kit::Label>(*this, "", "TodayResultsComponent.TIME_LEFT_AMOUNT_LABEL_STYLE", 0, y + 40, WIDTH);
    Container::init();
}

void TodayResultsComponent::setBonus(const Value& bonus) {
    // Labels count from 0 and places from 1, so the first label reads the key "1".
    for (std::size_t i = 0; i < prizes_.size(); ++i)
        prizes_[i]->setText(numberToString(base::real(bonus, std::to_string(i + 1))));
}

void TodayResultsComponent::setRemainingTime(double seconds) {
    // The formatter takes milliseconds: 90 seconds are passed as 90000.
    timeLeft_->setText(convertMilliseconds(seconds * 1000));
}

}  // namespace poker
