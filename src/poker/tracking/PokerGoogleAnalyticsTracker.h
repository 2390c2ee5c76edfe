// Tells the web analytics how players come to a table.
#pragma once

#include "platform/base/Injector.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/ITrackers.h"

namespace poker {

class PokerGoogleAnalyticsTracker : public IGoogleAnalyticsTracker {
public:
    void initialize(const std::string& trackId) override;
    void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
               Value& params, const Value& specialParams) override;

private:
    Inject<ILoggerService> logger_;
};

}  // namespace poker
