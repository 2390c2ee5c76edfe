// Reminds a player who is away: of his first days, his daily bonus and his VIP bonus.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/DataModel.h"
#include "poker/tracking/IDeviceServices.h"

namespace poker {

// Each update replaces the reminders of its kind. What has passed or is unknown is not planned.
class LocalPushService : public Object {
public:
    void updateInstallPushes();
    void updateDailyBonusPush();
    void updateVipPush();
    void sendNotification(const std::string& textId, double time, int id);  // in seconds of the server

private:
    void cancel(std::initializer_list<int> ids);
    void plan(const std::string& textId, double time, int id);

    Inject<IPushNotificationService> pushNotifications_;
    Inject<IDataModelReader> dataModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
