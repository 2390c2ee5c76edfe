/*
 * Connects the events of the phone's system to the rest of the game. start() registers the
 * listeners, begins install tracking and sets a mark in storage that onExiting() clears, so a mark
 * found at the next start tells of a run that did not close properly. The first invocation merges
 * the link's values into the flash vars and then lets Connection begin the login. Connection in
 * turn calls onLoginData() and checkUpdate() once the player's data has arrived.
 */
#include "poker/app/AppLifeCycle.h"

#include "platform/base/Codecs.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/device/DeviceServer.h"
#include "platform/device/Trackers.h"
#include "poker/app/Connection.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/KtrAdapter.h"
#include "poker/tracking/LocalSaveLogService.h"
#include "poker/tracking/Posts.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

constexpr std::string_view CRASH_LOG = "activate_log_for_crash";

// Read once: a restart in place would find the mark of its own run.
struct RunBefore : Object {
    bool hasCrashed = inject<IVeltoStorage>()->getFlag(VeltoStorageKeys::ERROR_EXIT, false);
};

}  // namespace

void AppLifeCycle::start() {
    const auto& application = device::Application::current();
    application.addEventListener(device::INVOKE, on(this, &AppLifeCycle::onInvoke));
    application.addEventListener(device::ACTIVATE, on(this, &AppLifeCycle::onActivate));
    application.addEventListener(device::DEACTIVATE, on(this, &AppLifeCycle::onDeactivate));
    application.addEventListener(device::EXITING, on(this, &AppLifeCycle::onExiting));
    inject<IPushNotificationService>()->addEventListener(IPushNotificationService::NOTIFICATION,
                                                         on(this, &AppLifeCycle::onNotification));
    startInstallTracking();

    // Creates the object for its effect: it reads the mark of the previous run. This must happen
    // before the next line writes true, or each run would look as if it followed a crash.
    loop::shared<RunBefore>();
    inject<IVeltoStorage>()->putData(VeltoStorageKeys::ERROR_EXIT, true);  // until the game is closed
    if (flashVars_->getBoolean(CRASH_LOG)) startLocalLog();
}

void AppLifeCycle::startLocalLog() { inject<LocalSaveLogService>()->onStartApp(loop::shared<RunBefore>().hasCrashed); }

void AppLifeCycle::onLoginData() {
    ErrorsLogger::setActivateWindows(DebugTools::isForThisUser());
    inject<DebugTools>()->onLoginData();
    const bool isWanted = base::flag(inject<FlashParamsService>()->flag("ACTIVATE_LOG_FOR_CRASH"));
    // When the flash var is set, start() has already begun the log, so the server's flag matters
    // only without it.
    if (isWanted && !flashVars_->getBoolean(CRASH_LOG)) startLocalLog();
}

// Away and back.

void AppLifeCycle::onActivate() {
    inject<ILoggerService>()->log("^^^^^^ onActivate: _state =", static_cast<int>(connection_->state()));
    connection_->onActivate();
}

void AppLifeCycle::onDeactivate() { inject<ILoggerService>()->log("^^^^^^ onDeactivate"); }

void AppLifeCycle::onExiting() {
    inject<LocalSaveLogService>()->onCloseApp();
    // A run that ends without reaching this leaves true in storage, and the next RunBefore reports
    // a crash.
    inject<IVeltoStorage>()->putData(VeltoStorageKeys::ERROR_EXIT, false);
}

// Links and messages.

void AppLifeCycle::onInvoke(Ref<const device::Invocation> invocation) {
    // The counter is raised inside this log call, and the check for the first invocation below
    // depends on it.
    inject<ILoggerService>()->log("^^^^^^ onInvoke", ++invokeCounter_, invocation->reason);
    const std::string first = invocation->arguments.empty() ? "" : invocation->arguments.front();
    const bool isNotification = invocation->reason == "notification";
    // For a notification the first argument is a payload to be parsed, not a list of pairs.
    if (!isNotification && !first.empty()) readArguments(first);
    // Comes after the arguments are read, because onDeviceInfo() can start the login at once, and
    // the link's values should be in the flash vars by then. Later invocations do not raise it
    // again.
    if (invokeCounter_ == 1) {
        const auto device = inject<IDeviceInfoFactory>();
        if (device->initialized()) onDeviceInfo();
        else device->once(IDeviceInfoFactory::INITIALIZED, on(this, &AppLifeCycle::onDeviceInfo));
    }
    // A payload that cannot be parsed is replaced by an empty value, so the notification is still
    // tracked.
    if (isNotification) onNotification(Value::tryParse(first).value_or(Value()));
}

void AppLifeCycle::onDeviceInfo() { connection_->raise(Connection::DEVICE_INFO_FACTORY_INITIALIZED); }

// Whoever made the link sets nothing that the game was built with.
void AppLifeCycle::readArguments(const std::string& pairs) {
    const auto take = [&](const std::string& text) {
        Value values = Value::map();
        for (const std::string& pair : base::split(text, "&")) {
            const std::vector<std::string> parts = base::split(pair, "=");
            // A piece without "=" is skipped, and so is a name that isOpenToInvoke() does not
            // admit. The pairs inside target_url pass through the same check.
            if (parts.size() > 1 && isOpenToInvoke(parts[0])) values.set(parts[0], parts[1]);
        }
        flashVars_->merge(values);
    };
    std::string own;
    for (const std::string& pair : base::split(pairs, "&"))
        if (!pair.starts_with("signed_request=")) own += pair + "&";
    // Merged before target_url is looked up, since the link itself may bring it.
    take(own);
    // Decoding has to wait until the outer pairs are split, or an encoded "&" would cut the
    // address apart. "x%3Fa%3D1" becomes "x?a=1", and the part behind the "?" sets a to 1,
    // replacing a value of that name from the link.
    const std::vector<std::string> target = base::split(net::percentDecode(flashVars_->text("target_url")), "?");
    if (target.size() > 1) take(target[1]);
}

void AppLifeCycle::onNotification(Value payload) {
    Tracker::track("notification", {}, payload.deepCopy(), Tracker::NOTICE);
    const Value opened = Value::map({{"userId", payload["u"]}, {"statId", payload["s"]}});
    Posts::send(flashVars_->text("push_tracking_url"), {{"data", base::base64(opened.write())}});
}

// Where the install came from.

void AppLifeCycle::startInstallTracking() {
    const auto installs = inject<KtrAdapter>();
    // Registered before the tracker is initialized, so that an answer during that call is heard
    // too.
    installs->addEventListener(KtrAdapter::PARTNER_INFO, on(this, &AppLifeCycle::onPartnerInfo));
    if (!installs->isInitialized())
        installs->initTrackerWithGroupId(flashVars_->text("ktr_appGroupId"), flashVars_->text("ktr_secretKey"),
                                         flashVars_->text("ktr_testUrl"));
    // The mark stays set until Connection::sendInstallInfo() clears it, which needs a login as
    // well. A restart in between raises the flag again here.
    if (installs->isPartnerUntold) onPartnerInfo();  // the game has restarted before it could
    auto& attribution = device::Trackers::of(device::Trackers::ATTRIBUTION);
    attribution.initialize({flashVars_->text("appsflyer_dev_key")});
    attribution.setUser(device::deviceId(), "");
    attribution.track("install");
}

void AppLifeCycle::onPartnerInfo() { connection_->raise(Connection::GOT_KTR_PARTNER_INFO); }

// Newer versions.

void AppLifeCycle::checkUpdate() {
    const auto updates = inject<IUpdateManager>();
    const Handler end = on(this, &AppLifeCycle::endUpdateCheck);
    // Listens before the check begins. Whichever of the three results comes first ends the
    // listening for all of them.
    updateCheck_.follow(updates, {{IUpdateManager::UPDATE_AVAILABLE, on(this, &AppLifeCycle::onUpdate)},
                                  {IUpdateManager::UPDATE_NOT_FOUND, end},
                                  {IUpdateManager::FAILED_TO_GET_UPDATES, end}});
    updates->checkUpdate();
}

void AppLifeCycle::onUpdate(std::string part) {
    endUpdateCheck();
    const auto updates = inject<IUpdateManager>();
    // Any value other than these two, an unknown one included, leads to the optional alert.
    if (part == "major" || part == "minor") updates->showRequiredUpdateAlert();
    else updates->showOptionalUpdateAlert();
}

}  // namespace poker
