/*
 * Lays out three closed boxes with a text picture and a hidden continue button, and opens the
 * boxes when the mediator brings the result. The taken box gets the prize, the others what
 * remains. The boxes must be locked after the first tap, since each selected box would show the
 * prize.
 */
#include "poker/events/boxes/ChristmasDailyEventRewardView.h"

#include "poker/model/DataModel.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {
constexpr double WIDTH = 936, HEIGHT = 494, PATIENCE = 5000;
constexpr double BOX_Y = 176, BOX_STEP = 280, BOX_BUTTON_WIDTH = 230, BUTTON_Y = 424;
constexpr double RIBBON_WIDTH = 220;  // without its ends
constexpr PictureBox TEXT{.x = (WIDTH - 293) / 2, .y = 92, .width = 293, .height = 95};
}  // namespace

void ChristmasDailyEventRewardView::initializePopup() {
    initBackground(WIDTH, HEIGHT);
    initWaitingAnimationMC();
    const auto background =
        addEventPicture(*contentLayer_, {.width = WIDTH, .height = HEIGHT}, eventPictureUrl("win_popup_bg"));
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    // The text belongs to the step before the current one: step 3 asks for "win_popup_text_2".
    // Step 0 or a missing event gives 0.
    const int lastStep = event ? std::max(0, static_cast<int>(event->step) - 1) : 0;
    text_ = addEventPicture(*contentLayer_, TEXT, eventPictureUrl("win_popup_text_" + std::to_string(lastStep)));
    text_->load();
    addText(*contentLayer_, Strings::getString("christmas_choose_present"), "LABEL_MULLER_EXTRA_BOLD_20_FFFFFF_CENTER",
            (WIDTH - RIBBON_WIDTH) / 2, *TEXT.y + 30, RIBBON_WIDTH);
    addBoxes();
    ButtonFactory::prepare(yesButton, {}, Strings::getString("daily_event_continue"), GREEN)->setVisible(false);
    addPiece(*contentLayer_, yesButton,
             {.x = (WIDTH - BOX_BUTTON_WIDTH) / 2, .y = BUTTON_Y, .width = BOX_BUTTON_WIDTH});
    waitFor({background}, PATIENCE);
}

void ChristmasDailyEventRewardView::addBoxes() {
    // The middle box starts at (936 - 230) / 2 = 353, so the three stand at 73, 353 and 633, with
    // 73 left on the right.
    double x = (WIDTH - ChristmasChooseItem::WIDTH) / 2 - BOX_STEP;
    for (auto& box : boxes_) {
        box = addPiece(*contentLayer_, make<ChristmasChooseItem>(), {.x = std::exchange(x, x + BOX_STEP), .y = BOX_Y});
    }
}

void ChristmasDailyEventRewardView::lockBoxes() {
    for (const auto& box : boxes_) box->lock();
}

// The others are filled from the end of the list.
void ChristmasDailyEventRewardView::showResults(const Ref<const ChristmasDailyEventBoxResultVO>& result) {
    // Comes before the check for null, so that the player can go on after a failure too.
    yesButton->setVisible(true);
    if (!result) return;
    // A copy, because the loop removes what it has shown and the result is const.
    auto remains = result->remains;
    for (const auto& box : boxes_) {
        if (box->selected()) {
            box->showResults(*result->won);
        } else if (!remains.empty()) {
            // With A and B remaining and the middle box taken, the left box shows B and the right
            // one A. If too few remain, a box stays closed.
            box->showResults(*remains.back());
            remains.pop_back();
        }
    }
}

}  // namespace poker
