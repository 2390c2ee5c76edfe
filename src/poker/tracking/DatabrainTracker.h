// Tells the outside vendor of analytics every event as an action of some type, and each uncaught error as a crash.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/ITrackers.h"
#include "poker/tracking/OnceAMinute.h"

namespace poker {

class DatabrainTracker : public IDatabrainTracker {
public:
    void initialize(std::uint32_t appId, std::uint32_t configurationId) override;
    void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
               Value& params, const Value& specialParams) override;

private:
    struct Action {
        std::uint32_t type;
        std::string content = {}, name = {};
        double value = 0;
        std::string place = {}, room = {};
    };
    void send(const Action& action) const;
    void onCrash(const std::string& name, const std::string& message);

    std::uint32_t appId_ = 0, configurationId_ = 0;
    OnceAMinute crashes_;
    Inject<FlashVars> flashVars_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
