/*
 * Lets the player pick a sit-and-go by stake and number of seats, then enters it or sends him to
 * buy chips. The slider's position is an index into buyinRakeList_, and the toggle picks between
 * the two sizes of that stake. Both lead to update(), which finds the matching record, keeps it in
 * currentSngManagerVO_ and refreshes the view. A change of chips goes to updateState() alone,
 * since it affects just the button's label. onAction() works on the record that update() left
 * behind.
 */
#include "poker/tournaments/settings/TournamentSettingsMediator.h"

#include "platform/base/Changes.h"
#include "platform/base/Convert.h"
#include "poker/core/Constants.h"
#include "poker/core/FlashVars.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view TOURNAMENT_SETTINGS = "tournament_settings_popup";
constexpr unsigned FEW = 5, MANY = 9;  // seats

}  // namespace

void TournamentSettingsMediator::initialize() {
    PopupOf::initialize();
    tableOfSngManagers_ = pokerModel_->tableOfSngManagers();
    buyinRakeList_ = tableOfSngManagers_->getBuyinRakeList();
    // Any configured value other than 9 selects 5 seats.
    const bool isMany = inject<FlashVars>()->number("default_sng_num_seats", FEW) == MANY;
    // The sound is off while code sets the toggle, as this is not a tap. The listeners are
    // attached later, so setValue() cannot reach update() before index_ is chosen.
    view_->playersToggle->sound(false);
    view_->playersToggle->setValue(isMany ? MANY : FEW);
    view_->playersToggle->sound(true);
    view_->sliderGroup->addEventListener(kit::CHANGE, on(this, &TournamentSettingsMediator::onSlider));
    view_->playersToggle->addEventListener(kit::TRIGGERED, on(this, &TournamentSettingsMediator::update));
    view_->addEventListener(kit::TRIGGERED, on(this, &TournamentSettingsMediator::onAction));
    // Without stakes there is nothing for the slider to run over, so the button is disabled and
    // the rest of the setup is left out.
    if (buyinRakeList_.empty()) return view_->actionBtn->setEnabled(false);

    index_ = startIndex();
    view_->sliderGroup->config(0, static_cast<double>(buyinRakeList_.size()) - 1, index_, 1);
    // Called directly because the slider already stands at index_, and onSlider() ignores a
    // position that has not changed.
    update();
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &TournamentSettingsMediator::updateState));
}

// The dearest one that the player can pay, else the cheapest.
int TournamentSettingsMediator::startIndex() const {
    const auto seats = base::unsignedInteger(view_->playersToggle->value());
    auto kinds = tableOfSngManagers_->findByNumberOfSeats(seats);
    // If nothing is offered for the selected number of seats, the other number is tried.
    if (kinds.empty()) kinds = tableOfSngManagers_->findByNumberOfSeats(seats == FEW ? MANY : FEW);
    // The search runs from the back, so it relies on a list ordered by rising price. With prices
    // 100, 500 and 2000 and 700 chips, it stops at 500.
    const auto dearest = std::ranges::find_if(kinds.rbegin(), kinds.rend(),
                                              [&](const auto& kind) { return kind->price <= dataModel_->chips; });
    const SngManagerVO& start = dearest == kinds.rend() ? *kinds.front() : **dearest;
    // A negative index, for a stake that is not in the list, becomes the first position.
    return std::max(0, TableOfSngManagers::getBuyinRakeIndex(buyinRakeList_, start.buyin, start.rakeX));
}

void TournamentSettingsMediator::onSlider() {
    if (changes(index_, static_cast<int>(view_->sliderGroup->current()))) update();
}

// A stake that is only played with one number of seats chooses it.
void TournamentSettingsMediator::update() {
    if (buyinRakeList_.empty()) return;
    const auto [buyin, rake] = buyinRakeList_[static_cast<std::size_t>(index_)];
    const auto few = tableOfSngManagers_->findByParams(FEW, buyin, rake);
    const auto many = tableOfSngManagers_->findByParams(MANY, buyin, rake);
    // This must come before the selection is read, because disabling a button can move the
    // selection to the other one.
    view_->playersToggle->setButtonsEnabled(few != nullptr, many != nullptr);
    currentSngManagerVO_ = view_->playersToggle->isLeftButtonSelected() ? few : many;
    view_->actionBtn->setEnabled(currentSngManagerVO_ != nullptr);
    if (!currentSngManagerVO_) return;  // of a broken record
    view_->showStake(buyin, rake);
    std::vector<double> prizes = currentSngManagerVO_->prizeOnLeave;
    // The shares are percentages of the bank: 70 of a bank of 2000 gives 1400. The loop works on a
    // copy, so the catalogue's record keeps its percentages.
    for (double& prize : prizes) prize *= currentSngManagerVO_->bank / 100;
    view_->showPrizes(prizes, currentSngManagerVO_ == few);
    updateState();
}

void TournamentSettingsMediator::updateState() { view_->showAction(isCovered()); }

void TournamentSettingsMediator::onAction() {
    // Needs a chosen record. update() disables the button when there is none.
    const Value settings = Value::map({{"buy_in", currentSngManagerVO_->buyin}});
    if (!isCovered()) {
        constexpr std::string_view REASON = TrackerEventsReason::BTN_CLICK_MENU_TOURNAMENT;
        Tracker::track("tournament_buy_chips_btn_click", TOURNAMENT_SETTINGS,
                       Value::map({{"tournament_settings", settings}, {"reason", REASON}}));
        // Returns without hideNotify(), so this path does not close the popup itself.
        return callbacks_.buyChipsCallback(std::string(REASON));
    }
    Tracker::track("tournament_play_btn_click", TOURNAMENT_SETTINGS, Value::map({{"tournament_settings", settings}}));
    // The model is set before the callback, so whoever handles the entry finds the new choice
    // there. Clearing the bracelet record leaves the sit-and-go as the one current tournament.
    pokerModel_->currentSngManagerVO = currentSngManagerVO_;
    pokerModel_->currentBraceletManagerVO = nullptr;
    callbacks_.enterTournamentCallback();
    hideNotify();
}

}  // namespace poker
