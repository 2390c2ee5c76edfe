// Counts how many of those who start the game get through the login.
#pragma once

#include "poker/core/FlashVars.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/tracking/IDeviceServices.h"

namespace poker {

// Each ping goes out once a run. The server's id of the first ties the second to it.
class PingService : public IPingService {
public:
    void ping1() override;
    void ping2(bool loginSuccess) override;

private:
    bool isFirstTime(bool& sent) const;
    void onAnswer(const Value& answer);

    Inject<ServerConnector> serverConnector_;
    Inject<FlashVars> flashVars_;
    bool firstSent_ = false, secondSent_ = false;
    std::string id_;
};

}  // namespace poker
