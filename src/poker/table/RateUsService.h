// The table design that the player has chosen, and the page where he can rate the game, which unlocks the others.
#pragma once

#include "poker/server/http/ServerConnector.h"

namespace poker {

class FlashParamsService;

class RateUsService : public EventDispatcher {
public:
    static constexpr std::string_view CHANGE_TABLE_EVENT = "CHANGE_TABLE_EVENT";  // also when the same is chosen again
    static constexpr std::string_view CURRENT_USERS_TABLE = "CURRENT_USERS_TABLE";
    static constexpr int DEFAULT_TABLE = 5, VIP_TABLE = 0;

    // From the login on. The server learns the default of who has never chosen.
    virtual int getCurrentTable();
    void setCurrentTable(int tableId);

    std::string getAppPage() const;  // empty: none
    bool hasRated() const;
    // Leads to the page. The task counts only when it could be opened, else nothing is asked: 0.
    RequestId rate(const Reply& reply = {});

    bool gameTableHasShow = false;  // in this run

private:
    Inject<FlashParamsService> flashParams_;
    Inject<FlashVars> flashVars_;
    Inject<ServerConnector> serverConnector_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
