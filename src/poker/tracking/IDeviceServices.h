// What the start asks of the device and of the services beside the game. The two for messages do nothing.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

// Tells the server how the start went.
struct IPingService : Object {
    virtual void ping1() = 0;                   // before the login
    virtual void ping2(bool loginSuccess) = 0;  // after it
};

// Reminders that the game leaves for itself.
struct ILocalPushService : Object {
    virtual void updateInstallPushes() {}
    virtual void updateVipPush() {}
    virtual void updateDailyBonusPush() {}
};

// Messages of the server. Data: a Value, the payload.
struct IPushNotificationService : EventDispatcher {
    static constexpr std::string_view NOTIFICATION =
        "mobile.service.events.PushNotificationServiceEventType.NOTIFICATION";
    virtual void initialize() {}  // asks the player
};

// Looks for a newer version in the store. Answers with one of the three events; the first one's data is the part of the
// version that has changed.
struct IUpdateManager : EventDispatcher {
    static constexpr std::string_view UPDATE_AVAILABLE =
                                          "mobile.controller.events.UpdateManagerEventType.UPDATE_AVAILABLE",
                                      UPDATE_NOT_FOUND =
                                          "mobile.controller.events.UpdateManagerEventType.UPDATE_NOT_FOUND",
                                      FAILED_TO_GET_UPDATES =
                                          "mobile.controller.events.UpdateManagerEventType.FAILED_TO_GET_UPDATES";
    virtual void checkUpdate() = 0;
    virtual void showRequiredUpdateAlert() = 0;
    virtual void showOptionalUpdateAlert() = 0;
};

}  // namespace poker
