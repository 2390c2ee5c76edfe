/*
 * Builds the classic popup and turns the numbers it is given into text; whether the balance covers
 * the amount is decided by the caller and only passed in. The constructor creates the controls
 * inherited from BuyinControls, so they exist before a mediator works with them. draw() lays them
 * out from the sizes of the panel and the popup, and the show methods rewrite labels without
 * moving anything.
 */
#include "poker/entry/buyin/BuyinView.h"

#include "poker/entry/BalancePlate.h"
#include "poker/strings/Fill.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// Used by showAction and showTimeLeft alike, so the button keeps its wording when the countdown
// joins it.
std::string actionText(bool isCovered) { return Strings::getString(isCovered ? "buy_into_game_button" : "buy_chips"); }

}  // namespace

// The minimum at the left, the maximum at the right, and the amount between them.
class BuyinView::BuyinInfo : public kit::Control {
public:
    // The panel takes its size from the background picture, because draw() centres it by that size
    // and hangs the slider beneath it.
    void init() override {
        const auto back = addImage(*this, "popups/_stuff/style5/tune-window");
        setMeasuredSize(back->width(), back->height());
        addText<kit::Label>(*this, Strings::getString("buy_into_game_title"), BUYIN_TITLE_STYLE, 0, 1, 740);
        current = addText<kit::Label>(*this, {}, "LABEL_HELVETICA_NEUE_FONT_CYR_70_FFFFFF_BOLD_CENTER", 0, 60, 740);
        min = addBound(25, "min_buy_in");
        max = addBound(515, "max_buy_in");
        Control::init();
    }
    Ref<kit::Label> current, min, max;

private:
    // Returns the value label alone, still empty; the title above which it stands never changes
    // and needs no handle.
    Ref<kit::Label> addBound(double x, std::string_view title) {
        addLabel(*this, Strings::getString(title), "LABEL_HELVETICA_NEUE_FONT_CYR_30_C8871E_MEDIUM_CENTER_GRADIENT",
                 {.x = x, .y = 92, .width = 200}, 180);
        return addText<kit::Label>(*this, {}, "LABEL_HELVETICA_NEUE_FONT_CYR_36_FFFFFF_BOLD_CENTER", x, 52, 200);
    }
};

// The panel is const and therefore made in the initializer list, after the base class that
// provides contentLayer_.
BuyinView::BuyinView() : BasePopupView(false), buyinInfo_(addPiece(*contentLayer_, make<BuyinInfo>())) {
    sliderGroup = addPiece(*contentLayer_, make<SliderGroup>());
    playerChips = addBalance(*contentLayer_, {48, 295}, {48, 335});
    autoRebuyCheck = addPiece(
        *contentLayer_,
        make<PreferenceToggle>(Strings::getString("auto_rebuy"), Strings::getString("on"), Strings::getString("off"),
                               true, false, GOLDEN_HEADER, REBUY_LEFT_BUTTON_STYLE, REBUY_RIGHT_BUTTON_STYLE),
        {.x = 426, .y = 295});
    // The button starts without a label and gets one from showAction or showTimeLeft.
    actionBtn = addButton(*contentLayer_, emitting(kit::TRIGGERED), {}, ACTION_BUTTON_STYLE, {.width = 386});
    actionBtn->setAutoFlatten(false);
}

void BuyinView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initRoundCloseButton();
    hideDuringAnimation();
}

// The order counts: the slider's y is computed from the panel's y, which has to be set first. The
// button is measured from the bottom edge instead.
void BuyinView::draw() {
    BasePopupView::draw();
    centre(*buyinInfo_, width(), 45);
    centre(*sliderGroup, width());
    sliderGroup->setY(buyinInfo_->y() + buyinInfo_->height() + scaleValue(28));
    centre(*actionBtn, width());
    actionBtn->setY(height() - actionBtn->height() - scaleValue(17));
}

void BuyinView::showBounds(double minimum, double maximum) {
    buyinInfo_->min->setText(numberToShortString(minimum));
    buyinInfo_->max->setText(numberToShortString(maximum));
}

// The flag is ignored here, since this design tells a lack of chips by the button's text alone.
void BuyinView::showAmount(double amount, bool) { buyinInfo_->current->setText(numberToShortString(amount)); }

void BuyinView::showAction(bool isCovered) { actionBtn->setLabel(actionText(isCovered)); }

// The time is the second line of the button's label, so the action text has to be written again
// with it, which is why the flag is needed. 90 seconds are passed on as 90000 milliseconds; the
// factor is a double, so the product cannot wrap around as an unsigned one could.
void BuyinView::showTimeLeft(unsigned seconds, bool isCovered) {
    actionBtn->setLabel(fillHtml("{0}\n<font size='{1}' color='#461300'>{2} {3}</font>", actionText(isCovered),
                                 Strings::isKoLocale() ? 20 : 24, Strings::getString("buy_into_game_time_left"),
                                 convertMilliseconds(seconds * 1000.0, ":", "ms")));
}

}  // namespace poker
