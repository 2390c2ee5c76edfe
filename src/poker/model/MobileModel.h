// Who plays on this device. It outlives every login.
#pragma once

#include "poker/model/Stored.h"

namespace poker {

struct MobileModel : Object {
    void init() override;

    Stored<std::string> userId{"userId"}, socId{"socId"};  // empty: not known
    Stored<bool> fbLogin{"fbLogin"};                       // signed in through the social network
    Stored<bool> canChangeFbUser{"canChangeFbUser", true};
    Stored<std::string> fbAccessToken{"fbAccessToken"};
    Stored<std::string> deviceToken{"deviceToken"};
    Stored<bool> pushNotifications{"pushNotifications"};

    // Small things that features keep beside each other, written whole. What nobody here knows stays.
    Value params() const { return Value::tryParse(params_()).value_or(Value::map()); }
    void setParam(std::string_view key, const Value& value) {
        Value all = params();
        all.set(key, value);
        params_ = all.write();
    }

private:
    Stored<std::string> params_{"params"};
    Inject<IVeltoStorage> storage_;
};

}  // namespace poker
