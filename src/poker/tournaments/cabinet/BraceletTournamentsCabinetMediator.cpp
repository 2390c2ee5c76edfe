/*
 * Joins the player's data and the catalogue of rounds into the levels that the cabinet view shows,
 * and acts on what the player taps there. initialize asks the server for the user, and the answer
 * leads to showLevels, which hands the list to the view and then ends the waiting. A change of
 * chips builds the list again, and a successful purchase asks for the user again. The handlers of
 * the view's events read the level on show back from the view, so they need a list to have been
 * set.
 */
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetMediator.h"

#include "poker/core/Constants.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/table/kinds/Catalogues.h"

namespace poker {

namespace {

constexpr std::string_view CABINET = "bracelet_tournaments_cabinet_popup",
                           INFO_POPUP = "bracelet-tournaments-info-popup";

void track(std::string_view event, const Ref<const BraceletManagerVO>& round = nullptr,
           const TournamentUtil::Fields& more = {}) {
    TournamentUtil::track(event, CABINET, round, more);
}

}  // namespace

void BraceletTournamentsCabinetMediator::initialize() {
    PopupOf::initialize();
    using Self = BraceletTournamentsCabinetMediator;
    using View = BraceletTournamentsCabinetView;
    const std::pair<std::string_view, Handler> listeners[] = {
        {View::START_ROUND_0_EVENT, on(this, &Self::startRound0)},
        {View::START_ROUND_1_EVENT, on(this, &Self::startRound1)},
        {View::START_ROUND_2_EVENT, on(this, &Self::startRound2)},
        {View::BUY_CHIPS_EVENT, on(this, &Self::buyChips)},
        {View::BUY_TICKET_EVENT, on(this, &Self::buyTicket)},
        {View::SHOW_INFO_EVENT, on(this, &Self::showInfo)},
        {View::SHOW_RATING_EVENT, on(this, &Self::showRating)},
        {BarsPanel::BARS_PANEL_EVENT_SOUND, on(this, &Self::playSound)}};
    for (const auto& [event, handler] : listeners) view_->addEventListener(event, handler);
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &Self::onChips));
    // Frees the content that buyTicket has disabled. The success event below also asks for the
    // user again, because a new ticket shows up in the levels only through fresh data.
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &Self::enableContent));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED, on(this, &Self::onBought));
    requestUser();
    view_->setWaitingAnimation(true);
    welcome();
    Tracker::track("bracelet_tournament_settings_popup_open", CABINET,
                   Value::map({{"place_of_opening", placeOfOpening_}}));
}

void BraceletTournamentsCabinetMediator::welcome() {
    const auto windows = inject<ShowWindowsInStartService>();
    // The service remembers the welcome: it is told once the info popup has been opened here, and
    // is asked first so that a welcome already shown is not repeated.
    if (windows->isBraceletTournamentWelcomePopupShow()) return;
    popupManager_->openPopup(INFO_POPUP);
    windows->onBraceletTournamentWelcomePopupShow();
    track("bracelet_tournament_info_popup_open");
}

// The levels.

void BraceletTournamentsCabinetMediator::requestUser() {
    // The earlier request is cleared before its id is overwritten, so that a late answer to it
    // does not come on top of the new one.
    serverConnector_->clearResponse(request_);
    request_ = serverConnector_->getUser({.callback = on(this, &BraceletTournamentsCabinetMediator::showLevels)});
}

void BraceletTournamentsCabinetMediator::onChips() {
    // Chips may change before the user has come. Nothing is built then, as showLevels will read
    // the current chips anyway.
    if (hasUser_) showLevels();
}

void BraceletTournamentsCabinetMediator::showLevels() {
    // The answer may come before the view is built. The call then puts itself off, and hasUser_
    // stays false so that onChips keeps away from the view as well.
    if (!view_->initialized())
        return view_->addToCallAfterInitialise(on(this, &BraceletTournamentsCabinetMediator::showLevels));
    hasUser_ = true;
    const auto all = levels();
    // An empty list is not passed on, since the view goes straight to the level at its starting
    // index.
    if (all.empty()) return;
    view_->setBraceletTournamentsCabinetViewData({all, dataModel_->goldBars, dataModel_->chips});
    shown_.after(0, on(this, &BraceletTournamentsCabinetMediator::onShown));
}

void BraceletTournamentsCabinetMediator::onShown() {
    view_->setWaitingAnimation(false);
    enableContent();
}

std::vector<BuyInTournamentInfo> BraceletTournamentsCabinetMediator::levels() const {
    const auto& catalogue = pokerModel_->tableOfBraceletManagers();
    const auto tickets = dataModel_->braceletsTickets();
    // False for a player without a tickets record and for a level that lacks the round, so callers
    // may pass a null round.
    const auto hasTicket = [&](const Ref<const BraceletManagerVO>& round) {
        return tickets && round && tickets->getEnabled(round->id.value_or(""));
    };
    std::vector<BuyInTournamentInfo> levels;
    // Round 1 decides which levels there are and in what order. Rounds 0 and 2 are looked up by
    // its tournamentLevel.
    for (const auto& round1 : catalogue->managersOfRound(1)) {
        BuyInTournamentInfo level;
        level.round0 = catalogue->getManagerVO(0, round1->tournamentLevel);
        level.round1 = round1;
        level.round2 = catalogue->getManagerVO(2, round1->tournamentLevel);
        // The view dereferences round 2 for the prizes, so a level without it is left out. Round 0
        // may be missing and stays null.
        if (!level.round2) continue;
        level.ticket = dataModel_->getPriceVO(level.round2->ticketProductId);
        level.canStartRound2 = hasTicket(level.round2);
        // A ticket for round 2 outranks the free round, so the two flags are never both true. With
        // both tickets in hand, canStartRound2 is true and canStartRound0 false.
        level.canStartRound0 = !level.canStartRound2 && hasTicket(level.round0);
        if (level.round0) level.statusId = statusOf(*level.round0);
        levels.push_back(level);
    }
    return levels;
}

std::string BraceletTournamentsCabinetMediator::statusOf(const BraceletManagerVO& round0) const {
    const Records<StatusVO>& all = dataModel_->statusesVOs();
    // A status belongs to the round whose id it carries as its ticket. If none does, the status id
    // is empty.
    const auto status = std::ranges::find_if(all, [&](const auto& one) { return one->ticket == round0.id; });
    return status == all.end() ? "" : (*status)->id.value_or("");
}

// What the player does.

void BraceletTournamentsCabinetMediator::startRound0() {
    // Shares its event name with startRound1, so the reason alone tells a free entry from one paid
    // in chips.
    start(view_->currentBuyInTournamentInfo().round0, "bracelet_tournament_play_now_r1_btn_click",
          "free_status_ticket");
}

void BraceletTournamentsCabinetMediator::startRound1() {
    start(view_->currentBuyInTournamentInfo().round1, "bracelet_tournament_play_now_r1_btn_click", "chips_on_balance");
}

void BraceletTournamentsCabinetMediator::startRound2() {
    start(view_->currentBuyInTournamentInfo().round2, "bracelet_tournament_play_now_r2_btn_click", "");
}

void BraceletTournamentsCabinetMediator::start(const Ref<const BraceletManagerVO>& round, std::string_view event,
                                               std::string_view reason) {
    if (isLeaving()) return;
    // Round 2 comes without a reason, and the field is then left out instead of being sent empty.
    if (reason.empty()) track(event, round);
    else track(event, round, {{"reason", reason}});
    // The round goes into the model before the callback that enters the tournament, so that it is
    // in place when the callback runs.
    pokerModel_->currentBraceletManagerVO = round;
    // The callback comes from the default params kept under this popup's type, not from those
    // given to the constructor.
    const Any defaults = popupManager_->defaultParams(popupType());
    defaults.as<BraceletTournamentSettingsPopupParamsVO>().enterTournamentCallback();
    hideNotify();
}

void BraceletTournamentsCabinetMediator::buyChips() {
    const std::string reason(TrackerEventsReason::BTN_CLICK_MENU_BRACELET_TOURNAMENT);
    track("bracelet_tournament_buy_chips_btn_click", view_->currentBuyInTournamentInfo().round1, {{"reason", reason}});
    popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
}

void BraceletTournamentsCabinetMediator::buyTicket() {
    const BuyInTournamentInfo& level = view_->currentBuyInTournamentInfo();
    // No price was found for this level's ticket product, so there is nothing to buy and nothing
    // is tracked.
    if (!level.ticket) return;
    const std::string reason(TrackerEventsReason::BUY_BRACELET_TOURNAMENT_TICKET_BTN_CLICK);
    track("bracelet_tournament_buy_ticket_btn_click", level.round2,
          {{"reason", reason}, {"price", level.ticket->price}});
    view_->setContentEnabled(false);  // first: the store may refuse at once
    storeSystem_->buy(level.ticket, reason);
}

void BraceletTournamentsCabinetMediator::enableContent() { view_->setContentEnabled(true); }

void BraceletTournamentsCabinetMediator::onBought() {
    requestUser();
    enableContent();
}

void BraceletTournamentsCabinetMediator::showInfo() {
    popupManager_->openPopup(INFO_POPUP);
    track("bracelet_tournament_info_popup_open_btn_click");
}

void BraceletTournamentsCabinetMediator::showRating() {
    popupManager_->openPopup("leaderboard-popup",
                             LeaderboardPopupParamsVO{LeaderboardPopupParamsVO::BRACELET_TOURNAMENT_FRAME_INDEX});
    track("bracelet_tournament_rating_btn_click");
}

}  // namespace poker
