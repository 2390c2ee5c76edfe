// Follows the one event that the server runs for the player, from its arrival to its end.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

// When an event with another id takes the place of a running one, the state passes through NONE.
class DailyEventsSystem : public IDailyEventsSystem {
public:
    void initialize() override;
    std::string_view state() const override { return state_; }
    double leftTime() const override { return leftTime_; }  // of the last event while none runs

private:
    double remaining() const;
    void onUpdated();
    void evaluate();
    void setState(std::string_view state);
    void countDown();

    std::string_view state_;  // empty before the first login
    double leftTime_ = UNSET;
    Text lastId_;  // of the event that ran last
    loop::Timer clock_;
    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
