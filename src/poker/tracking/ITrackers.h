// The three who count what players do. These hear it and do nothing.
#pragma once

#include "poker/tracking/ITrackingService.h"

namespace poker {

struct SilentTracker : ITracker {
    void track(const std::string&, const std::string&, const std::optional<std::string>&, Value&,
               const Value&) override {}
};
struct IVeltoTracker : SilentTracker {};
struct IGoogleAnalyticsTracker : SilentTracker {
    virtual void initialize(const std::string& /*trackId*/) {}
};
struct IDatabrainTracker : SilentTracker {
    virtual void initialize(const std::string& /*appId*/, double /*configId*/) {}
};

}  // namespace poker
