/*
 * Builds a column with the player's place and rating of yesterday. init() creates the labels, so
 * setYesterdayLeadersVO() may be called only after it.
 */
#include "poker/leaderboard/LastWinnersComponent.h"

#include "poker/leaderboard/LeaderboardPage.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void LastWinnersComponent::init() {
    constexpr double WIDTH = LeaderboardPage::COLUMN_WIDTH;
    addText(*this, Strings::getString("leaderboard_your_place"), "TodayResultsComponent.TITLE_LABEL_STYLE", 0, 34,
            WIDTH);
    place_ = addText<kit::Label>(*this, "", "LastWinnersComponent.AMOUNT_LABEL_STYLE", 0, 80, WIDTH);
    const std::string caption = Strings::getString(captionKey_);
    // Only a caption with a line break, in one of the two locales asked for, starts 5 design
    // pixels higher and gets the text size 12. Any other caption stays at 158 with the size of its
    // style.
    const bool isHigh = (Strings::isNoLocale() || Strings::isPtLocale()) && caption.find('\n') != caption.npos;
    const auto label = addText<kit::Label>(*this, caption, "TodayResultsComponent.TIME_LEFT_LABEL_STYLE", 0,
                                           isHigh ? 153 : 158, WIDTH);
    if (isHigh) {
        // Brings in the format of the style, which is then copied, so that only the size changes.
        label->applyStyle();
        text::TextFormat smaller = *label->properties().format;
        smaller.size = scaleValue(12);
        label->setFormat(smaller);
    }
    rating_ = addText<kit::Label>(*this, "", "LastWinnersComponent.POT_AMOUNT_LABEL_STYLE", 0, 188, WIDTH);
    Container::init();
}

void LastWinnersComponent::setYesterdayLeadersVO(const YesterdayLeadersVO& yesterday) {
    place_->setText(numberToString(yesterday.yourPreviousPosition));
    rating_->setText(numberToString(yesterday.yourRating));
}

}  // namespace poker
