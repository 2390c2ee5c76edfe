/*
 * Builds the popup of the new design, lays it out and runs the hint balloons of its two options. A
 * lack of chips shows twice, in the colour of the amount and in the text of the button, while the
 * time left has a label of its own. Pieces are created in the constructor and positioned in
 * drawPopup(), which has to run again when the balance text changes its width. At most one hint is
 * held at a time; its timer, the next hint or dispose() closes it.
 */
#include "poker/entry/buyin/NewBuyinView.h"

#include "platform/display/Properties.h"
#include "platform/display/Stage.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"
#include "poker/toolkit/widgets/PurpleStyleSliderGroup.h"

namespace poker {

namespace {

// How long a hint stays before its timer closes it, and the unscaled width shared by the bounds
// strip and the balance strip.
constexpr double HINT_TIME = 6000, WIDTH = 765;

// Leaves room for the hint button beside its title.
struct NewBuyInPreferenceToggle : PurpleStylePreferenceToggle {
    explicit NewBuyInPreferenceToggle(std::string_view title)
        : PurpleStylePreferenceToggle(Strings::getString(title), Strings::getString("on"), Strings::getString("off"),
                                      true, false) {}
    // The base class lays out the title first, then its width is replaced; the other way round the
    // base could undo it. With a scale of 1 and a right button at 100 that is 90 wide, the title
    // gets 160.
    void draw() override {
        PurpleStylePreferenceToggle::draw();
        title_->setWidth(rightButton->x() + rightButton->width() - scaleValue(30));
    }
};

Ref<display::Sliced> addStrip(display::Container& parent, std::string_view textureId) {
    return addSliced(parent, textureId, display::Grid::three(6, 2), {.width = WIDTH});
}

}  // namespace

// The minimum at the left, the maximum at the right, and the amount in its golden frame between them.
class NewBuyinView::BuyinInfo : public kit::Control {
public:
    // The strip sets the size of the whole panel, and the frame, the amounts and the right column
    // are placed by that size, so it has to be measured before them.
    void init() override {
        const auto back = addStrip(*this, "popups/new-buy-in/min-max-frame");
        setMeasuredSize(back->width(), back->height());
        const auto frame = addSliced(*this, "popups/new-buy-in/current-buy-in-frame", display::Grid::nine({6, 7, 2, 2}),
                                     {.width = 324, .height = 116});
        centre(*frame, width());
        // Cut to a whole pixel: a height of 145 and a frame of 116 leave 14.5 above, which becomes
        // 14.
        frame->setY(std::trunc((height() - frame->height()) / 2));
        covered_ = addAmount("LABEL_MULLER_EXTRA_BOLD_67_FFFFFF_CENTER");
        short_ = addAmount("LABEL_MULLER_EXTRA_BOLD_67_F73D34_CENTER");
        min = addColumn(0, "NEW_BUY_IN_MIN");
        // The column is 220 wide, so starting that far before the right edge makes it end flush
        // with the panel.
        max = addColumn(width() - scaleValue(220), "NEW_BUY_IN_MAX");
        Control::init();
    }
    // The two labels lie on the same spot and differ in style, white or red. Both get the text,
    // but exactly one is visible, so the colour changes without restyling a label.
    void setCurrent(std::string_view text, bool isCovered) {
        for (const auto& label : {covered_, short_}) label->setText(text);
        covered_->setVisible(isCovered);
        short_->setVisible(!isCovered);
    }
    Ref<MLabel> min, max;

private:
    Ref<MLabel> addAmount(std::string_view style) {
        const auto amount = addLabel(*this, {}, style, {.y = 20, .width = 324}, 324);
        centre(*amount, width());
        return amount;
    }
    // The x is set apart from the other measures because the caller has already scaled it. Only
    // the value label is returned, as the title stays fixed.
    Ref<MLabel> addColumn(double x, std::string_view title) {
        const auto add = [&](std::string_view text, std::string_view style, double y) {
            const auto label = addLabel(*this, text, style, {.y = y, .width = 220}, 220);
            label->setX(x);
            return label;
        };
        add(Strings::getString(title), "LABEL_MULLER_BOLD_27_FDA802_CENTER", 8);
        return add({}, "LABEL_MULLER_EXTRA_BOLD_47_FFFFFF_CENTER", 40);
    }

    Ref<MLabel> covered_, short_;
};

NewBuyinView::NewBuyinView()
    : BaseTitlePurpleStylePopupView(false), buyinInfo_(addPiece(*contentLayer_, make<BuyinInfo>())) {
    sliderGroup = addPiece(*contentLayer_, make<PurpleStyleSliderGroup>());
    balanceFrame_ = addStrip(*contentLayer_, "popups/new-buy-in/account-balance-frame");
    balanceHeader_ =
        addLabel(*contentLayer_, Strings::getString("NEW_BUY_IN_YOUR_BALANCE"), "LABEL_MULLER_BOLD_25_FDA802_CENTER");
    playerChips = addLabel(*contentLayer_, {}, "LABEL_MULLER_BOLD_30_FFFFFF_CENTER");
    // The balance is centred together with its header, so a longer or shorter number has to move
    // both.
    playerChips->addEventListener(display::RESIZE, on(this, &NewBuyinView::onBalanceResized));
    autoRebuyCheck = addOption(0, "NEW_BUY_IN_AUTO_REBUY");
    autoTopOffCheck = addOption(1, "NEW_BUY_IN_AUTO_TOP_OFF");
    actionBtn = addButton(*contentLayer_, emitting(kit::TRIGGERED), {}, ACTION_BUTTON_STYLE, {.width = 180}, 160);
    actionBtn->setAutoFlatten(false);
    timeLeftLbl_ = addLabel(*contentLayer_, {}, "LABEL_MULLER_BOLD_20_FFFFFF_LEFT", {}, 160);
}

// The place gives both the position and the index of the hint button: place 0 puts the option at
// 33 and its button at 263, place 1 at 325 and 555. onHint() relies on this index to tell which
// option was asked about.
Ref<PreferenceToggle> NewBuyinView::addOption(std::size_t place, std::string_view title) {
    const double x = 33 + 292 * static_cast<double>(place);
    const auto option = addPiece(*contentLayer_, make<NewBuyInPreferenceToggle>(title), {.x = x, .y = 425});
    hintButtons[place] =
        addButton(*contentLayer_, on(this, &NewBuyinView::onHint), {}, HINT_BUTTON, {.x = x + 230, .y = 420});
    return option;
}

void NewBuyinView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    closeCorner_ = CLOSE_ON_CORNER;
    setTitle(Strings::getString("NEW_BUY_IN_TITLE"));
}

// Works from top to bottom, since the slider depends on the panel's y and the time label on the
// button's position.
void NewBuyinView::drawPopup() {
    BaseTitlePurpleStylePopupView::drawPopup();
    centre(*buyinInfo_, width(), 112);
    centre(*sliderGroup, width());
    sliderGroup->setY(buyinInfo_->y() + buyinInfo_->height() + scaleValue(42));
    centre(*balanceFrame_, width(), 320);
    centreRow({balanceHeader_, playerChips}, 414, 328, 20);
    // Has to follow centreRow(), which places the header as well; the header is set in smaller
    // type than the balance and gets its own y.
    balanceHeader_->setY(scaleValue(333));
    // Brings the button's size up to date, because its height is read on the next line to place it
    // above the bottom edge.
    actionBtn->validate();
    setPosition(*actionBtn, scaleValue(617), height() - actionBtn->height() - scaleValue(28));
    // The label lies on the button, 10 in and 50 down from its corner, and follows it wherever the
    // line above puts it.
    setPosition(*timeLeftLbl_, actionBtn->x() + scaleValue(10), actionBtn->y() + scaleValue(50));
}

void NewBuyinView::showBounds(double minimum, double maximum) {
    buyinInfo_->min->setText(numberToShortString(minimum));
    buyinInfo_->max->setText(numberToShortString(maximum));
}

void NewBuyinView::showAmount(double amount, bool isCovered) {
    buyinInfo_->setCurrent(numberToDoubleShortString(amount), isCovered);
}

void NewBuyinView::showAction(bool isCovered) {
    actionBtn->setLabel(Strings::getString(isCovered ? "NEW_BUY_IN_PLAY" : "NEW_BUY_IN_BUY_CHIPS"));
}

// The flag is not needed: the time is apart from the action text, so a tick leaves the button's
// label alone. 75 seconds are passed on as 75000 milliseconds.
void NewBuyinView::showTimeLeft(unsigned seconds, bool) {
    timeLeftLbl_->setText(Strings::getString("NEW_BUY_IN_TIME_LEFT") + " " +
                          convertMilliseconds(seconds * 1000.0, ":", "ms"));
}

// The pressed button is compared with the first one; the other can only be the top-off hint. The
// old hint is closed before the new one is made, which also stops its timer from closing the new
// one too early.
void NewBuyinView::onHint(Event& event) {
    const bool isRebuy = event.currentTarget == hintButtons[0].get();
    closeHint();
    const auto text = LabelFactory::createMLabel(
        Strings::getString(isRebuy ? "NEW_BUY_IN_HINT_REBUY" : "NEW_BUY_IN_HINT_AUTO_TOP_OFF"),
        "LABEL_MULLER_BOLD_18_140C1E_CENTER");
    text->setWidth(scaleValue(290));
    hint_ = kit::Callout::show(text, hintButtons[isRebuy ? 0 : 1], {kit::Direction::UP}, false, [] {
        const auto balloon = make<kit::Callout>();
        balloon->addStyleName(HINT_BALLOON);
        return balloon;
    });
    hint_->setAlpha(0);
    motion::animate(hint_, 0.2).to(display::ALPHA, 1);
    // The time runs from the moment the hint is shown, including the fade-in.
    hintTimer_.after(HINT_TIME, on(this, &NewBuyinView::closeHint));
}

// Can be called at any time, with or without a hint. The member is emptied before close() runs, so
// a nested call would find nothing left to close.
void NewBuyinView::closeHint() {
    hintTimer_.cancel();
    if (const auto hint = std::exchange(hint_, nullptr)) hint->close();
}

// The hint goes before the base class is disposed of, and its timer is cancelled with it, so it
// cannot call back into a view that is gone.
void NewBuyinView::dispose() {
    closeHint();
    BaseTitlePurpleStylePopupView::dispose();
}

}  // namespace poker
