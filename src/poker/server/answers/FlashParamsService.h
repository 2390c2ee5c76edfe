// The one writer of the flags that the HTTP server keeps for each user: what was shown, chosen and muted.
#pragma once

#include "poker/server/http/ServerConnector.h"

namespace poker {

class FlashParamsService : public Object {
public:
    // They count here at once. The saves go out one after the other, in the order of the calls; a list that its owner
    // goes on changing is saved as it is then.
    void setFlashParams(const Value& flags);
    FlashParamsVO& flashParams();  // never none

    // One flag as it is now; missing when nobody has set it.
    const Value& flag(std::string_view key) { return flashParams().data[key]; }

    // The day of a server time, for what is allowed once a day: "Mon Jan 5 2015".
    static std::string dateFlag(double serverSeconds);
    std::string today() const;  // empty until the server has told its time
    bool isToday(std::string_view key) { return flag(key) == Value(today()); }
    void setToday(std::string_view key);  // saves only the first one of a day

private:
    struct Save {
        std::string userId;  // nobody's flags reach another account
        Value flags;
    };
    void sendNext();

    Inject<DataModel> dataModel_;
    Inject<MobileModel> mobileModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<IServerTimeModel> serverTime_;
    std::deque<Save> waiting_;
    bool isSaving_ = false;
};

}  // namespace poker
