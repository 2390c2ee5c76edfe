// What the start asks of the device and of the services beside the game.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

// Tells the server how the start went.
struct IPingService : Object {
    virtual void ping1() = 0;                   // before the login
    virtual void ping2(bool loginSuccess) = 0;  // after it
};

// Messages of the server, and notifications that the game leaves for itself. Data: a Value, the payload.
struct IPushNotificationService : EventDispatcher {
    static constexpr std::string_view NOTIFICATION =
        "mobile.service.events.PushNotificationServiceEventType.NOTIFICATION";
    virtual void initialize() = 0;  // asks the player
    // At a time in seconds since 1970. It replaces the one with the same id. Without a title it has the game's name.
    virtual void send(const std::string& message, double timestamp, const std::string& title = {}, int recurrence = 0,
                      int id = 0) = 0;
    virtual void cancelLocalNotification(int id = 0) = 0;
    virtual void setBadgeNumberValue(int value) = 0;
    virtual void setIsAppInForeground(bool value) = 0;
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
