/*
 * Ties the lever, buttons and reels of the view to the data model, the server and the store. Lever
 * and button both lead to spin(), which starts the reels, sends the request and takes off one spin
 * before the answer is there. onAnswer() gives the reels their result; when they report
 * SPIN_COMPLETE, complete() books the win, sets them to IDLE and unlocks the controls. Without a
 * spin left, spin() offers a pack instead. Chip updates stay locked from spin() to complete(), or
 * to free() if the popup closes first.
 */
#include "poker/minigames/slot/SlotMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/popups/PopupParams.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view SLOT = "slot";
constexpr std::array COUNT_SOUNDS{Sounds::ZRPOKER_COIN_COUNTER_FAST_LOOP_V2,
                                  Sounds::ZRPOKER_COIN_COUNTER_LONG_BIG_WIN_V2};
constexpr std::array STOP_SOUNDS{Sounds::ZRSLOT_SPIN_STOP_1, Sounds::ZRSLOT_SPIN_STOP_2, Sounds::ZRSLOT_SPIN_STOP_3};

// What the reels show when the server refused the spin: nothing that looks like a win.
const SlotRollsView::Columns NO_WIN{{2, 1, 3}, {3, 4, 1}, {1, 5, 2}};

}  // namespace

void SlotMediator::init() {
    PopupOf::init();
    stateRequest_ = serverConnector_->slot_getState();
}

// The packs are sorted before the view gets them, and spin() later picks one by its place in the
// same order.
Ref<SlotView> SlotMediator::makeView() {
    packs_ = dataModel_->getPriceVOs("spins");
    std::ranges::sort(packs_, {}, [](const auto& pack) { return pack->amount; });
    return make<SlotView>(packs_, slotEventsSystem_->enabled());
}

void SlotMediator::initialize() {
    PopupOf::initialize();
    listenToControls();
    listenToReels();
    view_->setTotalWin(totalWin_);
    showSpins();
    if (const auto& jackpot = dataModel_->jackpot())
        view_->jackpotCounter()->startJackpotCounter(*jackpot, serverTime_->getServerTime());
    view_->enableLaunchSpin();
    showLastWinner();
    showStatus();
    // The event can begin or end while the popup is open, but the view was built with the state at
    // its making.
    slotEventsSystem_->addEventListener(ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE, on(this, &SlotMediator::onEvent));
}

void SlotMediator::listenToControls() {
    const auto& lever = view_->slotHandle();
    lever->addEventListener(SlotHandle::START_SPIN_EVENT, on(this, &SlotMediator::onLeverPulled));
    lever->addEventListener(SlotHandle::DOWN_SPIN_EVENT, on(this, &SlotMediator::onLeverMoved).with(true));
    lever->addEventListener(SlotHandle::UP_SPIN_EVENT, on(this, &SlotMediator::onLeverMoved).with(false));
    view_->spinBtn()->addEventListener(display::TOUCH, on(this, &SlotMediator::onSpinTouch));
    view_->spinBtn()->addEventListener(kit::TRIGGERED, on(this, &SlotMediator::onSpinButton));
    view_->stopBtn()->addEventListener(kit::TRIGGERED, on(this, &SlotMediator::onStopButton));
    view_->addEventListener(SlotView::PAY_TABLE, on(this, &SlotMediator::onPayTable));
    view_->addEventListener(SlotView::STATUS_BUTTON_CLICK_EVENT, on(this, &SlotMediator::onStatusButton));
    view_->addEventListener(SlotView::BUY, on(this, &SlotMediator::buySpins));
}

void SlotMediator::listenToReels() {
    const auto& rolls = view_->rolls();
    rolls->addEventListener(kit::CHANGE, on(this, &SlotMediator::onRollsChange));
    for (std::size_t i = 0; i < rolls->rolls().size(); ++i)
        rolls->rolls()[i]->addEventListener(kit::CHANGE, on(this, &SlotMediator::onRollChange).with(i));
}

void SlotMediator::showLastWinner() {
    const auto& jackpot = dataModel_->jackpot();
    if (!jackpot || !jackpot->winner) return;
    const JackpotWinnerVO& winner = *jackpot->winner;
    // A field missing from the payload becomes an empty text, so a winner without a name or photo
    // is still passed on.
    const auto told = [&](std::string_view field) { return base::text(winner.payload, field).value_or(""); };
    view_->setLastWinner(limit(told("first_name"), 17, "...", 2), winner.amount, told("photo"));
}

void SlotMediator::showStatus() {
    const auto status = inject<StatusInfoDataService>()->getStatusInfoViewData(dataModel_->statusPoints);
    view_->setStatusButton(status.currentStatusIndex(), status.spinsMult());
}

void SlotMediator::showSpins(bool animation) { view_->showPaySpins(spinsLeft(), animation); }

// Lever and buttons.

void SlotMediator::onLeverPulled() {
    Tracker::track("slot_handle_down", SLOT, Value::map({{"is_free_spin", dataModel_->freeSpins > 0}}));
    // The reels may still be busy with the last spin; the pull is then tracked but starts nothing.
    if (view_->rolls()->state() != SlotRollsView::State::IDLE) return;
    soundManager_->play(Sounds::ZRSLOT_SPIN_RICHAG);
    spin();
}

// The lever goes down with the finger. A tap has already started the reels when the finger is lifted.
void SlotMediator::onSpinTouch(display::TouchEvent& event) {
    const auto& button = view_->spinBtn();
    const bool isOver = event.touch(button.get(), display::TouchPhase::ENDED) ||
                        event.touch(button.get(), display::TouchPhase::CANCELLED);
    // If a tap has started the reels, autoMove() from onSpinButton() brings the lever back. A
    // touch that ends without a spin has to send it up here, since moveDown() leaves the slider
    // locked at the bottom.
    if (isOver && view_->rolls()->state() != SlotRollsView::State::SPIN) view_->slotHandle()->moveUp();
    if (button->isEnabled() && event.touch(button.get(), display::TouchPhase::BEGAN)) view_->slotHandle()->moveDown();
}

void SlotMediator::onSpinButton() {
    Tracker::track("slot_spin_btn_click", SLOT, Value::map({{"is_free_spin", dataModel_->freeSpins > 0}}));
    spin();
    view_->spinBtn()->setSelected(false);  // a long press has held it down, and the lever returns without a word
    view_->slotHandle()->autoMove(true);
}

void SlotMediator::onStopButton() {
    // Before the answer the wish is kept for onAnswer(), which repeats the call once the reels
    // have their result. In ANSWER the result is already there and nothing needs keeping.
    isStopRequested_ = view_->rolls()->state() != SlotRollsView::State::ANSWER;
    view_->rolls()->stopAfterAnswer();
}

// A spin.

void SlotMediator::spin() {
    view_->showArrows(false);
    if (dataModel_->freeSpins <= 0 && dataModel_->spins <= 0) {
        // Offers the second smallest pack; with a single pack, min(1, 0) picks that one. An empty
        // list offers nothing.
        if (!packs_.empty()) buySpins(packs_[std::min<std::size_t>(1, packs_.size() - 1)]);
        return;
    }
    if (view_->rolls()->state() != SlotRollsView::State::IDLE) return;
    for (const auto sound : COUNT_SOUNDS) soundManager_->stop(sound);
    view_->stopWinAnimation();
    controlPanel_->setCanUpdateChips(false, ChipsHolder::SLOT);
    view_->disableLaunchSpin();
    view_->rolls()->start();
    // A stop left over from before must not cut this spin short.
    isStopRequested_ = false;
    serverConnector_->clearResponse(stateRequest_);  // it would bring the spin back
    // The reply goes to onAnswer(), which processes it after clearing the old result. The id lets
    // free() drop the request.
    request_ = serverConnector_->spinSlot(1, {.callback = on(this, &SlotMediator::onAnswer), .useDataHandler = false});
    paySpin();
    showSpins();
    soundManager_->play(Sounds::ZRSLOT_SPIN);
}

// The answer will tell what is really left.
void SlotMediator::paySpin() {
    // Noted before the count goes down, since the tracking in onAnswer() needs to know what paid.
    // With 1 free and 0 other spins, nothing is left and the hint waits for complete(); with 1
    // free and 3 others there is no hint.
    isFreeSpin_ = dataModel_->freeSpins > 0;
    if (isFreeSpin_) dataModel_->freeSpins = dataModel_->freeSpins - 1;
    else dataModel_->spins = dataModel_->spins - 1;
    isHintPending_ = isFreeSpin_ && spinsLeft() <= 0;
}

void SlotMediator::onAnswer(const Value& answer) {
    dataModel_->slotResult = nullptr;  // a refusal must not bring the last win again
    answers_->process(answer);
    const auto& result = dataModel_->slotResult();
    // Even a refusal needs columns for the reels to stop on.
    view_->rolls()->answer(result ? result->reels : NO_WIN);
    if (result)
        Tracker::track("slot_spin_result", SLOT,
                       Value::map({{"win_chips", result->payout}, {"is_free_spin", isFreeSpin_}}));
    else stateRequest_ = serverConnector_->slot_getState();  // the spin was not taken
    if (std::exchange(isStopRequested_, false)) view_->rolls()->stopAfterAnswer();
}

void SlotMediator::onRollChange(std::size_t index) {
    // The reel's index picks the sound, so STOP_SOUNDS needs an entry for each reel.
    if (view_->rolls()->rolls()[index]->state() == SlotRollView::State::STOP) soundManager_->play(STOP_SOUNDS[index]);
}

void SlotMediator::onRollsChange() {
    if (view_->rolls()->state() == SlotRollsView::State::SPIN_COMPLETE) complete();
}

void SlotMediator::complete() {
    const auto& result = dataModel_->slotResult();
    // After a refusal there is no result, so the payout counts as 0 and nothing is celebrated.
    const double payout = result && result->payout > 0 ? result->payout : 0;
    totalWin_ += payout;
    view_->setTotalWin(totalWin_);
    // Comes before the controls are unlocked, because in any state but IDLE neither
    // onLeverPulled() nor spin() starts the reels.
    view_->rolls()->setState(SlotRollsView::State::IDLE);
    if (payout > 0) {
        soundManager_->play(Sounds::ZRPOKER_COIN_COUNTER_FAST_LOOP_V2);
        view_->celebrate(payout);
    }
    view_->enableLaunchSpin();
    showSpins();
    if (std::exchange(isHintPending_, false)) view_->showHint();
    controlPanel_->setCanUpdateChips(true, ChipsHolder::SLOT);
}

// New spins.

void SlotMediator::buySpins(const Ref<const PokerPriceVO>& pack) {
    trackPack(*pack);
    // One purchase at a time: until the payment event arrives, further taps are tracked but add no
    // listeners and no second order.
    if (std::exchange(isBuying_, true)) return;
    dataModel_->once(DataModelEventType::SPINS_UPDATED, on(this, &SlotMediator::onSpinsBought));
    storeSystem_->once(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &SlotMediator::onPaymentCompleted));
    storeSystem_->buy(pack, "other");
}

void SlotMediator::trackPack(const PokerPriceVO& pack) const {
    const auto& all = dataModel_->storeVO()->priceVOs;
    // Compares addresses, so the pack must be the very object in the store's list; otherwise the
    // position is 0. The first pack in the list counts as 1.
    const auto found = std::ranges::find(all, &pack, [](const auto& price) { return price.get(); });
    Tracker::track("buy_spins_btn_click", SLOT,
                   Value::map({{"position", found == all.end() ? 0 : found - all.begin() + 1},
                               {"price", pack.price},
                               {"amount_spins", pack.amount},
                               {"free_spins", pack.bonus / pack.amount},
                               {"total_spins", pack.amount + pack.bonus}}));
}

void SlotMediator::onSpinsBought(double count) {
    Tracker::track("get_spin_event", SLOT, Value::map({{"add_spins_count", count}, {"reason", "buy_in_slot"}}));
    showSpins(true);
}

void SlotMediator::onPaymentCompleted() { isBuying_ = false; }

// The way to other popups, and out.

void SlotMediator::onPayTable() {
    Tracker::track("slot_pay_table_btn_click", SLOT);
    popupManager_->openPopup("slot-paytable-popup");
}

void SlotMediator::onStatusButton() {
    Tracker::track("status_info_btn_click", SLOT);
    popupManager_->openPopup("status-info-popup", StatusInfoPopupParamsVO{std::string(SLOT)});
}

void SlotMediator::free() {
    // An answer that is still on its way must not reach onAnswer() once the popup is closing.
    serverConnector_->clearResponse(request_);
    view_->jackpotCounter()->stopJackpotCounter();
    // Closing in the middle of a spin skips complete(), which would have lifted this lock.
    controlPanel_->setCanUpdateChips(true, ChipsHolder::SLOT);
    for (const auto sound : {Sounds::ZRSLOT_SPIN_RICHAG, Sounds::ZRSLOT_SPIN, Sounds::ZRSLOT_SPIN_BUTTON})
        soundManager_->stop(sound);
    for (const auto& sounds : {std::span<const Sounds::Id>(STOP_SOUNDS), std::span<const Sounds::Id>(COUNT_SOUNDS)})
        for (const auto sound : sounds) soundManager_->stop(sound);
    PopupOf::free();
}

}  // namespace poker
