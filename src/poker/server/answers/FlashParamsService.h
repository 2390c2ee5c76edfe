// The one writer of the flags that the HTTP server keeps for each user: what was shown, chosen and muted.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class FlashParamsService : public Object {
public:
    // Counts here at once. The saves go out one after the other, in the order of the calls.
    void setFlashParams(const Value& flags);
    FlashParamsVO& flashParams();  // never none

    // The day of a server time, as a flag that allows something once a day: "Mon Jan 5 2015".
    static std::string dateFlag(double serverSeconds);

private:
    Inject<DataModel> dataModel_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
