// Sends every event to the event log, with the device and the player's present figures.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"
#include "poker/core/Getters.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/tracking/IDeviceInfoFactory.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/ITrackers.h"

namespace poker {

// Gathers its data from the injected getters at the moment of each event and keeps no event
// itself. The two add methods are const because they change only the value handed to them, not the
// tracker. onFailed takes the reason from the post and the place bound to it beforehand.
class VeltoTracker : public IVeltoTracker {
public:
    void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
               Value& params, const Value& specialParams) override;

private:
    void addDevice(Value& params) const;
    void addSession(Value& state) const;
    void onFailed(const std::string& reason, const std::string& where);

    Inject<FlashVars> flashVars_;
    Inject<IServerTimeModel> serverTime_;
    Inject<IUserIdGetter> user_;
    Inject<ILoginStatsGetter> logins_;
    Inject<ISnapshotGetter> player_;
    Inject<IDeviceInfoFactory> deviceInfoFactory_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
