// Keeps the hourly bonus in step with the server and collects it there.
#pragma once

#include "poker/lobby/bonus/HourlyBonus.h"
#include "poker/model/DataModel.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class BonusSystem : public EventDispatcher {
public:
    static constexpr std::string_view INITIALIZE = "initialize";

    void initialize();  // after each login; does nothing when the server grants no bonus

    Ref<HourlyBonus> hourlyBonus;  // the same one for the whole run; none before the first initialize()
    bool initialized = false;

private:
    void collect();
    void update();

    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
