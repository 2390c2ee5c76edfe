// Follows the slot event by the server's clock.
#pragma once

#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/model/DataModel.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class SlotEventsSystem : public ISlotEventsSystem {
public:
    void initialize() override;
    bool enabled() const override { return enabled_.value_or(false); }

private:
    void evaluate();

    std::optional<bool> enabled_;  // none until it was looked at: the first look counts as a change
    loop::Timer poll_;
    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
