/*
 * Lets the player pick a dash game by its stake and either enters it or leads him to buy chips.
 * The slider moves over indexes of dashManagerList_, not over amounts; choose() turns an index
 * into currentDashManager_, on which the stake, the button and the entry all depend. A change of
 * the balance refreshes the button without touching the choice.
 */
#include "poker/entry/dash/DashSettingsMediator.h"

#include "poker/core/Constants.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view DASH_SETTINGS = "dash_settings_popup";
constexpr unsigned SEATS = 5;

}  // namespace

void DashSettingsMediator::initialize() {
    PopupOf::initialize();
    counter_ = make<PokerChipsCounterController>(make<PokerCounter>(), view_->playerChips);
    // Shows the balance with a duration of 0, whereas onAction() lets the counter run.
    setChips(0);
    dashManagerList_ = pokerModel_->tableOfDashManagers()->findByNumberOfSeats(SEATS);
    // Nothing is chosen in this case, and the listeners below are not attached, so no handler can
    // reach the null currentDashManager_.
    if (dashManagerList_.empty()) return view_->actionBtn->setEnabled(false);

    // The dearest one that the player can pay, else the cheapest.
    std::size_t index = dashManagerList_.size() - 1;
    while (index > 0 && !(dashManagerList_[index]->buyInValue <= dataModel_->chips)) --index;
    // With buy-ins of 100, 500 and 2000 and 700 chips, the search starts at index 2, passes over
    // 2000 and stops at 1; the slider then runs from 0 to 2 and starts at 1. If the chips are
    // still NaN, every comparison fails and the search ends at 0.
    view_->sliderGroup->config(0, static_cast<double>(dashManagerList_.size()) - 1, static_cast<double>(index), 1);
    choose(index);
    view_->sliderGroup->addEventListener(kit::CHANGE, on(this, &DashSettingsMediator::onSlider));
    view_->addEventListener(kit::TRIGGERED, on(this, &DashSettingsMediator::onAction));
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &DashSettingsMediator::refreshState));
}

// The manager has to be set before refreshState(), since isCovered() compares the chips with its
// buy-in.
void DashSettingsMediator::choose(std::size_t index) {
    currentDashManager_ = dashManagerList_[index];
    view_->showStake(currentDashManager_->bigBlind);
    refreshState();
}

void DashSettingsMediator::onSlider() { choose(static_cast<std::size_t>(view_->sliderGroup->current())); }

void DashSettingsMediator::refreshState() { view_->showAction(isCovered()); }

// The duration must be set before the value that it applies to. A balance of NaN is shown as 0.
void DashSettingsMediator::setChips(double duration) {
    const double chips = dataModel_->chips;
    counter_->counter()->setDuration(duration);
    counter_->setValue(std::isnan(chips) ? 0 : chips);
}

void DashSettingsMediator::onAction() {
    enterOrBuy();
    setChips(1);
}

// The balance is tested again at the press rather than taken from the button's text. When it falls
// short the popup stays open, so that chips bought meanwhile can switch the button to play.
void DashSettingsMediator::enterOrBuy() {
    const Value settings = Value::map({{"buy_in", currentDashManager_->buyInValue}});
    if (!isCovered()) {
        Tracker::track("dash_buy_chips_btn_click", DASH_SETTINGS,
                       Value::map({{"dash_settings", settings}, {"reason", TrackerEventsReason::BTN_CLICK_MENU_DASH}}));
        return callbacks_.buyChipsCallback();
    }
    Tracker::track("dash_play_btn_click", DASH_SETTINGS, Value::map({{"dash_settings", settings}}));
    // Stored before the callback, so the model already holds the chosen game when the entry
    // begins.
    pokerModel_->currentDashManagerVO = currentDashManager_;
    callbacks_.enterDashCallback();
    hideNotify();
}

// At a table the server has refused the seat.
void DashSettingsMediator::closeHandler() {
    // Without a current croupier there is no table to leave, and the popup just closes.
    if (const auto croupier = pokerModel_->currentCroupier()) croupier->leave();
    PopupOf::closeHandler();
}

}  // namespace poker
