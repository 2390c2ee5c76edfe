/*
 * Builds the game's display tree and leads the player from the loader to the lobby and the tables.
 * start checks the device, sets up reports, trackers and screens, starts the services that listen,
 * and shows the loader; the loader's events then lead to the lobby or to an alert that offers a
 * restart. From then on onFrame drives the model and the parts that follow server time. dispose
 * undoes this, and uses blocker_ to tell whether start got past its early exits.
 */
#include "poker/app/PokerApp.h"

#include "platform/device/Application.h"
#include "platform/device/Trackers.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "poker/app/AppLifeCycle.h"
#include "poker/app/Connection.h"
#include "poker/app/GameReportContext.h"
#include "poker/app/PokerBase.h"
#include "poker/app/StandInQuestions.h"
#include "poker/app/StartWindows.h"
#include "poker/app/TableEntry.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/assets/loader/LoaderScreen.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/core/sound/SoundManager.h"
#include "poker/core/sound/Sounds.h"
#include "poker/leaderboard/LeaderboardSystem.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/lobby/controlpanel/ControlPanelMediator.h"
#include "poker/model/SettingsModel.h"
#include "poker/social/invite/InviteFriendsEventsService.h"
#include "poker/store/StoreSystem.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/TimeInGameService.h"
#include "poker/tableview/GameScreen.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/ITrackers.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/SendBugReportWindow.h"

namespace poker {

namespace {

constexpr double LEAST_HEIGHT = 640;

bool isDeviceSupported() {
    if (MobileUtil::isAndroid() || MobileUtil::isWindows()) return true;
    // Parameters that can't be parsed become an empty value; the model is then an empty text, and
    // the height alone decides.
    const Value device = Value::tryParse(device::deviceParameters()).value_or(Value());
    return device::Application::current().screenHeight() >= LEAST_HEIGHT &&
           base::text(device, "deviceModel").value_or("").find("iPod4") == std::string::npos;
}

Value configuration() {
    // The copy must be deep, for the erasing below would otherwise take the keys from the
    // FlashVars that the game itself reads. They are removed because the result is logged and also
    // sent with the first tracking event.
    Value all = inject<FlashVars>()->all().deepCopy();
    for (const char* secret : {"ktr_secretKey", "appsflyer_dev_key", "google_play_key"}) all.erase(secret);
    return all;
}

void logStart() {
    const auto hd = inject<HDModel>();
    const auto context = display::Screen::current().context();
    const auto log = inject<ILoggerService>();
    log->log("Build Info:", BuildInfo::data());
    log->log("Display Driver:", context ? context->driver() : "none");
    log->log("SystemLanguage:", device::Application::current().language());
    log->log("FlashVars:", configuration());
    log->log("Definitions:",
             Value::map({{"mobile", true}, {"socialNetwork", "fb"}, {"release", true}, {"android", true}}));
    log->log("HDModel:", Value::map({{"isHdEnabled", hd->isHdEnabled()}, {"hdMode", hd->hdMode}}));
    log->log("Storage:", StorageUtil::getStorageData(*inject<IVeltoStorage>()));
}

// The order of the tests matters: a table that answers yes to more than one gets the first kind
// that fits. Whatever fits none is a cash table, and NONE means that the player sits nowhere.
TableKind presentTable() {
    const auto croupier = inject<PokerModel>()->currentCroupier();
    const auto table = croupier ? croupier->table() : nullptr;
    if (!table) return TableKind::NONE;
    if (table->isDashPoker()) return TableKind::DASH;
    if (table->isBraceletTournamentPoker()) return TableKind::BRACELET;
    return table->isSngTournamentPoker() ? TableKind::SIT_AND_GO : TableKind::CASH;
}

void startTrackers(const Ref<kit::Navigator>& navigator) {
    const auto flashVars = inject<FlashVars>();
    const auto all = inject<ITrackingService>();
    inject<IGoogleAnalyticsTracker>()->initialize(flashVars->text("track_id"));
    all->add(inject<IVeltoTracker>());
    all->add(inject<IGoogleAnalyticsTracker>());
    inject<IDatabrainTracker>()->initialize(base::unsignedInteger(flashVars->all(), "databrain_app_id"),
                                            base::unsignedInteger(flashVars->all(), "databrain_config_id"));
    all->add(inject<IDatabrainTracker>());
    // The tracker keeps this function, so it holds the navigator weakly and does not prolong its
    // life. Once the navigator is gone the room is worked out from an empty screen id.
    Tracker::init([screens = std::weak_ptr(navigator)] {
        const auto shown = screens.lock();
        return roomOf(shown ? shown->activeScreenId() : "", presentTable());
    });
}

// Each file is a sound of its name, for the manager that plays it. Gives the short ones, which must not come late at
// the first time.
std::vector<Ref<sound::Sound>> loadSounds() {
    const auto contains = [](const std::vector<Sounds::Id>& ids, std::string_view name) {
        return std::ranges::find(ids, name) != ids.end();
    };
    constexpr std::uint64_t SHORT = 100000;  // bytes
    const std::string folder = files::inside(files::Folder::PACKAGE, "assets/sounds") + '/';
    std::vector<Ref<sound::Sound>> shortOnes;
    for (const std::string& file : files::list(folder)) {
        // The name ends at the last dot, so "a.b.mp3" gives "a.b"; a file without a dot keeps its
        // whole name.
        const std::string name = file.substr(0, file.rfind('.'));
        // The lists are tried in this order, so a name in both counts as a table sound. What is in
        // neither becomes an ordinary effect, and these alone can be returned as short ones.
        if (contains(Sounds::getTableSounds(), name)) inject<ITableSoundManager>()->loadSound(folder + file, name);
        else if (contains(Sounds::getMusic(), name)) inject<IMusicManager>()->loadSound(folder + file, name);
        else {
            const std::uint64_t bytes = files::size(folder + file);
            const auto effect = make<sound::Sound>(folder + file, bytes);
            inject<ISoundManager>()->addSound(effect, name);
            // A file of 99999 bytes is still short, one of 100000 is not.
            if (bytes < SHORT) shortOnes.push_back(effect);
        }
    }
    const auto storage = inject<IVeltoStorage>();
    // Effects and table sounds share this one stored volume; music has its own, and the mute
    // setting applies to table sounds alone.
    const double volume = storage->getNumber(VeltoStorageKeys::SOUND_VOLUME, DefaultVolumeValues::DEFAULT_SOUND_VOLUME);
    inject<ISoundManager>()->setVolume(volume);
    inject<ITableSoundManager>()->setVolume(volume);
    inject<ITableSoundManager>()->setMute(inject<SettingsModel>()->tableSoundsMute);
    inject<IMusicManager>()->setVolume(
        storage->getNumber(VeltoStorageKeys::MUSIC_VOLUME, DefaultVolumeValues::DEFAULT_MUSIC_VOLUME));
    return shortOnes;
}

void countInvitation() {
    const auto dataModel = inject<DataModel>();
    const auto reminders = inject<InviteFriendsEventsService>();
    // Guests and players on day 0 are passed over, so for them no showing of the invitation is
    // saved.
    if (!dataModel->guest && dataModel->daysInGame > 0 && reminders->isNeedShowInviteFriendsOnShowLobby())
        reminders->saveShowInviteFriendsOnShowLobby();
}

}  // namespace

void PokerApp::start() {
    const auto flashVars = inject<FlashVars>();
    inject<ILoggerService>()->log("AppVersion:", MobileUtil::getAppVersion());
    // This exit and the next leave before any screen or service is started, so the alert is all
    // the player gets.
    if (!isDeviceSupported()) return NativeAlert::show("Sorry!", "Your device is currently not supported");
    if (const std::string warning = flashVars->text("warning"); !warning.empty()) return ServiceAlert::show(warning);
    // Set before the rest of the start, so that an error reported from here on finds its context
    // and window.
    ErrorsLogger::setContext(make<GameReportContext>());
    ErrorsLogger::setWindow(
        [](const auto& report, const Handler& closed) { make<SendBugReportWindow>(report, closed); });
    logStart();
    // NAN stands for a missing value, because 0 would be a time like any other; without stime the
    // clock is left as it is.
    if (const double time = flashVars->number("stime", NAN); !std::isnan(time))
        inject<IServerTimeModel>()->setServerTime(time);

    addChild(navigator_);
    startTrackers(navigator_);
    controlPanel_ = make<ControlPanelMediator>(make<ControlPanelView>(self(this)));
    // The screens have to be registered before showScreen asks for the loader below.
    addScreens();
    blocker_ = make<ScreenBlocker>(RelativePlacer::forUI().baseWidth(), RelativePlacer::forUI().baseHeight());
    // It goes on the stage and not into this container, so it is no child of the app. isLobbyFree
    // gives false as long as it is visible.
    stage()->addChild(blocker_);  // until the player's data are there

    inject<Connection>()->start();
    inject<TableEntry>()->start();
    inject<StartWindows>()->start();
    inject<StandInQuestions>()->start();
    navigator_->showScreen(ScreenID::LOADER);
    addEventListener(display::ENTER_FRAME, on(this, &PokerApp::onFrame));
    Tracker::track("app_download_start", {},
                   Value::map({{"flash_version", device::Application::current().platformText()},
                               {"browser", ""},
                               {"flashvars", configuration().write()}}),
                   Tracker::START);
    Tracker::track("crm_connection");
    inject<IPingService>()->ping1();
    device::Application::current().wishes().audioMode = "ambient";
    // Overwritten this late, so code that ran earlier in the start could still read the version of
    // the previous run.
    inject<IVeltoStorage>()->putData("LAST_APP_VERSION", MobileUtil::getAppVersion());
    inject<TimeInGameService>()->start();
    inject<AppLifeCycle>()->start();
}

void PokerApp::addScreens() {
    auto& base = PokerBase::instance();
    navigator_->addScreen(
        ScreenID::LOADER,
        {.make = [&base] { return make<LoaderScreen>(base.flashLoaderScreen(), on(&base, &PokerBase::reset)); },
         .events = {{std::string(LoaderScreen::COMPLETE), on(this, &PokerApp::onLoaderComplete)},
                    {std::string(LoaderScreen::ERROR), on(this, &PokerApp::onLoaderError)}}});
    // The same TableEntry serves both screens: it hears the choice made in the lobby and later
    // learns that the game screen is ready.
    const auto entry = inject<TableEntry>();
    navigator_->addScreen(
        ScreenID::LOBBY,
        {.make = [] { return make<LobbyScreen>(); },
         .properties =
             [](display::DisplayObject& lobby) {
                 lobby.setWidth(RelativePlacer::forUI().baseWidth());
                 lobby.setHeight(RelativePlacer::forUI().baseHeight());
             },
         .events = {{std::string(LobbyScreen::ON_SELECT_MANAGER), on(entry.get(), &TableEntry::playNowFromLobby)}}});
    navigator_->addScreen(
        ScreenID::GAME,
        {.make = [] { return make<GameScreen>(); },
         .events = {{std::string(GameScreen::ON_CREATION_COMPLETE), on(entry.get(), &TableEntry::onGameScreen)}}});
}

void PokerApp::dispose() {
    // A second call must do nothing, or the services would be stopped and the data reset again.
    if (isDisposed()) return;
    // Without a blocker start ended at one of its early exits, and there are no services to stop.
    if (blocker_) {
        inject<Connection>()->stop();
        for (const Ref<Object>& listener :
             std::initializer_list<Ref<Object>>{inject<TableEntry>(), inject<StartWindows>(), inject<AppLifeCycle>()})
            listener->release();
        inject<TimeInGameService>()->stop();
        inject<DataModel>()->reset();
    }
    display::Container::dispose();
}

// From the loader to the lobby.

void PokerApp::onLoaderComplete() {
    if (!display::Screen::current().isFitted()) {  // sooner, a restart would lose the download
        StartWindows::forgetLastLogin();
        return PokerBase::instance().reset();
    }
    Tracker::track("on_loader_screen_complete");
    inject<ImagesPreloader>()->preloadAdBanners();
    // The sounds are registered now, but the short ones are prepared after showLobby, so that the
    // lobby need not wait for them.
    const auto shortSounds = loadSounds();
    Tracker::track("load_lobby");
    inject<TableEntry>()->setPopupParams();
    countInvitation();
    controlPanel_->show();
    showLobby();
    for (const auto& sound : shortSounds) sound::Mixer::current().prepare(sound);
    inject<Connection>()->onLoaderComplete();
}

void PokerApp::onLoaderError() {
    Tracker::track("on_loader_screen_error");
    // The alert's button restarts the whole game through PokerBase; the loader is not tried again
    // on its own.
    NativeAlert::show(Strings::getString("disconnected_title"), Strings::getString("disconnected_text"),
                      Strings::getString("disconnected_button_text"), on(&PokerBase::instance(), &PokerBase::reset));
}

// Used for the first entry and for each return, so the start windows hear of the lobby both times.
void PokerApp::showLobby() {
    navigator_->showScreen(ScreenID::LOBBY);
    inject<ShowWindowsInStartService>()->onLobbyIsJustLoaded();
}

bool PokerApp::isLobbyFree() const {
    const auto popups = inject<PopupManager>();
    // Serves as the number of overlay children to ignore: if it is 1, an overlay with one child
    // still counts as free, and one with two does not.
    const std::size_t statistics = inject<DebugTools>()->showsStatistics();  // they cover nothing
    // All of this must hold at once. A lobby that is shown is still not free while its windows are
    // loading, the connection is being restored, or a popup is open or waiting in the queue.
    return isShown(ScreenID::LOBBY) && inject<ShowWindowsInStartService>()->isLoaded() &&
           inject<Connection>()->state() == Connection::State::NORMAL && !blocker_->visible() &&
           !popups->isOpenPopup() && popups->queue().isEmpty() &&
           display::Screen::current().overlay()->numChildren() == statistics;
}

// The way back from a table. Unlike onLoaderComplete it loads nothing and leaves the connection
// alone, but it calls off the super sale.
void PokerApp::goToLobby() {
    inject<ILoggerService>()->log("^^^^^^^ gotoLobbyScreen");
    showLobby();
    inject<StartWindows>()->cancelSuperSale();
    controlPanel_->show();
    countInvitation();
}

void PokerApp::showGame() {
    // The layout decides whether the panel stays during a game. As it may be hidden here,
    // goToLobby has to show it again.
    if (inject<IPositions>()->controlPanelDescription.howShowInGameScreen == "invisible") controlPanel_->hide();
    else controlPanel_->show();
    navigator_->showScreen(ScreenID::GAME);
}

void PokerApp::onFrame() {
    inject<PokerModel>()->update();
    const double now = inject<IServerTimeModel>()->getServerTime();
    // The model moves on with every frame, the rest only when server time brings a new value for
    // second_; the frames between end here.
    if (!changes(second_, now)) return;
    inject<StoreSystem>()->update();
    inject<LeaderboardSystem>()->update();
    controlPanel_->update();
}

}  // namespace poker
