// Messages of the server, and notifications that the device shows at their time.
#pragma once

#include "poker/core/FlashVars.h"
#include "poker/model/MobileModel.h"
#include "poker/tracking/IDeviceServices.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// Keeps no state of its own: the token goes to mobileModel_, and scheduled notifications lie with
// the device.
class PushNotificationService : public IPushNotificationService {
public:
    void initialize() override;
    // The id is what cancelLocalNotification() needs later; an empty title stands for the name of
    // the app.
    void send(const std::string& message, double timestamp, const std::string& title, int recurrence, int id) override;
    void cancelLocalNotification(int id) override;
    void setBadgeNumberValue(int value) override;
    void setIsAppInForeground(bool value) override;

private:
    // Runs in initialize() and again at every activation.
    void subscribe();
    void onToken(std::string token);
    void onMessage(Value message);
    void onStatus(std::string status);

    Inject<ILoggerService> logger_;
    Inject<MobileModel> mobileModel_;
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
