/*
 * Fetches the store's version of the game, compares it with the installed one and reports the
 * outcome as an event. The path goes from checkUpdate through onDetails to compareWith, and a
 * failed request or an unusable answer ends in onFailed. No alert comes up by itself: the callers
 * of the two alert methods decide that after the event.
 */
#include "poker/tracking/UpdateManager.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/device/NativeAlert.h"

namespace poker {

namespace {

constexpr std::string_view CHANNEL = "Updater";
constexpr std::string_view PARTS[] = {"major", "minor", "build", "revision"};
constexpr auto UPDATE_NOW = "Update Now";

std::int32_t partOf(const std::vector<std::string>& version, std::size_t index) {
    return index < version.size() ? base::integer(Value(version[index])) : 0;
}

}  // namespace

void UpdateManager::checkUpdate() {
    // Without a store page no event follows either, so nobody may wait for one.
    if (flashVars_->text("gplay_page").empty()) return;
    logger_->logch(CHANNEL, "Checking update...");
    loader_->load(flashVars_->text("mobile_details"), on(this, &UpdateManager::onDetails),
                  on(this, &UpdateManager::onFailed));
}

void UpdateManager::onDetails(const Value& details) {
    const auto version = base::text(details["google"], "version");
    if (version) compareWith(*version);
    else onFailed(details.write());
}

void UpdateManager::onFailed(const std::string& reason) {
    logger_->errorch(CHANNEL, "[RESPONSE]", reason);
    emit(FAILED_TO_GET_UPDATES);
}

void UpdateManager::compareWith(const std::string& storeVersion) {
    const std::string ownVersion = MobileUtil::getAppVersion();
    logger_->logch(CHANNEL, "Your version is", ownVersion, "/", "Last version is", storeVersion);
    const auto own = base::split(ownVersion, "."), store = base::split(storeVersion, ".");
    for (std::size_t i = 0; i < std::size(PARTS); ++i) {
        const std::int32_t mine = partOf(own, i), newest = partOf(store, i);
        // The first part that differs decides, compared as a number: own 1.9.5 against 1.10.0
        // reports "minor", since 10 > 9.
        if (newest > mine) return emit(UPDATE_AVAILABLE, std::string(PARTS[i]));
        // Without this stop, own 2.0 against a store's 1.5 would go on to the minor part and
        // report an update.
        if (newest < mine) break;
    }
    emit(UPDATE_NOT_FOUND);
}

void UpdateManager::showRequiredUpdateAlert() {
    NativeAlert::show("New Version", "New stable version of the game is available.", UPDATE_NOW,
                      on(this, &UpdateManager::openStore).with(true));
}

void UpdateManager::showOptionalUpdateAlert() {
    NativeAlert::show("Update Available", "A newer version of " + MobileUtil::getAppName() + " is available.", "No", {},
                      UPDATE_NOW, on(this, &UpdateManager::openStore).with(false));
}

// Whoever comes back from the store without the new version is asked again.
void UpdateManager::openStore(bool isRequired) {
    device::Application::current().openAddress(flashVars_->text("gplay_page"));
    if (isRequired) showRequiredUpdateAlert();
    else showOptionalUpdateAlert();
}

}  // namespace poker
