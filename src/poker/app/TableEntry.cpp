/*
 * Brings the player to a table, from the lobby or from another table, and offers chips when he has
 * too few. Wishes arrive through global events, model events and the handlers placed in the
 * popups' default parameters. Many of them meet in go(), which picks the PokerModel method that
 * fits the present screen. At a table that method runs at once; from the lobby it is kept as a
 * step until the game link is authorized and the game screen can be shown. onTable() then gives
 * the table to that screen.
 */
#include "poker/app/TableEntry.h"

#include "poker/app/PokerApp.h"
#include "poker/core/Constants.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupTypes.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/GameScreen.h"
#include "poker/tableview/player/PlayerView.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double RETRY = 300;           // ms between two looks at the link
constexpr double BLINDS_OF_BUYIN = 10;  // the least with which anybody sits down

}  // namespace

void TableEntry::start() {
    const EventDispatcher& bus = Context::eventDispatcher();
    // The bound false becomes autoReserve, behind the presets that the event brings. The tables
    // popup binds true to the same method.
    bus.addEventListener(GlobalEvents::SIT_AS_WATCHER, on(this, &TableEntry::onWatch).with(false));
    bus.addEventListener(GlobalEvents::SIT_AS_WATCHER_WITH_AUTO_RESERVE, on(this, &TableEntry::onSit));
    bus.addEventListener(GlobalEvents::SIT_BY_PLAY_NOW, on(this, &TableEntry::onPlayNow));
    pokerModel_->addEventListener(PokerEvent::ACCEPT_INVITATION, on(this, &TableEntry::onInvitationAccepted));
    pokerModel_->addEventListener(PokerEvent::GO_TO_BRACELET_TOURNAMENT, on(this, &TableEntry::onBraceletTournament));
    pokerModel_->addEventListener(PokerEvent::CHANGE_TABLE, on(this, &TableEntry::onTable));
    pokerModel_->addEventListener(PokerEvent::NO_TABLE, on(this, &TableEntry::onNoTable));
    dataModel_->addEventListener(DataModelEventType::UPDATE_USER_STATUS, on(this, &TableEntry::onStatus));
}

// The handlers are stored as defaults, so whoever opens one of these popups need not know the way
// to the table.
void TableEntry::setPopupParams() {
    const Handler buy = on(this, &TableEntry::showBuyChipsPopup), tournament = on(this, &TableEntry::onTournament);
    for (const std::string_view popup : {"buyin-popup", "new-buyin-popup", "rebuy-popup", "new-rebuy-popup"})
        popupManager_->setDefaultParams(popup, BuyinPopupParamsVO{buy});
    popupManager_->setDefaultParams("holdem-tables-popup",
                                    HoldemTablesPopupParamsVO{on(this, &TableEntry::onWatch).with(true)});
    popupManager_->setDefaultParams("tournament-settings-popup", TournamentSettingsPopupParamsVO{tournament, buy});
    popupManager_->setDefaultParams("bracelet-tournaments-cabinet-popup",
                                    BraceletTournamentSettingsPopupParamsVO{tournament, ""});
    for (const std::string_view popup : {"dash_welcome_popup", "dash_settings_popup"})
        popupManager_->setDefaultParams(popup,
                                        DashSettingsPopupParamsVO{on(this, &TableEntry::onDashPoker),
                                                                  on(this, &TableEntry::showBuyChipsOrSuperSalePopup)});
    popupManager_->setDefaultParams("friends-popup", FriendsPopupParamsVO{on(this, &TableEntry::watchTable)});
    popupManager_->setDefaultParams("leaderboard-popup", LeaderboardPopupParamsVO{});
}

void TableEntry::onLogin() {
    // Has to come first, because the table settings below read the blinds from the managers.
    managers_->initialize(dataModel_->managerVOs, inject<IDataModelReader>());
    const auto flags = inject<FlashParamsService>();
    const auto isOn = [&](std::string_view key) {
        const Value& flag = flags->flag(key);
        // A flag that was never stored counts as switched on; a stored 0 switches it off.
        return flag.isMissing() || base::integer(flag) != 0;
    };
    pokerModel_->tableSettings = {Managers::NUM_SEATS_9,
                                  false,
                                  isOn(ShowWindowsInStartService::AUTO_BUY_IN),
                                  isOn(ShowWindowsInStartService::AUTO_FILL_IN),
                                  managers_->bigBlinds().empty() ? 0 : managers_->bigBlinds().front(),
                                  BLINDS_OF_BUYIN};
    pokerModel_->onLogin();
}

// To the table.

bool TableEntry::isAtTable() const { return app_->isShown(ScreenID::GAME); }

// The step replaces one that may still be waiting, so the latest wish counts.
void TableEntry::enter(const Handler& step) {
    step_ = step;
    tryToEnter();
}

void TableEntry::tryToEnter() {
    // A new wish can arrive while a retry is pending; cancelling first keeps a single chain of
    // retries.
    retry_.cancel();
    if (pokerModel_->gameLinkService()->isAuthorized()) {
        popupManager_->removePopup("waiting-popup");  // from here on the screen has its own
        return app_->showGame();
    }
    // Runs again at each retry, every 300 ms, so the popup must not be opened a second time.
    popupManager_->openPopupIfNot("waiting-popup");
    retry_.after(RETRY, on(this, &TableEntry::tryToEnter));
}

template <class... Params, class... Args>
void TableEntry::go(Road<Params...> fromLobby, Road<Params...> fromTable, const Args&... args) {
    // Both roads take the same arguments, which are bound here because from the lobby the call
    // happens later, after this method has returned.
    const Handler way = on(&*pokerModel_, isAtTable() ? fromTable : fromLobby).with(args...);
    isAtTable() ? way() : enter(way);
}

// Empty presets mean that no table was found for the player: he is offered chips, the settings
// stay as they were, and false tells the caller not to go on.
bool TableEntry::choose(const Presets& presets, bool autoReserve) {
    if (presets) pokerModel_->tableSettings = *presets, tempModel_->autoReserve = autoReserve;
    else showBuyChipsPopup(std::string(TrackerEventsReason::BUY_MENU_AUTO));
    return presets != nullptr;
}

void TableEntry::playNowFromLobby() {
    // Remembered until onTable() has a table for which it can offer the next hand.
    offersNextHand_ = true;
    findStartTableAndPlay();
}

void TableEntry::enterToAnyTableAction() {
    if (!app_->isShown(ScreenID::LOBBY)) return;
    const auto& blinds = managers_->bigBlinds();
    // Ten big blinds are the least to sit down with: if the first blind is 200, the player needs
    // 2000 chips. With fewer he goes as a watcher to the manager with the smallest blind, and if
    // there is none he is offered chips.
    if (!blinds.empty() && BLINDS_OF_BUYIN * blinds.front() <= dataModel_->chips) return findStartTableAndPlay();
    if (const Text cheapest = managers_->getManagerWithMinBigBlindId(Managers::NUM_SEATS_5, Managers::SMALL_TIMEOUT))
        enterTableAsWatcherByManagerAction(*cheapest);
    else showBuyChipsPopup(std::string(TrackerEventsReason::BUY_MENU_AUTO));
}

void TableEntry::enterTableAsWatcherByManagerAction(const std::string& managerId) {
    // One method serves both screens here, so both roads are the same.
    go(&PokerModel::enterTableAsWatcherByManager, &PokerModel::enterTableAsWatcherByManager, managerId);
}

void TableEntry::restore(const std::string& manager, const std::string& croupier) {
    // Restoring starts from the lobby alone, so it goes straight to enter() without a road from a
    // table.
    if (app_->isShown(ScreenID::LOBBY)) enter(on(&*pokerModel_, &PokerModel::restoreTable).with(manager, croupier));
}

void TableEntry::onWatch(Presets presets, bool autoReserve) {
    if (choose(presets, autoReserve))
        go(&PokerModel::enterTableAsWatcher, &PokerModel::changeTableAndEnterTableAsWatcher);
}

void TableEntry::onSit(Presets presets) {
    if (choose(presets)) go(&PokerModel::sitin, &PokerModel::changeTableAndSitin);
}

// At a table the search starts directly; from the lobby the player's chips are weighed first.
void TableEntry::onPlayNow() { isAtTable() ? findStartTableAndPlay() : enterToAnyTableAction(); }
void TableEntry::onTournament() { go(&PokerModel::enterTournament, &PokerModel::changeTableAndEnterTournament); }
void TableEntry::onDashPoker() { go(&PokerModel::enterDashPoker, &PokerModel::enterDashPoker); }

void TableEntry::watchTable(std::string manager, std::string croupier) {
    go(&PokerModel::watchTable, &PokerModel::changeTableAndWatch, manager, croupier);
}

void TableEntry::onInvitationAccepted(bool isHandled) {
    // Set before the check, so the game type is recorded even when the invitation has been handled
    // elsewhere.
    Tracker::setCashGameType(Tracker::GAME_TYPE_JOIN_TO_FRIENDS);
    if (isHandled) return;
    const auto& invitation = pokerModel_->acceptedInvitation->VO();
    watchTable(invitation->manager.value_or(""), invitation->croupier.value_or(""));
}

void TableEntry::onBraceletTournament(Ref<const BraceletManagerVO> kind) {
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
    // The tournament roads take no arguments, so the chosen kind is handed over in the model and
    // must be there before onTournament().
    pokerModel_->currentBraceletManagerVO = kind;
    onTournament();
}

// At the table.

void TableEntry::onTable(Ref<TableEntity> table) {
    const auto screen = std::dynamic_pointer_cast<GameScreen>(app_->navigator()->activeScreen());
    // Without an active game screen nothing changes, and the offer of the next hand stays pending.
    if (!screen) return;
    screen->setTableModel(table);
    // Has to precede the next-hand popup, which it would otherwise remove.
    popupManager_->removeAll();
    if (!offersNextHand_ || !inject<ShowWindowsInStartService>()->isNeedShowWaitHandPopup()) return;
    // Cleared just when the popup is really shown; if the service declines, the offer waits for
    // another table.
    offersNextHand_ = false;
    popupManager_->openPopup("wait-next-hand-popup", WaitNextHandPopupParamsVO{table});
}

void TableEntry::onNoTable() {
    PlayerView::clearIconCache();
    app_->goToLobby();
}

void TableEntry::onStatus() {
    // Changes of status before GL_INITIALIZED are passed over.
    if (dataModel_->initState == DataModelState::GL_INITIALIZED) managers_->updatePropertiesByChangeUserStatus();
}

// Too few chips.

void TableEntry::showBuyChipsPopup(std::string reason) {
    popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
}

void TableEntry::showBuyChipsOrSuperSalePopup() {
    // offerChips() hands the popup's name and parameters to the callback, and the two reasons tell
    // the tracker what led to the offer.
    offerChips([this](auto popup, const Any& params) { popupManager_->openPopup(popup, params); },
               TrackerEventsReason::BTN_CLICK_MENU_DASH, TrackerEventsReason::PROMO_ENTER_TO_DASH_POKER_NO_MONEY);
}

}  // namespace poker
