/*
 * Leads the player through login and the link to the game server, and back in after a failure. The
 * first login only identifies the player; swapAccount() then fetches the data, onLoginData()
 * starts the features and connects the link, and onAuthorized() asks whether a table is still
 * held. Failures go through setState(), whose reactions clear the screen and offer a new attempt.
 * Steps that need several results, in whatever order these come, wait in raise().
 */
#include "poker/app/Connection.h"

#include <fmt/format.h>

#include "platform/base/Changes.h"
#include "platform/device/Application.h"
#include "poker/app/AppLifeCycle.h"
#include "poker/app/LocalPushService.h"
#include "poker/app/PokerApp.h"
#include "poker/app/ServiceEntity.h"
#include "poker/app/StartWindows.h"
#include "poker/app/TableEntry.h"
#include "poker/core/Context.h"
#include "poker/core/files/CoreLoaderFacade.h"
#include "poker/core/sound/Sounds.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/invite/InviteFriendsEventsService.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/KtrAdapter.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

namespace {

constexpr std::string_view LOST = "connection-lost-popup";
constexpr double JUST_ACTIVATED = 1000;  // a link that fails so soon broke while the game slept

constexpr std::pair<std::string_view, Sounds::Id> LOBBY_MUSIC[] = {
    {"cowboyDay", Sounds::ZRPOKER_COUNTRY_MUSIC},
    {"wanted", Sounds::ZRPOKER_MUSIC_WANTED},
    {"treasureIsland", Sounds::ZRPOKER_MUSIC_PIRATS_LOOP},
    {"halloween2016", Sounds::ZRPOKER_HALLOWEEN_MUSIC_LOOP},
    {"soft_holiday", Sounds::ZRPOKER_THANKSGIVING_DAY_MUSIC}};

}  // namespace

void Connection::start() {
    pushes_ = make<ServiceEntity>(*pokerModel_);
    inject<StatusInfoDataService>();  // hears of the first points
    const auto& link = pokerModel_->gameLinkService();
    link->addEventListener(GameLinkService::AUTH_OK, on(this, &Connection::onAuthorized));
    for (const std::string_view event : GameLinkService::FAILURES)
        link->addEventListener(event, on(this, &Connection::onLinkError));
    serverConnector_->dataHandler = on(this, &Connection::onAnswer);
    serverConnector_->errorHandler = on(this, &Connection::onRequestFailed);
    // Set as the default, so that each later request for this popup can name it alone and still
    // offers restore().
    popupManager_->setDefaultParams(LOST, ConnectionLostPopupParamsVO{on(this, &Connection::restore)});
    gameServer_ = make<net::Reachability>(link->host(), link->port());
    gameServer_->addEventListener("unavailable", on(this, &Connection::onUnreachable));
    gameServer_->start();

    inject<IMobileLoginManager>()->addEventListener(MobileLoginEventType::SUCCESS_LOGIN,
                                                    on(this, &Connection::relogin));
    batch_->once(SNBatchController::GOT_USER_INFO, on(this, &Connection::onUserInfo));
    batch_->addEventListener(SNBatchController::GOT_FRIENDS_INFO, on(this, &Connection::onFriendsInfo));
    // Without a social login the batch is not started here. The listeners above stay registered,
    // because swapAccount() can start it later.
    if (!mobileModel_->fbLogin) return;
    inject<FBMobileController>()->openSession();
    batch_->initialize();
}

// Needs an earlier start(), which creates gameServer_.
void Connection::stop() {
    release();
    gameServer_->stop();
    // A pending onServerLoaded() must not run after the stop.
    serverLoaded_.cancel();
    serverConnector_->clearResponses();
    pokerModel_->gameLinkService()->close("Restart");
}

void Connection::setState(State state) {
    // The new state is stored before the reactions run, and setting the same state again does
    // nothing. A second failure while the connection is already lost therefore queues no second
    // popup.
    if (!changes(state_, state)) return;
    // onLinkLost() may set CONNECTION_LOST from within. The parameter here is still GL_ERROR, so
    // the next line does not call leave() a second time.
    if (state == State::GL_ERROR) onLinkLost();
    if (state == State::CONNECTION_LOST) leave(true);
    if (state != State::RESTORE_CONNECTION) return;
    // Exchanges the popup that offered the new attempt for the waiting one before the login starts
    // again.
    popupManager_->removePopup(LOST);
    popupManager_->openPopupIfNot("waiting-popup");
    Tracker::track("crm_reconnection");
    serverConnector_->clearResponses();
    relogin();
}

// In the background nobody is told: the next activation mends it.
void Connection::onLinkLost() {
    // The state stays GL_ERROR on this path, and that is what onActivate() looks for.
    if (!device::Application::current().isActive()) return;
    Tracker::track("gl_error");
    dataModel_->initState = std::string(DataModelState::SOCKET_ERROR);
    setState(State::CONNECTION_LOST);
    // After an activation at 5000, a failure at 5600 is not counted as a connection error, but one
    // at 6200 is. The player is told in both cases.
    if (loop::now() - activatedAt_ > JUST_ACTIVATED) inject<ErrorsLoggerService>()->connectionErrorsLogged();
}

void Connection::onActivate() {
    if (state_ == State::GL_ERROR) {
        // Without the popup, since the restoring starts right away and nobody has to ask for it.
        leave(false);
        restore();
    }
    // Noted at each activation, also when the link is fine, because onLinkLost() measures from
    // here.
    activatedAt_ = loop::now();
}

// What waits for several things at once.

void Connection::raise(std::uint32_t flag) {
    // Collects flags and runs each step as soon as all it needs is there. If GOT_APP_FRIENDS comes
    // first, nothing happens; CRM_LOGIN then completes the mask and sendFriends() runs. One flag
    // can release several steps, which run in the order of the table.
    static constexpr std::pair<std::uint32_t, void (Connection::*)()> STEPS[] = {
        {GOT_APP_FRIENDS | CRM_LOGIN, &Connection::sendFriends},
        {GOT_USER_DATA | CRM_LOGIN, &Connection::sendUserData},
        {DEVICE_INFO_FACTORY_INITIALIZED, &Connection::firstLogin},
        {GOT_KTR_PARTNER_INFO | CRM_LOGIN, &Connection::sendInstallInfo}};
    flags_ |= flag;
    for (const auto& [needed, step] : STEPS)
        if (hasFlag(flags_, needed) && done_.insert(needed).second) (this->*step)();
}

void Connection::firstLogin() {
    login(on(this, &Connection::onAuthLogin));
    windows_->onStartLoading();
}

void Connection::sendInstallInfo() {
    // Cleared only now that the login is there too. If the game restarts earlier, AppLifeCycle
    // still finds the mark and raises the flag anew.
    inject<KtrAdapter>()->isPartnerUntold = false;
    serverConnector_->updateKTRInfo(inject<IDeviceInfoFactory>()->create(), inject<ITrackingInfoFactory>()->create());
}

void Connection::sendFriends() { serverConnector_->setActualFriendsList(friendsModel_->appFriends()); }

void Connection::sendUserData() {
    const std::string& socId = mobileModel_->socId;
    const auto user = inject<UserSNInfoModel>()->getUser(socId);
    // Without data for this id nothing is sent, and the photo stays as it is.
    if (!user) return;
    // Day, month, year without leading zeros: 5, 3 and 1990 give "5.3.1990".
    const std::string birthday = fmt::format("{}.{}.{}", user->birth_d, user->birth_m, user->birth_y);
    serverConnector_->setActualSNData(
        Value::map({{"socId", socId},
                    {"photo", user->photo_small_url},
                    {"first_name", user->first_name},
                    {"last_name", user->last_name},
                    {"location", Value::map({{"city", user->city}, {"country", user->country}})},
                    {"locale", device::Application::current().language()},
                    {"birthday", birthday},
                    {"email", user->email},
                    {"gender", user->sex}}));
    // Fills a gap only; a photo that the player already has is kept.
    if (dataModel_->photo().value_or("").empty()) dataModel_->photo = user->photo_small_url;
}

void Connection::onUserInfo(Ref<const UserSNInfoVO> user) {
    Tracker::track("fb_login", {},
                   Value::map({{"soc_id", user->uid},
                               {"first_name", user->first_name},
                               {"last_name", user->last_name},
                               {"sex", user->sex},
                               {"birth_date", user->birthday},
                               {"country", user->country}}));
    raise(GOT_USER_DATA);
}

void Connection::onFriendsInfo() {
    // Has to precede the flag, because raising it can send the friends at once.
    if (flashVars_->getBoolean("FAKE_FRIENDS_AVIABLE")) inject<InviteSNFriendToGameService>()->updateFakeUserParams();
    raise(GOT_APP_FRIENDS);
}

// The way in.

void Connection::login(const Handler& done) {
    // Empties the model first, so that nothing of the previous player remains while the answer is
    // awaited.
    dataModel_->reset();
    serverConnector_->authLogin({.callback = done, .errorCallback = on(this, &Connection::onLoginFailed)});
    dataModel_->initState = std::string(DataModelState::WAITING_AUTH_LOGIN);
}

void Connection::onAuthLogin() {
    keepLoginCount();
    // A refusal names nobody: the next attempt must find the same player.
    if (const Text id = dataModel_->userId(); id && !id->empty()) mobileModel_->userId = *id;
    dataModel_->initState = std::string(DataModelState::AUTH_LOGIN_COMPLETE);
}

void Connection::keepLoginCount() {
    // An answer without a count leaves the stored one untouched.
    if (dataModel_->loginCount() > 0) storage_->putData("openCont", dataModel_->loginCount());
}

// After the first login, fetching the player's data waits for onLoaderComplete(); here it follows
// at once, and the player is taken to the lobby.
void Connection::onAuthRelogin() {
    onAuthLogin();
    swapAccount();
    app_->goToLobby();
}

void Connection::onLoaderComplete() { swapAccount(); }

void Connection::swapAccount() {
    // Must come before the waiting popup is opened below, since it removes all popups.
    leave(false);
    friendsModel_->reInit();
    if (mobileModel_->fbLogin) {
        batch_->initialize();
        serverConnector_->freeChips_completeItem("fbConnect");
    }
    popupManager_->openPopupIfNot("waiting-popup");
    serverConnector_->clearResponses();
    windows_->onStartLoading();
    if (app_->isShown(ScreenID::LOBBY)) windows_->onLobbyIsJustLoaded();
    serverConnector_->userGetLoginData(
        {.callback = on(this, &Connection::onLoginData), .errorCallback = on(this, &Connection::onLoginFailed)});
    dataModel_->initState = std::string(DataModelState::WAITING_AUTH_LOGIN);
    // Lets onLoginData() run afterLogin() again for this account.
    isAfterLoginDone_ = false;
    // setState() has no reaction to this state. It serves as the sign for onLoginData() that the
    // link has to be connected.
    setState(State::SWAP_ACCOUNT);
}

void Connection::onLoginData() {
    keepLoginCount();
    ping_->ping2(dataModel_->lastResponseSuccess);
    // The request itself worked but the server refused the login. Nothing below may run then: no
    // flag is raised, no feature starts and the link stays unconnected.
    if (!dataModel_->lastResponseSuccess) {
        Tracker::track("crm_bad_login");
        dataModel_->initState = std::string(DataModelState::CRM_ERROR);
        popupManager_->removePopup("waiting-popup");
        app_->setLocked(false);
        popupManager_->addRequest(LOST);  // so that the player can try again
        return;
    }
    Tracker::track("crm_login_ok");
    // Releases the steps that waited for the login. They run inside this call, before the features
    // start.
    raise(CRM_LOGIN);
    Tracker::track("init_user_data", {},
                   Value::map({{"split", dataModel_->split()},
                               {"created", dataModel_->created()},
                               {"viral_created", dataModel_->viralCreated()},
                               {"viral_level", dataModel_->viralLevel()},
                               {"referrer", dataModel_->referrerSource().value_or("")},
                               {"subreferrer", dataModel_->referrer().value_or("")},
                               {"isTest", dataModel_->isTest()},
                               {"isDev", dataModel_->isDev()},
                               {"global_user_id", dataModel_->userId().value_or("")}}));
    dataModel_->initState = std::string(DataModelState::GET_USER_DATA_COMPLETE);
    inject<TableEntry>()->onLogin();
    startFeatures();
    inject<CoreLoaderFacade>()->retryImages();
    // In other states the answer only refreshes data and features, and the link is left alone.
    if (state_ == State::SWAP_ACCOUNT || state_ == State::RESTORE_CONNECTION) {
        // swapAccount() clears this mark, so the update check and the push service start once for
        // each swap.
        if (!isAfterLoginDone_) afterLogin();
        connectGameLink();
        // The waiting popup is spared because the link is only now being connected; onLocks()
        // removes it when no table is held.
        popupManager_->removeAllIfNot("waiting-popup");
        // From here on onUnreachable() treats an unreachable server as a lost connection, even
        // before the link is authorized.
        setState(State::NORMAL);
    }
    inject<AppLifeCycle>()->onLoginData();
    inject<GameFriendsModel>()->getFriendsOnline();
    app_->setLocked(inject<StartWindows>()->isTutorialDue());
    playLobbyMusic();
    const auto reminders = inject<LocalPushService>();
    reminders->updateInstallPushes();
    reminders->updateVipPush();
    reminders->updateDailyBonusPush();
}

void Connection::startFeatures() {
    // The social id is passed on only with a social login; otherwise the text is empty.
    inject<KtrAdapter>()->setUserAndSocId(dataModel_->userId().value_or(""),
                                          mobileModel_->fbLogin ? mobileModel_->socId() : "");
    mobileModel_->pushNotifications = dataModel_->pushOn;
    inject<GameFriendsModel>()->updateFriendsData();
    inject<BonusSystem>()->initialize();
    inject<StoreSystem>()->initialize();
    inject<IDailyEventsSystem>()->initialize();
    inject<IVipClubSystem>()->initialize();
    inject<ISlotEventsSystem>()->initialize();
    inject<GachaSystem>()->initialize();
    inject<InviteFriendsEventsService>()->updateDay();
    // Comes last, when the systems above have been initialized.
    windows_->onLogin();
}

void Connection::afterLogin() {
    isAfterLoginDone_ = true;
    Tracker::track("app_download_finish", {},
                   Value::map({{"game_open_time", loop::now()}, {"app_version", flashVars_->text("app_version")}}),
                   Tracker::START_DONE);
    inject<AppLifeCycle>()->checkUpdate();
    inject<IPushNotificationService>()->initialize();
}

void Connection::connectGameLink() {
    const auto& link = pokerModel_->gameLinkService();
    const std::string user = dataModel_->userId().value_or("");
    // Set before connecting, so that it cannot overwrite the state that onAuthorized() sets.
    dataModel_->initState = std::string(DataModelState::WAITING_GL_INITIALIZE);
    Tracker::track("gl_connection", {},
                   Value::map({{"host", link->host()}, {"port", link->port()}, {"username", user}}));
    link->connect(user, dataModel_->password().value_or(""));
}

// The link is usable from here. The answer about a held table arrives in onLocks(), which finishes
// the way in.
void Connection::onAuthorized() {
    dataModel_->initState = std::string(DataModelState::GL_INITIALIZED);
    Tracker::track("gl_auth_ok");
    popupManager_->removePopup(LOST);
    pokerModel_->requestManagerAndCroupier(on(this, &Connection::onLocks));
    setState(State::NORMAL);
}

// Who still sits at a table sees no windows of the lobby.
void Connection::onLocks(const Ref<const ZrManagerAndCroupierVO>& lock) {
    // Put off with a delay of 0 instead of being called directly, so that a held table is restored
    // first. leave() and stop() can still cancel it.
    serverLoaded_.after(0, on(this, &Connection::onServerLoaded));
    if (!lock) return popupManager_->removePopup("waiting-popup");
    inject<TableEntry>()->restore(lock->manager, lock->croupier);
    windows_->onShowWindowInStart();
}

void Connection::playLobbyMusic() const {
    // With no look, no music id or an id that is not in the table, the usual looped lobby music
    // plays. "wanted" picks ZRPOKER_MUSIC_WANTED.
    const auto look = dataModel_->customizationVO();
    const std::string id = look ? look->musicId.value_or("") : "";
    const auto found = std::ranges::find(LOBBY_MUSIC, id, &std::pair<std::string_view, Sounds::Id>::first);
    Sounds::setLobbyMusic(found == std::end(LOBBY_MUSIC) ? Sounds::ZRPOKER_MUSIC_LOOPED_FOR_LOBBY : found->second,
                          app_->isShown(ScreenID::LOBBY));
}

// Away and back.

void Connection::leave(bool withPopup) {
    popupManager_->queue().clearRequests();
    popupManager_->removeAll();
    // Whatever was still to follow the last authorization belongs to the table that is being left.
    serverLoaded_.cancel();
    pokerModel_->removeCurrentCroupier();
    pokerModel_->unsetCurrentManager();
    // A player at a table stays on that screen when withPopup is false and goes to the lobby when
    // it is true. From a screen such as the loader both forms lead to the lobby, and in the lobby
    // nothing changes.
    if (!app_->isShown(ScreenID::LOBBY) && (withPopup || !app_->isShown(ScreenID::GAME))) app_->goToLobby();
    if (!withPopup) return;
    inject<TableEntry>()->cancel();  // its waiting popup would cover ours
    app_->setLocked(false);
    // Has to follow the clearing at the top, which would take this request away too.
    popupManager_->addRequest(LOST);
}

void Connection::onAnswer(const Value& answer) {
    // The answer is processed even when it carries an error; the error is reported in addition.
    inject<ServerAnswerProcessor>()->process(answer);
    const Value& error = answer["response"]["error"];
    // Only a map counts as an error here, so an answer without one ends the method.
    if (!error.isMap()) return;
    ErrorsManager::callTest([] { return make<FullErrorReport>(); },
                            [&] {
                                return make<SRMServerErrorsInfo>(base::text(error, "code").value_or(""),
                                                                 base::text(error, "message").value_or(""));
                            });
}

void Connection::onRequestFailed(std::string type, std::string text, std::string path, std::string response) {
    inject<ILoggerService>()->log("^^^^^^^ onCRMConnectionError");
    Tracker::track("crm_error", {}, Value::map({{"error", text}}));
    inject<ErrorsLoggerService>()->phpServerErrorsLogged(type, text, path, response);
    dataModel_->initState = std::string(DataModelState::CONNECTION_ERROR);
    // While the loader is shown, the failure is only logged and noted in initState. The link stays
    // open and no popup appears.
    if (app_->isShown(ScreenID::LOADER)) return;
    // Without the server's answers the game link is given up as well; the new attempt connects it
    // again.
    pokerModel_->gameLinkService()->close("CRM Connection Error");
    setState(State::CONNECTION_LOST);
}

void Connection::onLinkError(Event& event, LinkFailure failure) {
    // One handler serves all the kinds of failure that start() registers, so the type of the event
    // tells them apart in the log.
    inject<ErrorsLoggerService>()->gameLinkServerErrorsLogged(event.type, failure.message, failure.request.value_or(""),
                                                              failure.response);
    // What follows depends on whether the game is in front: the popup at once, or a silent repair
    // at the next activation.
    setState(State::GL_ERROR);
}

void Connection::onUnreachable() {
    inject<ILoggerService>()->log("The game server cannot be reached.");
    // During a login or a restoring the check is ignored, because those have their own handlers
    // for failure.
    if (state_ != State::NORMAL) return;
    // Assigned directly, past setState(), so that leave() does not run: no popup opens and the
    // loader stays. swapAccount() later replaces this state.
    if (app_->isShown(ScreenID::LOADER)) state_ = State::CONNECTION_LOST;  // the lobby will ask again anyway
    else setState(State::CONNECTION_LOST);
}

}  // namespace poker
