/*
 * Carries push messages and local notifications between the device and the game. initialize()
 * listens to the device and then registers it; what the device reports comes back through the
 * listeners, the token going into the mobile model and messages on to whoever listens for
 * NOTIFICATION. The other public methods hand their values on to device::Notifications.
 */
#include "poker/app/PushNotificationService.h"

#include "platform/device/Application.h"
#include "platform/device/Notifications.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/tracking/Secrets.h"

namespace poker {

// The listeners stand before subscribe(), so that an answer to the registration finds them. Each
// return to the app registers again.
void PushNotificationService::initialize() {
    const auto& device = device::Notifications::current();
    device.addEventListener("token", on(this, &PushNotificationService::onToken));
    device.addEventListener("message", on(this, &PushNotificationService::onMessage));
    device.addEventListener("status", on(this, &PushNotificationService::onStatus));
    device::Application::current().addEventListener(device::ACTIVATE, on(this, &PushNotificationService::subscribe));
    subscribe();
}

void PushNotificationService::subscribe() {
    // Only Android names a sender; elsewhere the text is empty.
    device::Notifications::current().registerDevice(MobileUtil::isAndroid() ? flashVars_->text("push_sender_id") : "");
}

// Whoever knows it can write to this device.
void PushNotificationService::onToken(std::string token) {
    // Handed to Secrets before anything is logged, and the log line leaves the token out.
    Secrets::keep(token);
    logger_->log("A token for push messages has arrived.");
    mobileModel_->deviceToken = token;
}

void PushNotificationService::onMessage(Value message) {
    logger_->log("Push message", message);
    emit(NOTIFICATION, message);
}

void PushNotificationService::onStatus(std::string status) { logger_->warn("Push messages:", status); }

void PushNotificationService::send(const std::string& message, double timestamp, const std::string& title,
                                   int recurrence, int id) {
    logger_->log("Local notification", message, timestamp, title, recurrence);
    // An empty title is replaced by the name of the app.
    device::Notifications::current().schedule(
        {id, message, title.empty() ? MobileUtil::getAppName() : title, timestamp, recurrence});
}

void PushNotificationService::cancelLocalNotification(int id) {
    logger_->log("No local notification", id);
    device::Notifications::current().cancel(id);
}

void PushNotificationService::setBadgeNumberValue(int value) { device::Notifications::current().setBadge(value); }

void PushNotificationService::setIsAppInForeground(bool value) {
    device::Notifications::current().setForeground(value);
}

}  // namespace poker
