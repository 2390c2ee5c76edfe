#include "poker/entry/buyin/NewBuyinView.h"

#include "platform/display/Properties.h"
#include "platform/display/Stage.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"
#include "poker/toolkit/widgets/PurpleStyleSliderGroup.h"

namespace poker {

namespace {

constexpr double HINT_TIME = 6000, WIDTH = 765;

// Leaves room for the hint button beside its title.
struct NewBuyInPreferenceToggle : PurpleStylePreferenceToggle {
    explicit NewBuyInPreferenceToggle(std::string_view title)
        : PurpleStylePreferenceToggle(Strings::getString(title), Strings::getString("on"), Strings::getString("off"),
                                      true, false) {}
    void draw() override {
        PurpleStylePreferenceToggle::draw();
        title_->setWidth(rightButton->x() + rightButton->width() - scaleValue(30));
    }
};

Ref<MLabel> createFitting(std::string_view style, double width) {
    const auto label = LabelFactory::createMLabel({}, style);
    label->setWidth(scaleValue(width));
    label->mMaxWidth = scaleValue(width);
    return label;
}

Ref<display::Sliced> createStrip(std::string_view textureId) {
    const auto strip = ImageFactory::createSlicedByTextureId(textureId, inPixels(display::Grid::three(6, 2)));
    strip->setWidth(scaleValue(WIDTH));
    return strip;
}

double centred(const display::DisplayObject& child, double width) { return std::trunc((width - child.width()) / 2); }

}  // namespace

// The minimum at the left, the maximum at the right, and the amount in its golden frame between them.
class NewBuyinView::BuyinInfo : public kit::Control {
public:
    void init() override {
        const auto back = createStrip("popups/new-buy-in/min-max-frame");
        const auto frame = ImageFactory::createSlicedByTextureId("popups/new-buy-in/current-buy-in-frame",
                                                                 inPixels(display::Grid::nine({6, 7, 2, 2})));
        place(*frame, {.width = 324, .height = 116});
        setPosition(*frame, centred(*frame, back->width()), std::trunc((back->height() - frame->height()) / 2));
        addChild(back);
        addChild(frame);
        for (const auto& label : current_) {
            setPosition(*label, centred(*label, back->width()), scaleValue(20));
            addChild(label);
        }
        const double right = back->width() - scaleValue(220);
        addColumn(0, "NEW_BUY_IN_MIN", min_);
        addColumn(right, "NEW_BUY_IN_MAX", max_);
        setMeasuredSize(back->width(), back->height());
        Control::init();
    }
    void setBounds(double minimum, double maximum) {
        min_->setText(numberToShortString(minimum));
        max_->setText(numberToShortString(maximum));
    }
    void setCurrent(std::string_view text, bool showAlt) {
        for (const auto& label : current_) label->setText(text);
        current_[0]->setVisible(!showAlt);
        current_[1]->setVisible(showAlt);
    }

private:
    void addColumn(double x, std::string_view title, const Ref<MLabel>& value) {
        const auto header = createFitting("LABEL_MULLER_BOLD_27_FDA802_CENTER", 220);
        header->setText(Strings::getString(title));
        setPosition(*header, x, scaleValue(8));
        setPosition(*value, x, scaleValue(40));
        addChild(header);
        addChild(value);
    }

    const std::array<Ref<MLabel>, 2> current_{createFitting("LABEL_MULLER_EXTRA_BOLD_67_FFFFFF_CENTER", 324),
                                              createFitting("LABEL_MULLER_EXTRA_BOLD_67_F73D34_CENTER", 324)};
    const Ref<MLabel> min_ = createFitting("LABEL_MULLER_EXTRA_BOLD_47_FFFFFF_CENTER", 220),
                      max_ = createFitting("LABEL_MULLER_EXTRA_BOLD_47_FFFFFF_CENTER", 220);
};

NewBuyinView::NewBuyinView()
    : BaseTitlePurpleStylePopupView(false),
      autoTopOffCheck(make<NewBuyInPreferenceToggle>("NEW_BUY_IN_AUTO_TOP_OFF")),
      hintButtons{ButtonFactory::create(on(this, &NewBuyinView::onHint), {}, HINT_BUTTON),
                  ButtonFactory::create(on(this, &NewBuyinView::onHint), {}, HINT_BUTTON)},
      buyinInfo_(make<BuyinInfo>()),
      playerChipsHeader_(LabelFactory::createMLabel(Strings::getString("NEW_BUY_IN_YOUR_BALANCE"),
                                                    "LABEL_MULLER_BOLD_25_FDA802_CENTER")),
      timeLeftLbl_(LabelFactory::createMLabel({}, "LABEL_MULLER_BOLD_20_FFFFFF_LEFT")) {
    sliderGroup = make<PurpleStyleSliderGroup>();
    autoRebuyCheck = make<NewBuyInPreferenceToggle>("NEW_BUY_IN_AUTO_REBUY");
    playerChips = LabelFactory::createMLabel({}, "LABEL_MULLER_BOLD_30_FFFFFF_CENTER");
    playerChips->addEventListener(display::RESIZE, on(this, &NewBuyinView::onBalanceResized));
    actionBtn = ButtonFactory::create(emitting(kit::TRIGGERED), {}, ACTION_BUTTON_STYLE);
    actionBtn->setAutoFlatten(false);
    actionBtn->setWidth(scaleValue(180));
    actionBtn->mMaxWidth = timeLeftLbl_->mMaxWidth = scaleValue(160);
}

void NewBuyinView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString("NEW_BUY_IN_TITLE"));
    balanceFrame_ = createStrip("popups/new-buy-in/account-balance-frame");
    for (const Ref<display::DisplayObject>& part : std::initializer_list<Ref<display::DisplayObject>>{
             buyinInfo_, sliderGroup, balanceFrame_, playerChipsHeader_, playerChips, autoRebuyCheck, autoTopOffCheck,
             hintButtons[0], hintButtons[1], actionBtn, timeLeftLbl_})
        contentLayer_->addChild(part);
}

void NewBuyinView::drawPopup() {
    BaseTitlePurpleStylePopupView::drawPopup();
    for (const Ref<kit::Control>& part :
         std::initializer_list<Ref<kit::Control>>{buyinInfo_, sliderGroup, playerChipsHeader_, playerChips, actionBtn})
        part->validate();
    setPosition(*buyinInfo_, centred(*buyinInfo_, width()), scaleValue(112));
    setPosition(*sliderGroup, centred(*sliderGroup, width()), buyinInfo_->y() + buyinInfo_->height() + scaleValue(42));

    setPosition(*balanceFrame_, centred(*balanceFrame_, width()), scaleValue(320));
    const double gap = scaleValue(20), pair = playerChipsHeader_->width() + gap + playerChips->width();
    setPosition(*playerChipsHeader_, std::trunc((width() - pair) / 2), scaleValue(333));
    setPosition(*playerChips, playerChipsHeader_->x() + playerChipsHeader_->width() + gap, scaleValue(328));

    place(*autoRebuyCheck, {.x = 33, .y = 425});
    place(*autoTopOffCheck, {.x = 325, .y = 425});
    place(*hintButtons[0], {.x = 263, .y = 420});
    place(*hintButtons[1], {.x = 555, .y = 420});

    setPosition(*actionBtn, scaleValue(617), height() - actionBtn->height() - scaleValue(28));
    setPosition(*timeLeftLbl_, actionBtn->x() + scaleValue(10), actionBtn->y() + scaleValue(50));
}

void NewBuyinView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(5), -scaleValue(5));
}

void NewBuyinView::showBounds(double minimum, double maximum) { buyinInfo_->setBounds(minimum, maximum); }

void NewBuyinView::showAmount(double amount, bool isCovered) {
    buyinInfo_->setCurrent(numberToDoubleShortString(amount), !isCovered);
}

void NewBuyinView::showAction(bool isCovered) {
    actionBtn->setLabel(Strings::getString(isCovered ? "NEW_BUY_IN_PLAY" : "NEW_BUY_IN_BUY_CHIPS"));
}

void NewBuyinView::showTimeLeft(unsigned seconds, bool) {
    timeLeftLbl_->setText(Strings::getString("NEW_BUY_IN_TIME_LEFT") + " " +
                          convertMilliseconds(seconds * 1000.0, ":", "ms"));
}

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
    hintTimer_.after(HINT_TIME, on(this, &NewBuyinView::closeHint));
}

void NewBuyinView::closeHint() {
    hintTimer_.cancel();
    if (const auto hint = std::exchange(hint_, nullptr)) hint->close();
}

void NewBuyinView::dispose() {
    closeHint();
    BaseTitlePurpleStylePopupView::dispose();
}

}  // namespace poker
