#include "poker/entry/buyin/BuyinView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr std::string_view GOLD = "LABEL_HELVETICA_NEUE_FONT_CYR_26_C8871E_MEDIUM_CENTER_GRADIENT";

std::string actionText(bool isCovered) { return Strings::getString(isCovered ? "buy_into_game_button" : "buy_chips"); }

}  // namespace

// The minimum at the left, the maximum at the right, and the amount between them.
class BuyinView::BuyinInfo : public kit::Control {
public:
    void init() override {
        const auto back = ImageFactory::createByTextureId("popups/_stuff/style5/tune-window");
        addChild(back);
        setMeasuredSize(back->width(), back->height());
        const auto header = LabelFactory::create(Strings::getString("buy_into_game_title"), BUYIN_TITLE_STYLE);
        put(header, 0, 1, 740);
        put(current_, 0, 60, 740);
        putBound(min_, 25, "min_buy_in");
        putBound(max_, 515, "max_buy_in");
        Control::init();
    }
    void setBounds(double minimum, double maximum) {
        min_->setText(numberToShortString(minimum));
        max_->setText(numberToShortString(maximum));
    }
    void setCurrent(std::string_view text) { current_->setText(text); }

private:
    void put(const Ref<kit::Label>& label, double x, double y, double width) {
        addPiece(*this, label, {.x = x, .y = y, .width = width});
    }
    void putBound(const Ref<kit::Label>& value, double x, std::string_view title) {
        const auto header = LabelFactory::createMLabel(
            Strings::getString(title), "LABEL_HELVETICA_NEUE_FONT_CYR_30_C8871E_MEDIUM_CENTER_GRADIENT");
        header->mMaxWidth = scaleValue(180);
        put(value, x, 52, 200);
        put(header, x, 92, 200);
    }

    const Ref<kit::Label> current_ = LabelFactory::create({}, "LABEL_HELVETICA_NEUE_FONT_CYR_70_FFFFFF_BOLD_CENTER"),
                          min_ = LabelFactory::create({}, "LABEL_HELVETICA_NEUE_FONT_CYR_36_FFFFFF_BOLD_CENTER"),
                          max_ = LabelFactory::create({}, "LABEL_HELVETICA_NEUE_FONT_CYR_36_FFFFFF_BOLD_CENTER");
};

BuyinView::BuyinView()
    : BasePopupView(false),
      buyinInfo_(make<BuyinInfo>()),
      playerChipsHeader_(LabelFactory::create(Strings::getString("our_account_balance"), GOLD)),
      balance_(make<LabelWithBgImage>(inject<AssetsProxy>()->getPopupPanel("popups/_stuff/style5/balance-plate"),
                                      "MLABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_CENTER")) {
    sliderGroup = make<SliderGroup>();
    autoRebuyCheck =
        make<PreferenceToggle>(Strings::getString("auto_rebuy"), Strings::getString("on"), Strings::getString("off"),
                               true, false, GOLD, REBUY_LEFT_BUTTON_STYLE, REBUY_RIGHT_BUTTON_STYLE);
    playerChips = balance_->label;
    actionBtn = ButtonFactory::create(emitting(kit::TRIGGERED), {}, ACTION_BUTTON_STYLE);
    actionBtn->setAutoFlatten(false);
    actionBtn->setWidth(scaleValue(386));
}

void BuyinView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initCloseButton("base-popup-view-close-button-2-style");
    for (const Ref<kit::Control>& part : std::initializer_list<Ref<kit::Control>>{
             buyinInfo_, sliderGroup, playerChipsHeader_, balance_, autoRebuyCheck, actionBtn})
        contentLayer_->addChild(part);
    place(*playerChipsHeader_, {.x = 48, .y = 295, .width = 360});
    place(*balance_, {.x = 48, .y = 335, .width = 360, .height = 66});
    place(*autoRebuyCheck, {.x = 426, .y = 295});
    hideDuringAnimation();
}

void BuyinView::draw() {
    BasePopupView::draw();
    const auto centre = [this](kit::Control& control, double y) {
        control.validate();
        setPosition(control, std::trunc((width() - control.width()) / 2), y);
    };
    centre(*buyinInfo_, scaleValue(45));
    centre(*sliderGroup, buyinInfo_->y() + buyinInfo_->height() + scaleValue(28));
    actionBtn->validate();
    centre(*actionBtn, height() - actionBtn->height() - scaleValue(17));
}

void BuyinView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(5), -scaleValue(5));
}

void BuyinView::showBounds(double minimum, double maximum) { buyinInfo_->setBounds(minimum, maximum); }

void BuyinView::showAmount(double amount, bool) { buyinInfo_->setCurrent(numberToShortString(amount)); }

void BuyinView::showAction(bool isCovered) { actionBtn->setLabel(actionText(isCovered)); }

void BuyinView::showTimeLeft(unsigned seconds, bool isCovered) {
    actionBtn->setLabel(fillHtml("{0}\n<font size='{1}' color='#461300'>{2} {3}</font>", actionText(isCovered),
                                 Strings::isKoLocale() ? 20 : 24, Strings::getString("buy_into_game_time_left"),
                                 convertMilliseconds(seconds * 1000.0, ":", "ms")));
}

}  // namespace poker
