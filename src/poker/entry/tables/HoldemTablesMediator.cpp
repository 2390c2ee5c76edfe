/*
 * Turns the slider's position, two toggles and the player's chips into one choice of table, then
 * plays it or starts a purchase. readStakes fills stakes_ and steps_, which run in parallel, and
 * current_ is an index into both. Slider events pass through onBlindsChange to current_, and from
 * there to the graph and the controls. Seats and speed are not stored here but read from the
 * toggles when needed.
 */
#include "poker/entry/tables/HoldemTablesMediator.h"

#include "platform/base/Convert.h"
#include "poker/core/Constants.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/store/StoreSystem.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/table/TableParams.h"
#include "poker/table/kinds/Managers.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double MIN_BUYIN = 10, MAX_BUYIN = 200;  // big blinds
constexpr int PRECISION = 10;                      // decimals of the slider's steps

void track(std::string_view event, const Value& params = {}) { Tracker::track(event, "table_settings_menu", params); }

std::string pairText(double first, double second) {
    const auto texts = numbersToOneSmartFormat({first, second});
    return texts[0] + " / " + texts[1];
}

}  // namespace

void HoldemTablesMediator::init() {
    PopupOf::init();
    track("open_user_table_preference");
}

void HoldemTablesMediator::free() {
    forgetTable();  // a purchase that is still under way leads to none any more
    PopupOf::free();
}

// Drops the two fields that buyChips fills. They belong to a shared model and would otherwise
// outlive this popup or a failed payment.
void HoldemTablesMediator::forgetTable() {
    tempModel_->buyCompleteSelectManagerAction = {};
    tempModel_->buyCompleteSelectManagerActionPresetsVO = nullptr;
}

void HoldemTablesMediator::onPayment(bool isSold) {
    if (!isSold) forgetTable();
}

// The order matters: chooseDefault looks up its stake in what readStakes has loaded, and listening
// starts only after the defaults are set, so the first refresh is made by hand.
void HoldemTablesMediator::initialize() {
    PopupOf::initialize();
    readStakes();
    chooseDefault();
    listen();
    refreshControls();
    refreshGraph();
}

void HoldemTablesMediator::closeHandler() {
    PopupOf::closeHandler();
    track("table_settings_menu_close");
}

// Gives each group an equal width and splits it evenly among the group's stakes. Groups {2, 1} are
// each 0.5 wide and give 0.25, 0.5 and 1. A group of 0 keeps its width but adds no step.
std::vector<double> HoldemTablesMediator::sliderSteps(const std::vector<std::size_t>& groups) {
    std::vector<double> steps;
    const double width = roundTo(1.0 / static_cast<double>(groups.size()), PRECISION);
    for (std::size_t i = 0; i < groups.size(); ++i) {
        double end = roundTo(width * static_cast<double>(i), PRECISION);
        // Groups between the first and the last start slightly early, so their last step stays
        // short of the boundary. With {2, 2, 2, 2} the second starts at 0.24875 instead of 0.25
        // and ends at 0.49875.
        if (i + 1 < groups.size()) end = roundTo(end * 0.995, PRECISION);
        const double share = roundTo(width / static_cast<double>(groups[i]), PRECISION);
        for (std::size_t n = 0; n < groups[i]; ++n) steps.push_back(end = roundTo(end + share, PRECISION));
    }
    return steps;
}

void HoldemTablesMediator::readStakes() {
    stakes_ = managers_->bigBlindsByUserStatus();
    std::vector<std::size_t> groups;
    const auto kinds = managers_->getManagerVOs(Managers::NUM_SEATS_5, Managers::NORMAL_TIMEOUT);
    for (const std::string_view group : ManagerProfGroups::QUEUE)
        groups.push_back(static_cast<std::size_t>(
            std::ranges::count(kinds, group, [](const auto& kind) { return kind->profGroup.value_or(""); })));
    steps_ = sliderSteps(groups);
    // Keeps one step for each stake, which every lookup by current_ relies on. Four stakes in a
    // single group give 0.25, 0.5, 0.75 and 1.
    if (steps_.size() != stakes_.size()) steps_ = sliderSteps({stakes_.size()});  // not one such table for each
}

void HoldemTablesMediator::chooseDefault() {
    const PresetsVO& own = pokerModel_->tableSettings;
    const TableOptionsVO& proposed = pokerModel_->holdemTable;
    // A proposal counts only if it names a number of seats; it then replaces the player's own
    // seats, speed and stake together.
    const bool isProposed = proposed.numberOfSeats > 0;
    const auto set = [](PreferenceToggle& toggle, int value) {
        toggle.sound(false);
        toggle.setValue(value);
        toggle.sound(true);
    };
    set(*view_->playersToggle, isProposed ? proposed.numberOfSeats : own.numberOfSeats);
    set(*view_->speedToggle, isProposed ? proposed.fastSpeed : own.fastSpeed);

    const auto stake = std::ranges::find(stakes_, isProposed ? proposed.bigBlind : own.bigBlind);
    // A stake that is not on offer falls back to the first one.
    current_ = stake == stakes_.end() ? 0 : static_cast<std::size_t>(stake - stakes_.begin());
    // At least 1, so that the slider keeps a range with one stake or none. Steps run from 0 to 1,
    // so they are multiplied by it: with five stakes, a step of 0.4 becomes 1.6.
    const double last = std::max(1.0, static_cast<double>(stakes_.size()) - 1);
    view_->slider->config(0, last, stakes_.empty() ? 0 : steps_[current_] * last, 1);
}

void HoldemTablesMediator::listen() {
    using Self = HoldemTablesMediator;
    const auto heard = [this](const auto& part, std::string_view event, auto method) {
        part->addEventListener(event, on(this, method));
    };
    heard(view_->playersToggle, kit::TRIGGERED, &Self::onPlayersChange);
    heard(view_->speedToggle, kit::TRIGGERED, &Self::onSpeedChange);
    heard(view_, HoldemTablesView::ACTION_EVENT, &Self::onAction);
    heard(view_->slider, kit::CHANGE, &Self::onBlindsChange);
    heard(view_->slider, kit::END_INTERACTION, &Self::onBlindsChosen);
    heard(view_->slider, HoldemTablesSliderGroup::TOUCH_BUTTON_MINUS_EVENT, &Self::onMinus);
    heard(view_->slider, HoldemTablesSliderGroup::TOUCH_BUTTON_PLUS_EVENT, &Self::onPlus);
    // The balance decides between playing and buying, so the button and the buy-in colour follow
    // it while the popup is open.
    heard(dataModel_, DataModelEventType::CHIPS_UPDATED, &Self::refreshControls);
    heard(storeSystem_, StoreSystemEventType::PAYMENT_COMPLETED, &Self::onPayment);
}

// The slider.

std::size_t HoldemTablesMediator::stakeOf(double progress) const {
    // Finds the first share that ends at or after the progress. With ends at 0.25, 0.5, 0.75 and
    // 1, a progress of 0.5 gives index 1 and 0.51 gives index 2. Rounding as in sliderSteps lets a
    // step set by moveTo find itself.
    const auto step = std::ranges::lower_bound(steps_, roundTo(progress, PRECISION));
    const auto index = static_cast<std::size_t>(step - steps_.begin());
    return stakes_.empty() ? 0 : std::min(index, stakes_.size() - 1);  // rounding may end the last share below 1
}

// Needs a valid index; onMinus and onPlus check it beforehand.
void HoldemTablesMediator::moveTo(std::size_t stake) {
    view_->slider->setProgress(steps_[stake]);
    onBlindsChange();
}

void HoldemTablesMediator::onBlindsChange() {
    current_ = stakeOf(view_->slider->progress());
    refreshGraph();
    // The graph follows every movement, but the controls change only with the stake. shown_ starts
    // out empty, so the first movement refreshes them in any case.
    if (changes(shown_, current_)) refreshControls();
}

void HoldemTablesMediator::onMinus() {
    if (current_ > 0) moveTo(current_ - 1);
}

void HoldemTablesMediator::onPlus() {
    // Adding on the left avoids size() - 1, which would wrap round with no stakes.
    if (current_ + 1 < stakes_.size()) moveTo(current_ + 1);
}

// Reports the index of the stake, not its amount.
void HoldemTablesMediator::onBlindsChosen() { track("blinds_change_ens", Value::map({{"blinds", current_}})); }

// The toggles.

void HoldemTablesMediator::onPlayersChange() { changed("table_ players_count_choice", "players_count"); }
void HoldemTablesMediator::onSpeedChange() { changed("table_game_speed_choice", "game_speed"); }

// The second argument doubles as the key under which the choice is read from the stake's
// parameters, so it must match a key there.
void HoldemTablesMediator::changed(std::string_view event, std::string_view what) {
    const Value choice = stakeParams(presets());
    track(event, Value::map({{std::string(what), choice[what]}, {"blind_value", choice["blind_value"]}}));
    refreshControls();
}

int HoldemTablesMediator::seats() const { return base::integer(view_->playersToggle->value()); }
int HoldemTablesMediator::timeout() const {
    return view_->speedToggle->isLeftButtonSelected() ? Managers::NORMAL_TIMEOUT : Managers::SMALL_TIMEOUT;
}
// With a big blind of 100 and 700 chips, 1000 - 700 leaves 300 to buy. Exactly 1000 chips give 0,
// which is enough to play.
double HoldemTablesMediator::shortfall() const { return MIN_BUYIN * bigBlind() - dataModel_->chips(); }

void HoldemTablesMediator::refreshControls() {
    const double blind = bigBlind();
    const bool isEnough = shortfall() <= 0;
    view_->blindsInfo->setBlinds(pairText(blind / 2, blind));
    view_->blindsInfo->setBuyin(pairText(MIN_BUYIN * blind, MAX_BUYIN * blind));
    view_->blindsInfo->highlightBuyin(!isEnough);
    view_->actionButton->setLabel(
        Strings::getString(isEnough ? keys::HOLDEM_TABLES_PLAY : keys::HOLDEM_TABLES_BUY_CHIPS_AND_PLAY));
    // Without stakes the blind is 0, so the buy-in asks for nothing and only this keeps the button
    // from acting.
    view_->actionButton->setEnabled(!stakes_.empty());
    refreshToggles();
}

// The seats follow the speed, or the other speed where this stake has no table at the chosen one; then the speed
// follows the seats.
void HoldemTablesMediator::refreshToggles() {
    const auto has = [this](int seats, int timeout) { return managers_->hasManager(bigBlind(), seats, timeout); };
    int time = timeout();
    if (!has(Managers::NUM_SEATS_5, time) && !has(Managers::NUM_SEATS_9, time))
        time = time == Managers::NORMAL_TIMEOUT ? Managers::SMALL_TIMEOUT : Managers::NORMAL_TIMEOUT;
    view_->playersToggle->setButtonsEnabled(has(Managers::NUM_SEATS_5, time), has(Managers::NUM_SEATS_9, time));
    // seats() is read after the players toggle has been updated, so the speeds are checked against
    // the seats it shows by then.
    view_->speedToggle->setButtonsEnabled(has(seats(), Managers::NORMAL_TIMEOUT),
                                          has(seats(), Managers::SMALL_TIMEOUT));
}

void HoldemTablesMediator::refreshGraph() {
    view_->grid->setValue(view_->slider->progress());
    view_->progressBar->setValue(view_->slider->progress());
}

// To the table.

PresetsVO HoldemTablesMediator::presets() const {
    // Starts from a copy of the player's settings, so the fields not chosen here carry over and
    // the model stays as it is.
    PresetsVO presets = pokerModel_->tableSettings;
    presets.numberOfSeats = seats();
    presets.fastSpeed = timeout() == Managers::SMALL_TIMEOUT;
    presets.bigBlind = bigBlind();
    return presets;
}

void HoldemTablesMediator::onAction() { shortfall() <= 0 ? play() : buyChips(); }

void HoldemTablesMediator::play() {
    const PresetsVO chosen = presets();
    track("play_btn_click", tableParams(chosen));
    selectManagerAction_(std::make_shared<const PresetsVO>(chosen));
    hideNotify();
}

// The popup stays open. Once the chips are there, the purchase's own popup leads to the table.
void HoldemTablesMediator::buyChips() {
    // The offer is sought for the missing chips only. Without one, the general purchase popup
    // opens and no table is remembered.
    const auto offer = dataModel_->getMinHoldemTablesPopupPriceVO(shortfall());
    const std::string reason = offer ? "btn_click_auto_price_HoldemTables" : "btn_click_menu_HoldemTables";
    Value params = stakeParams(presets()).set("reason", reason);
    if (offer) params.set("price", offer->price);
    track("table_buy_chips_btn_click", params);
    if (!offer) {
        inject<PopupManager>()->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
        return;
    }
    // Stored before buying starts, so that onPayment can clear them on failure. The presets are a
    // snapshot, which later moves of the slider don't alter.
    tempModel_->buyCompleteSelectManagerAction = selectManagerAction_;
    tempModel_->buyCompleteSelectManagerActionPresetsVO = std::make_shared<const PresetsVO>(presets());
    storeSystem_->buy(offer, reason, {});
}

}  // namespace poker
