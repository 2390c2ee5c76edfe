#include "poker/entry/dash/DashSettingsView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/table/kinds/UserTablePreferences.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// Blinds in the left half, the buy-in in the right one.
class DashSettingsView::BlindsInfo : public kit::Control {
public:
    void init() override {
        const auto panel = ImageFactory::createByTextureId("popups/_stuff/panel-4");
        addChild(panel);
        setMeasuredSize(panel->width(), panel->height());
        put(LabelFactory::create(Strings::getString("user_table_preferences_blinds"), "up-blinds-title-label"), 0, 0.2);
        put(LabelFactory::create(Strings::getString("dash_buy_in"), "up-blinds-title-label"), 1, 0.2);
        put(blinds, 0, 0.4);
        put(buyin, 1, 0.4);
        Control::init();
    }
    const Ref<kit::Label> blinds = LabelFactory::create({}, "up-blinds-label"),
                          buyin = LabelFactory::create({}, "up-blinds-buyin-label");

private:
    void put(const Ref<kit::Label>& label, int half, double y) {
        label->setWidth(width() / 2);
        setPosition(*label, half * width() / 2, std::trunc(height() * y));
        addChild(label);
    }
};

DashSettingsView::DashSettingsView()
    : BaseMarkedTitlePopupView("dash_title", "popups/rush-poker-welcome/arrow", false),
      actionBtn(ButtonFactory::create(emitting(kit::TRIGGERED), {}, "BUTTON_YELLOW_386_136_STYLE")),
      playerChips(make<LabelWithBgImage>(inject<AssetsProxy>()->getPopupPanel("popups/_stuff/style5/balance-plate"),
                                         "MLABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_CENTER")),
      blindsInfo_(make<BlindsInfo>()) {}

void DashSettingsView::initialize() {
    BaseMarkedTitlePopupView::initialize();
    const auto header = LabelFactory::create(Strings::getString("our_account_balance"),
                                             "LABEL_HELVETICA_NEUE_FONT_CYR_26_C8871E_MEDIUM_CENTER_GRADIENT");
    place(*header, {.x = 50, .y = 361, .width = 360});
    place(*playerChips, {.x = 388, .y = 345, .width = 360, .height = 66});
    place(*actionBtn, {.width = 386});
    for (const Ref<kit::Control>& part :
         std::initializer_list<Ref<kit::Control>>{blindsInfo_, sliderGroup, header, playerChips, actionBtn})
        contentLayer_->addChild(part);
}

void DashSettingsView::draw() {
    BaseMarkedTitlePopupView::draw();
    centre(*blindsInfo_, width(), 94);
    centre(*sliderGroup, width(), 276);
    centre(*actionBtn, width(), 0);
    actionBtn->setY(height() - actionBtn->height() - scaleValue(16));
}

void DashSettingsView::showStake(double bigBlind) {
    const auto blinds = numbersToOneSmartFormat({bigBlind / 2, bigBlind});
    blindsInfo_->blinds->setText(fill("{0} / {1}", blinds[0], blinds[1]));
    blindsInfo_->buyin->setText(numberToSmartFormat(BankrollPreferences::BUY_IN_DASH * bigBlind));
}

void DashSettingsView::showAction(bool isCovered) {
    actionBtn->setLabel(Strings::getString(isCovered ? "DASH_NOW" : "sit_n_go_buy_chips"));
}

}  // namespace poker
