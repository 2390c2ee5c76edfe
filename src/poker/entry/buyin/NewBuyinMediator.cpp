#include "poker/entry/buyin/NewBuyinMediator.h"

#include "poker/core/Constants.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view BUYIN_POPUP = "buyin_popup";

bool isOn(const PreferenceToggle& toggle) { return toggle.value() == Value(true); }

}  // namespace

Ref<BasePopupView> NewRebuyMediator::makeView() {
    const auto view = make<NewBuyinView>();
    autoTopOff_ = view->autoTopOffCheck;
    return view;
}

void NewRebuyMediator::initialize() {
    BaseBuyinMediator::initialize();
    controls_->sliderGroup->setStep(table_->bigBlind());
    autoTopOff_->setValue(buyin_->autoFillin());
    Tracker::track("buy_into_game_chips", BUYIN_POPUP, Value::map({{"event", purpose_.name}}));
    controls_->autoRebuyCheck->addEventListener(kit::TRIGGERED, on(this, &NewRebuyMediator::onAutoRebuy));
    autoTopOff_->addEventListener(kit::TRIGGERED, on(this, &NewRebuyMediator::onAutoTopOff));
}

void NewRebuyMediator::onBounds() {
    BaseBuyinMediator::onBounds();
    controls_->sliderGroup->setStep(table_->bigBlind());
}

bool NewRebuyMediator::autoFillin() const { return isOn(*autoTopOff_); }

void NewRebuyMediator::updateSettings() {
    const bool autoRebuy = isOn(*controls_->autoRebuyCheck);
    flashParams_->setFlashParams(Value::map({{std::string(ShowWindowsInStartService::AUTO_FILL_IN), autoFillin()}}));
    flashParams_->setFlashParams(Value::map({{std::string(ShowWindowsInStartService::AUTO_BUY_IN), autoRebuy}}));
    pokerModel_->tableSettings.autoRebuy = autoRebuy;
    pokerModel_->tableSettings.autoFillin = autoFillin();
}

Value NewRebuyMediator::choice(const PreferenceToggle& toggle) const {
    return pokerModel_->lastTableParams().set("btn_click_decision", isOn(toggle) ? "on" : "off");
}

void NewRebuyMediator::onAutoRebuy() {
    Tracker::track("auto_rebuy_btn_click", BUYIN_POPUP, choice(*controls_->autoRebuyCheck));
}

void NewRebuyMediator::onAutoTopOff() {
    const bool isDefault = base::flag(dataModel_->split()[Splits::AUTO_FILL_IN]);
    Tracker::track("top_off_btn_click", BUYIN_POPUP,
                   choice(*autoTopOff_).set("default_status", isDefault ? "on" : "off"));
}

}  // namespace poker
