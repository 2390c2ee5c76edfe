/*
 * Builds the waiting popup once from the data it was given: background, title, a caption and an
 * amount for each prize, and the panel of missing players below.
 */
#include "poker/tournaments/waiting/WaitingStartTournamentView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double PRIZES_X = 32, PRIZES_Y = 52, CAPTION_Y = 7, AMOUNT_Y = 37;  // design units

}  // namespace

void WaitingStartTournamentView::initialize() {
    initBg(data_.background);
    // A sit-and-go has no plate; its data leaves the field empty.
    if (!data_.plate.empty()) addBgDecoration(data_.plate, {}, {.x = PRIZES_X, .y = PRIZES_Y});
    initTitle(data_.titleStyle, Strings::getString(data_.title), data_.titleY);
    for (const auto& prize : data_.prizes) {
        const double x = PRIZES_X + prize.x;
        // The text may be 4 units narrower than its cell, so neighbouring prizes do not touch.
        addLabel(*contentLayer_, Strings::getString(prize.caption), prize.captionStyle,
                 {.x = x, .y = PRIZES_Y + CAPTION_Y, .width = prize.width}, prize.width - 4);
        addLabel(*contentLayer_, prize.amount, prize.amountStyle,
                 {.x = x, .y = PRIZES_Y + AMOUNT_Y, .width = prize.width}, prize.width - 4);
    }
    addPiece(*contentLayer_, missing_, {.x = 14, .y = 130});
    // Set after the contents, as the middle depends on the finished size. The popup then scales
    // around its centre.
    setPivotX(width() / 2), setPivotY(height() / 2);
    completeInitialization();
}

}  // namespace poker
