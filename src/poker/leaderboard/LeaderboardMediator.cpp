/*
 * Connects the leaderboard popup to the server, the data model and the clock of the day. Opening
 * it sends a rating request, and the list is drawn when the data model announces
 * LEADERBOARD_UPDATED, not from the request itself. The same request goes out again when
 * LeaderboardSystem reports that the day has expired. Events from rows and from the bracelet page
 * are heard on the view and lead to other popups.
 */
#include "poker/leaderboard/LeaderboardMediator.h"

#include "poker/leaderboard/BaseLeaderboardListItem.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/TableEntity.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLACE = LeaderboardPage::PLACE, CABINET = "bracelet-tournaments-cabinet-popup";
constexpr std::string_view TAB_NAMES[] = {"biggest_pot", "hands_won", "bracelets_won"};

// The table is asked for only while the game screen is active; no table counts as no tournament.
bool isInTournament() {
    const auto screen = inject<IGameScreen>();
    const auto table = screen->isActive() ? screen->table() : nullptr;
    return table && table->isTournament();
}

}  // namespace

void LeaderboardMediator::free() {
    serverConnector_->clearResponse(request_);
    PopupOf::free();
}

void LeaderboardMediator::initialize() {
    PopupOf::initialize();
    view_->tabs->addEventListener(kit::CHANGE, on(this, &LeaderboardMediator::onTab));
    // The listener is added first, so a change that the tabs tell while they open would reach
    // onTab() too.
    view_->openTab(startOpenTab_);
    view_->bracelets->setOpenTournamentsButtonEnabled(!isInTournament());
    view_->addEventListener(BraceletLeaderboardTabView::OPEN_TOURNAMENTS_EVENT,
                            on(this, &LeaderboardMediator::onOpenTournaments));
    view_->addEventListener(BaseLeaderboardListItem::SHOW_FRIEND_INFO_EVENT, on(this, &LeaderboardMediator::onPlayer));
    dataModel_->addEventListener(DataModelEventType::LEADERBOARD_UPDATED,
                                 on(this, &LeaderboardMediator::showLeaderboard));
    leaderboardSystem_->addEventListener(LeaderboardSystemEventType::TIMER, on(this, &LeaderboardMediator::onTimer));
    leaderboardSystem_->addEventListener(LeaderboardSystemEventType::EXPIRED, on(this, &LeaderboardMediator::request));
    request();
    Tracker::track("leaderboard_open", PLACE);
}

void LeaderboardMediator::request() {
    view_->setWaitingAnimation(true);
    // Only one id is kept, so the earlier request is cleared before its id is overwritten.
    serverConnector_->clearResponse(request_);
    request_ = serverConnector_->getRating();
}

void LeaderboardMediator::showLeaderboard() {
    // Data can arrive before the view has built its controls. The method then queues itself and
    // reads the data model afresh when it runs.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &LeaderboardMediator::showLeaderboard));
    view_->showLeaderboard(*dataModel_->leaderboardVO());
    view_->stopWaiting(300);
}

void LeaderboardMediator::onTimer(double secondsLeft) {
    view_->biggestPot->setRemainingTime(secondsLeft);
    view_->handsWon->setRemainingTime(secondsLeft);
}

void LeaderboardMediator::onTab(const std::string& label) {
    Tracker::track("on_tab_change", PLACE, Value::map({{"tab", label}}));
}

void LeaderboardMediator::onPlayer(const Ref<BaseLeaderboardListItem>& row) {
    // A row without an id in its payload opens nothing and is not tracked.
    const Text id = base::text(row->rating()->payload, "id");
    if (!id) return;
    popupManager_->openPopup("user-profile-popup", make<UsersProfileStartInfoVO>(*id, std::string(PLACE)));
    // TAB_NAMES must keep the order of the captions in LeaderboardView::openTab(): index 1 gives
    // "hands_won".
    const auto tab = static_cast<std::size_t>(view_->tabs->selectedTabIndex());
    Tracker::track("show_friend_info", PLACE,
                   Value::map({{"opening_tab", TAB_NAMES[tab]}, {"profile_opening_place", PLACE}}));
}

void LeaderboardMediator::onOpenTournaments() {
    closeHandler();
    popupManager_->openPopupIfNot(CABINET, BraceletTournamentSettingsPopupParamsVO{{}, "ratings_menu"});
}

}  // namespace poker
