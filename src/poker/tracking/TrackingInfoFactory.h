// What the install-tracking service knows of the player's way here.
#pragma once

#include "platform/base/Injector.h"
#include "poker/tracking/ITrackingInfoFactory.h"
#include "poker/tracking/KtrAdapter.h"

namespace poker {

class TrackingInfoFactory : public ITrackingInfoFactory {
public:
    Value create() override {
        const Value& partner = ktrAdapter_->partnerInfo();
        return partner.isMap() ? partner.deepCopy() : Value(nullptr);
    }

private:
    Inject<KtrAdapter> ktrAdapter_;
};

}  // namespace poker
