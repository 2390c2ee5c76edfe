// The three who count what players do.
#pragma once

#include "poker/tracking/ITrackingService.h"

namespace poker {

struct IVeltoTracker : ITracker {};
struct IGoogleAnalyticsTracker : ITracker {
    virtual void initialize(const std::string& trackId) = 0;
};
struct IDatabrainTracker : ITracker {
    virtual void initialize(std::uint32_t appId, std::uint32_t configurationId) = 0;
};

}  // namespace poker
