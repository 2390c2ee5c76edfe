/*
 * Runs a popup that buys chips for the current table. Changes of the bounds or the balance lead to
 * refreshBuyin, which compares the balance with the amount and keeps the answer in isCovered_.
 * onAction and onTimeoutProgress read that answer, so refreshBuyin has to run before them. The
 * purpose supplies the table's methods for buying and giving up, which lets one flow serve several
 * popups.
 */
#include "poker/entry/buyin/BaseBuyinMediator.h"

#include "poker/core/Constants.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/tracking/Tracker.h"

namespace poker {

BaseBuyinMediator::BaseBuyinMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose)
    : purpose_(purpose),
      table_(pokerModel_->currentCroupier()->table()),
      buyin_(table_->buyinEntity()),
      callback_(params.callback) {
    if (purpose.takesSuggestion) pokerModel_->updateHoldemTablesOptions();
}

void BaseBuyinMediator::initialize() {
    PopupMediator::initialize();
    // The view has to be a BuyinControls as well; for any other the cast gives null, which the
    // next line would dereference.
    controls_ = std::dynamic_pointer_cast<BuyinControls>(view());
    controls_->autoRebuyCheck->setValue(buyin_->autoRebuy());
    // Comes before the listeners are added, so that setting up the slider does not reach
    // onBuyinChange yet.
    showOffer();

    controls_->sliderGroup->addEventListener(kit::CHANGE, on(this, &BaseBuyinMediator::onBuyinChange));
    view()->addEventListener(kit::TRIGGERED, on(this, &BaseBuyinMediator::onAction));
    buyin_->addEventListener(BuyinEntity::BUYIN_TIMEOUT_PROGRESS, on(this, &BaseBuyinMediator::onTimeoutProgress));
    buyin_->addEventListener(BuyinEntity::BOUNDS_CHANGE, on(this, &BaseBuyinMediator::onBounds));
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &BaseBuyinMediator::onChipsUpdated));

    counter_ = make<PokerChipsCounterController>(make<PokerCounter>(), controls_->playerChips);
    setChips(dataModel_->chips, false);
    refreshBuyin();
}

void BaseBuyinMediator::showOffer() {
    controls_->showBounds(buyin_->minimum(), buyin_->maximum());
    buyin_->value = startAmount();
    controls_->sliderGroup->config(buyin_->minimum(), buyin_->maximum(), buyin_->value, table_->bigBlind());
}

void BaseBuyinMediator::onBounds() {
    showOffer();
    refreshBuyin();
}

// Within the bounds, whether the player can pay it or not.
double BaseBuyinMediator::startAmount() const {
    // With a suggestion wanted but none above 0, a balance of 1500.5 gives 1500. Without
    // takesSuggestion the balance is taken unrounded.
    const double balance = dataModel_->chips, suggested = pokerModel_->holdemTable.buyin;
    const double wish = !purpose_.takesSuggestion ? balance : suggested > 0 ? suggested : std::floor(balance);
    // For bounds of 200 and 2000, a wish of 50 becomes 200 and one of 5000 becomes 2000.
    return std::min(std::max(buyin_->minimum(), wish), buyin_->maximum());
}

void BaseBuyinMediator::refreshBuyin() {
    // An exact balance is enough: 500 chips cover 500.
    const bool isCovered = !(dataModel_->chips < amount());
    controls_->showAmount(amount(), isCovered);
    if (changes(isCovered_, isCovered)) controls_->showAction(isCovered);
}

void BaseBuyinMediator::setChips(double value, bool animate) {
    // The duration is set first, so that it applies to the value that follows.
    counter_->counter()->setDuration(animate ? 1 : 0);
    counter_->setValue(value);
}

void BaseBuyinMediator::onChipsUpdated() {
    refreshBuyin();
    setChips(dataModel_->chips, true);
}

// What becomes of the seat when the time is over is the server's business.
void BaseBuyinMediator::onTimeoutProgress() {
    controls_->showTimeLeft(buyin_->timeLeft(), *isCovered_);
    if (buyin_->timeLeft() == 0) hideNotify();
}

void BaseBuyinMediator::onAction() {
    // A press while the popup is leaving is ignored, or the purchase could be sent again.
    if (isLeaving()) return;
    // With too few chips nothing is bought: the callback gets the reason, and this method does not
    // close the popup.
    if (!*isCovered_) {
        Tracker::track("buy_chips_btn_click", "rebuy_menu");
        return callback_(std::string(TrackerEventsReason::BUY_MENU_BTN_CLICK));
    }
    buyChipsRequest();
    hideNotify();
    if (inject<ShowWindowsInStartService>()->isNeedShowWaitHandPopup())
        popupManager_->openPopup("wait-next-hand-popup", WaitNextHandPopupParamsVO{table_});
}

void BaseBuyinMediator::buyChipsRequest() {
    // Read and reported before the table is asked to buy, so the report has the balance from
    // before the purchase.
    const double balance = dataModel_->chips;
    Value details = Value::map({{"total_chips", balance}, {"buyin_chips", amount()}});
    if (const auto& manager = pokerModel_->currentManager()) details.set("manager", manager->id);
    details.set("blind", pokerModel_->tableSettings.bigBlind);
    Tracker::track("buy_into_game_chips_btn_click", "rebuy_menu", details);
    const bool autoRebuy = controls_->autoRebuyCheck->value() == Value(true);
    ((*table_).*purpose_.buy)(amount(), autoRebuy, autoFillin());
    updateSettings();
}

// Giving up follows the usual closing. A purchase and a timeout call hideNotify instead.
void BaseBuyinMediator::closeHandler() {
    PopupMediator::closeHandler();
    ((*table_).*purpose_.giveUp)();
}

}  // namespace poker
