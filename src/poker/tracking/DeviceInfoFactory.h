// The device as it describes itself, the partner who brought its player, and the id that advertisers know.
#pragma once

#include "platform/base/Injector.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/IDeviceInfoFactory.h"
#include "poker/tracking/KtrAdapter.h"

namespace poker {

class DeviceInfoFactory : public IDeviceInfoFactory {
public:
    void init() override;
    bool initialized() const override { return isInitialized_; }
    Value create() override;

private:
    void onAdvertisingId(std::string id);
    void complete();

    Value device_;
    std::string advertisingId_;
    bool isInitialized_ = false;
    loop::Timer patience_;
    Inject<KtrAdapter> ktrAdapter_;
};

}  // namespace poker
