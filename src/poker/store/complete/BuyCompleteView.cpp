/*
 * Builds the thank-you popup once, then lets two setters fill in its numbers. The chips go through
 * a counter that writes into their label, while the status points are set as finished text. Both
 * setters use controls made in initializePopup(), so they may be called only after it has run.
 */
#include "poker/store/complete/BuyCompleteView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double POPUP_WIDTH = 560, MARGIN = 30;

std::string completeStyle(std::string_view name) {
    return "poker.view.popup.view.BuyCompleteView-" + std::string(name);
}

}  // namespace

void BuyCompleteView::initializePopup() {
    initBg("popups/after-payment/bg", display::Grid::three(20, 2), {.width = POPUP_WIDTH});
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    const auto half = [this](std::string_view picture, double y, double height) {
        addBgDecoration("popups/after-payment/" + std::string(picture), display::Grid::three(30, 4),
                        {.x = MARGIN, .y = y, .width = POPUP_WIDTH - 2 * MARGIN, .height = height});
    };
    // The halves meet without a gap: the upper one ends at 148 + 150 = 298, where the lower one
    // begins.
    half("ticket-up", 148, 150);
    half("ticket-down", 298, 110);

    const auto add = [this](const std::string& text, std::string_view look, double y) {
        // Texts are inset by 20 more than the ticket on both sides: they start at 50 and are 560 -
        // 60 - 40 = 460 wide, which keeps them centred in the popup.
        return addText(*contentLayer_, text, look, MARGIN + 20, y, POPUP_WIDTH - 2 * MARGIN - 40);
    };
    add(Strings::getString("buy_complete_title"), "LABEL_MULLER_BLACK_47_FFFFFF_SHADOW_CENTER", 16);
    add(Strings::getString("buy_complete_bought_label"), completeStyle("LABEL_BOUGHT_STYLE"), 160);
    bought_ = add("", completeStyle("LABEL_VALUE_STYLE"), 190);
    add(Strings::getString("promo_chips"), completeStyle("LABEL_CHIPS_STYLE"), 246);
    statusPoints_ = add("", completeStyle("LABEL_STATUS_STYLE"), 314);
    add(Strings::getString("buy_complete_desire_label"), completeStyle("LABEL_DESIRE_STYLE"), 362);

    constexpr double BUTTON = 220;
    addButton(*contentLayer_, emitting(kit::CLOSE), Strings::getString("buy_complete_ok_button"),
              "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
              {.x = (POPUP_WIDTH - BUTTON) / 2, .y = 434, .width = BUTTON});

    // The counter is bound to the label at construction, so bought_ has to exist by now.
    const auto counter = make<SynchronousCounter>();
    counter->setDuration(2);
    counter_ = make<PokerChipsCompleteBuyCounterController>(counter, bought_);
}

// An amount that is not a number counts as zero, so the label never has to show it.
void BuyCompleteView::setBoughtValue(double chips) { counter_->setValue(std::isnan(chips) ? 0 : chips); }

void BuyCompleteView::setStatusPointsValue(double points) {
    statusPoints_->setText(fill(Strings::getString("buy_menu_status_points"), numberToString(points)));
}

}  // namespace poker
