#include "poker/app/TableEntry.h"

#include "poker/app/PokerApp.h"
#include "poker/core/Constants.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupParams.h"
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
    bus.addEventListener(GlobalEvents::SIT_AS_WATCHER, on(this, &TableEntry::onWatch));
    bus.addEventListener(GlobalEvents::SIT_AS_WATCHER_WITH_AUTO_RESERVE, on(this, &TableEntry::onSit));
    bus.addEventListener(GlobalEvents::SIT_BY_PLAY_NOW, on(this, &TableEntry::onPlayNow));
    session_->addEventListener(PokerEvent::ACCEPT_INVITATION, on(this, &TableEntry::onInvitationAccepted));
    session_->addEventListener(PokerEvent::GO_TO_BRACELET_TOURNAMENT, on(this, &TableEntry::onBraceletTournament));
    session_->addEventListener(PokerEvent::CHANGE_TABLE, on(this, &TableEntry::onTable));
    session_->addEventListener(PokerEvent::NO_TABLE, on(this, &TableEntry::onNoTable));
    dataModel_->addEventListener(DataModelEventType::UPDATE_USER_STATUS, on(this, &TableEntry::onStatus));
}

void TableEntry::setPopupParams() {
    const Handler buy = on(this, &TableEntry::showBuyChipsPopup), tournament = on(this, &TableEntry::onTournament);
    for (const std::string_view popup : {"buyin-popup", "new-buyin-popup", "rebuy-popup", "new-rebuy-popup"})
        popups_->setDefaultParams(popup, BuyinPopupParamsVO{buy});
    popups_->setDefaultParams("holdem-tables-popup", HoldemTablesPopupParamsVO{on(this, &TableEntry::onHoldemTable)});
    popups_->setDefaultParams("tournament-settings-popup", TournamentSettingsPopupParamsVO{tournament, buy});
    popups_->setDefaultParams("bracelet-tournaments-cabinet-popup",
                              BraceletTournamentSettingsPopupParamsVO{tournament, ""});
    for (const std::string_view popup : {"dash_welcome_popup", "dash_settings_popup"})
        popups_->setDefaultParams(popup,
                                  DashSettingsPopupParamsVO{on(this, &TableEntry::onDashPoker),
                                                            on(this, &TableEntry::showBuyChipsOrSuperSalePopup)});
    popups_->setDefaultParams("friends-popup", FriendsPopupParamsVO{on(this, &TableEntry::watchTable)});
    popups_->setDefaultParams("leaderboard-popup", LeaderboardPopupParamsVO{});
}

void TableEntry::onLogin() {
    managers_->initialize(dataModel_->managerVOs, inject<IDataModelReader>());
    const auto flags = inject<FlashParamsService>();
    const auto isOn = [&](std::string_view key) {
        const Value& flag = flags->flag(key);
        return flag.isMissing() || base::integer(flag) != 0;
    };
    session_->tableSettings = {Managers::NUM_SEATS_9,
                               false,
                               isOn(ShowWindowsInStartService::AUTO_BUY_IN),
                               isOn(ShowWindowsInStartService::AUTO_FILL_IN),
                               managers_->bigBlinds().empty() ? 0 : managers_->bigBlinds().front(),
                               BLINDS_OF_BUYIN};
    session_->onLogin();
}

// To the table.

bool TableEntry::isAtTable() const { return app_->isShown(ScreenID::GAME); }

void TableEntry::enter(const Handler& step) {
    step_ = step;
    tryToEnter();
}

void TableEntry::tryToEnter() {
    retry_.cancel();
    if (session_->gameLinkService()->isAuthorized()) {
        popups_->removePopup("waiting-popup");  // from here on the screen has its own
        return app_->showGame();
    }
    popups_->openPopupIfNot("waiting-popup");
    retry_.after(RETRY, on(this, &TableEntry::tryToEnter));
}

void TableEntry::enterBy(const Presets& presets, Road road, bool autoReserve) {
    if (!presets) return showBuyChipsPopup(std::string(TrackerEventsReason::BUY_MENU_AUTO));
    session_->tableSettings = *presets;
    tempModel_->autoReserve = autoReserve;
    enter(on(&*session_, road));
}

void TableEntry::changeBy(const Presets& presets, Road road) {
    if (!presets) return showBuyChipsPopup(std::string(TrackerEventsReason::BUY_MENU_AUTO));
    session_->tableSettings = *presets;
    ((*session_).*road)();
}

void TableEntry::playNowFromLobby() {
    offersNextHand_ = true;
    findStartTableAndPlay();
}

void TableEntry::findStartTableAndPlay() {
    const auto presets = session_->findStartTable();
    enterBy(presets ? std::make_shared<PresetsVO>(*presets) : nullptr, &PokerModel::sitin);
}

void TableEntry::enterToAnyTableAction() {
    if (!app_->isShown(ScreenID::LOBBY)) return;
    const auto& blinds = managers_->bigBlinds();
    if (!blinds.empty() && BLINDS_OF_BUYIN * blinds.front() <= dataModel_->chips) return findStartTableAndPlay();
    if (const Text cheapest = managers_->getManagerWithMinBigBlindId(Managers::NUM_SEATS_5, Managers::SMALL_TIMEOUT))
        enterTableAsWatcherByManagerAction(*cheapest);
    else showBuyChipsPopup(std::string(TrackerEventsReason::BUY_MENU_AUTO));
}

void TableEntry::enterTableAsWatcherByManagerAction(const std::string& managerId) {
    if (isAtTable()) session_->enterTableAsWatcherByManager(managerId);
    else enter(on(&*session_, &PokerModel::enterTableAsWatcherByManager).with(managerId));
}

void TableEntry::restore(const std::string& manager, const std::string& croupier) {
    if (app_->isShown(ScreenID::LOBBY)) enter(on(&*session_, &PokerModel::restoreTable).with(manager, croupier));
}

void TableEntry::onWatch(Presets presets) {
    if (isAtTable()) changeBy(presets, &PokerModel::changeTableAndEnterTableAsWatcher);
    else enterBy(presets, &PokerModel::enterTableAsWatcher);
}

void TableEntry::onSit(Presets presets) {
    if (isAtTable()) changeBy(presets, &PokerModel::changeTableAndSitin);
    else enterBy(presets, &PokerModel::sitin);
}

void TableEntry::onPlayNow() {
    if (!isAtTable()) return enterToAnyTableAction();
    const auto presets = session_->findStartTable();
    changeBy(presets ? std::make_shared<PresetsVO>(*presets) : nullptr, &PokerModel::changeTableAndSitin);
}

void TableEntry::onTournament() {
    if (isAtTable()) session_->changeTableAndEnterTournament();
    else enter(on(&*session_, &PokerModel::enterTournament));
}

void TableEntry::onDashPoker() {
    if (isAtTable()) session_->enterDashPoker();
    else enter(on(&*session_, &PokerModel::enterDashPoker));
}

void TableEntry::watchTable(std::string manager, std::string croupier) {
    if (isAtTable()) session_->changeTableAndWatch(manager, croupier);
    else enter(on(&*session_, &PokerModel::watchTable).with(manager, croupier));
}

void TableEntry::onInvitationAccepted(bool isHandled) {
    Tracker::setCashGameType(Tracker::GAME_TYPE_JOIN_TO_FRIENDS);
    if (isHandled) return;
    const auto& invitation = session_->acceptedInvitation->VO();
    watchTable(invitation->manager.value_or(""), invitation->croupier.value_or(""));
}

void TableEntry::onBraceletTournament(Ref<const BraceletManagerVO> kind) {
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
    session_->currentBraceletManagerVO = kind;
    onTournament();
}

// At the table.

void TableEntry::onTable(Ref<TableEntity> table) {
    const auto screen = std::dynamic_pointer_cast<GameScreen>(app_->navigator()->activeScreen());
    if (!screen) return;
    screen->setTableModel(table);
    popups_->removeAll();
    if (!offersNextHand_ || !inject<ShowWindowsInStartService>()->isNeedShowWaitHandPopup()) return;
    offersNextHand_ = false;
    popups_->openPopup("wait-next-hand-popup", WaitNextHandPopupParamsVO{table});
}

void TableEntry::onNoTable() {
    PlayerView::clearIconCache();
    app_->goToLobby();
}

void TableEntry::onStatus() {
    if (dataModel_->initState == DataModelState::GL_INITIALIZED) managers_->updatePropertiesByChangeUserStatus();
}

// Too few chips.

void TableEntry::showBuyChipsPopup(std::string reason) {
    popups_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
}

void TableEntry::showBuyChipsOrSuperSalePopup() {
    const auto sale = dataModel_->superSalePromoVO();
    if (!sale) return showBuyChipsPopup(std::string(TrackerEventsReason::BTN_CLICK_MENU_DASH));
    popups_->openPopup("super-sale-popup", PromoPopupParamsVO{std::string(TrackerEventsReason::PROMO_NO_MONEY), true});
    PromoUtil::sendPromoPopupOpenEvent(*sale, std::string(TrackerEventsReason::PROMO_ENTER_TO_DASH_POKER_NO_MONEY));
}

}  // namespace poker
