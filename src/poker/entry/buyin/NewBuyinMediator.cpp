/*
 * Extends the shared buy-in logic with slider steps of one big blind, a second toggle for topping
 * off, and tracking of what the player clicks. The toggles hold the state: autoFillin() and
 * updateSettings() read them when asked, so no copy has to be kept in step. After a purchase their
 * values go both to the flash params and to the settings of the current table.
 */
#include "poker/entry/buyin/NewBuyinMediator.h"

#include "poker/core/Constants.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view BUYIN_POPUP = "buyin_popup";

bool isOn(const PreferenceToggle& toggle) { return toggle.value() == Value(true); }

}  // namespace

// The base class goes first. The listeners come last, after the top-off toggle has received its
// stored value.
void NewRebuyMediator::initialize() {
    PopupOf::initialize();
    view_->sliderGroup->setStep(table_->bigBlind());
    view_->autoTopOffCheck->setValue(buyin_->autoFillin());
    Tracker::track("buy_into_game_chips", BUYIN_POPUP, Value::map({{"event", purpose_.name}}));
    view_->autoRebuyCheck->addEventListener(kit::TRIGGERED, on(this, &NewRebuyMediator::onAutoRebuy));
    view_->autoTopOffCheck->addEventListener(kit::TRIGGERED, on(this, &NewRebuyMediator::onAutoTopOff));
}

// Full big blinds: the slider would round them up, to more than the player has.
double NewRebuyMediator::startAmount() const {
    // Steps are counted from the minimum, not from zero: with a minimum of 50, a blind of 20 and
    // an amount of 175, 125 / 20 gives 6 full steps and the result is 170. An amount at or above
    // the maximum stays as it is, and so does any amount while the blind is 0, which would
    // otherwise be a divisor.
    const double amount = PopupOf::startAmount(), least = buyin_->minimum(), blind = table_->bigBlind();
    return amount < buyin_->maximum() && blind > 0 ? least + std::floor((amount - least) / blind) * blind : amount;
}

void NewRebuyMediator::onBounds() {
    PopupOf::onBounds();
    // Bounds can arrive after initialize(), so the step is read from the table again along with
    // them.
    view_->sliderGroup->setStep(table_->bigBlind());
}

bool NewRebuyMediator::autoFillin() const { return isOn(*view_->autoTopOffCheck); }

void NewRebuyMediator::updateSettings() {
    const bool autoRebuy = isOn(*view_->autoRebuyCheck);
    flashParams_->setFlashParams(Value::map({{std::string(ShowWindowsInStartService::AUTO_FILL_IN), autoFillin()}}));
    flashParams_->setFlashParams(Value::map({{std::string(ShowWindowsInStartService::AUTO_BUY_IN), autoRebuy}}));
    pokerModel_->tableSettings.autoRebuy = autoRebuy;
    pokerModel_->tableSettings.autoFillin = autoFillin();
}

Value NewRebuyMediator::choice(const PreferenceToggle& toggle) const {
    return pokerModel_->lastTableParams().set("btn_click_decision", isOn(toggle) ? "on" : "off");
}

void NewRebuyMediator::onAutoRebuy() {
    Tracker::track("auto_rebuy_btn_click", BUYIN_POPUP, choice(*view_->autoRebuyCheck));
}

void NewRebuyMediator::onAutoTopOff() {
    // The reported default comes from the split, not from the toggle's first value, which
    // initialize() took from buyin_.
    const bool isDefault = base::flag(dataModel_->split()[Splits::AUTO_FILL_IN]);
    Tracker::track("top_off_btn_click", BUYIN_POPUP,
                   choice(*view_->autoTopOffCheck).set("default_status", isDefault ? "on" : "off"));
}

}  // namespace poker
