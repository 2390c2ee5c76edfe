/*
 * Fills the injector with the classes of the game, so that later code can ask for them by type.
 * wireCore comes first and needs no more than the deployment, while wireGame takes the loaded
 * assets and registers the server, the model, the table and its views before it calls wireFeatures
 * and wireApp. Most steps only register, but UncaughtErrors and SnapshotSystem are also asked for
 * at once, because they have to listen before anybody else needs them.
 */
#include "poker/app/WireGame.h"

#include "poker/app/AppLifeCycle.h"
#include "poker/app/Connection.h"
#include "poker/app/LocalPushService.h"
#include "poker/app/PingService.h"
#include "poker/app/PushNotificationService.h"
#include "poker/app/SnapshotSystem.h"
#include "poker/app/StandInQuestions.h"
#include "poker/app/StartWindows.h"
#include "poker/app/TableEntry.h"
#include "poker/app/debug/SelfTests.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/WireAssets.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/entry/WireEntry.h"
#include "poker/events/WireEvents.h"
#include "poker/inbox/WireInbox.h"
#include "poker/layout/IPositions.h"
#include "poker/leaderboard/WireLeaderboard.h"
#include "poker/lobby/WireLobby.h"
#include "poker/minigames/WireMinigames.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/model/WireModel.h"
#include "poker/panel/WirePanel.h"
#include "poker/popups/WirePopups.h"
#include "poker/profile/WireProfile.h"
#include "poker/server/WireServer.h"
#include "poker/settings/WireSettings.h"
#include "poker/social/WireSocial.h"
#include "poker/social/friends/WireFriends.h"
#include "poker/status/WireStatus.h"
#include "poker/store/WireStore.h"
#include "poker/strings/Strings.h"
#include "poker/table/WireTable.h"
#include "poker/tableview/WireTableView.h"
#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/WireToolkit.h"
#include "poker/tournaments/WireTournaments.h"
#include "poker/tracking/IDeviceServices.h"
#include "poker/tracking/WireTracking.h"
#include "poker/tracking/reports/UncaughtErrors.h"
#include "poker/vip/WireVip.h"

namespace poker {

namespace {

void wireApp(Injector& injector) {
    // A mapping alone does not make a service listen, which is why wireGame asks for
    // SnapshotSystem itself once this list is done.
    injector.map<Connection>();
    injector.map<TableEntry>();
    injector.map<StartWindows>();
    injector.map<AppLifeCycle>();
    injector.map<SnapshotSystem>();
    injector.map<TestsService>();
    injector.map<TestsServiceForPreflop>();
    injector.map<StandInQuestions>();
    // Users ask for the interface here, so a mapping of the class alone would not be found by
    // them.
    injector.map<IPingService, PingService>();
    injector.map<IPushNotificationService, PushNotificationService>();
    injector.map<LocalPushService>();
}

}  // namespace

void wireCore(Injector& injector, const Value& deployment) {
    // Hands over FlashVars instead of a Value and so reaches another overload, not this function
    // again.
    wireCore(injector, make<FlashVars>(pokerDefaults(MobileUtil::getAppVersion(), deployment)));
    wireTracking(injector);
    inject<UncaughtErrors>();  // listens from now on
}

// wireGame runs this step itself, so a start that goes through wireGame has no need to call it.
void wireFeatures(Injector& injector) {
    wirePopups(injector);
    wireEntry(injector);
    wireSettings(injector);
    wireProfile(injector);
    wireStore(injector);
    wireEvents(injector);
    wireMinigames(injector);
    wireTournaments(injector);
    wireLeaderboard(injector);
    wireStatus(injector);
    wireVip(injector);
    wireSocial(injector);
    wireFriends(injector);
    wireLobby(injector);
    wireInbox(injector);
}

void wireGame(Injector& injector, const Value& deployment, bool isTablet, const Ref<AssetsProxy>& assets) {
    // Maps the object that the caller already holds, so whoever asks for the proxy shares it.
    injector.map<AssetsProxy>(assets);
    wireServer(injector, deployment);
    wireModel(injector);
    wireTable(injector);
    wirePanel(injector);
    wireTableView(injector);
    wireLayout(injector, isTablet);
    wireAssets(injector);
    wireToolkit(injector);
    wireFeatures(injector);
    wireApp(injector);
    // The locale is read at this moment and handed to the constructor, so it has to be settled
    // before wireGame is called.
    injector.map<PokerTheme>(make<PokerTheme>(isTablet, Strings::getLocale()));
    inject<SnapshotSystem>();  // hears of new status points before the service that opens their popup
}

}  // namespace poker
