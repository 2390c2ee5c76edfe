// Who plays on this device. It outlives every login.
#pragma once

#include "poker/model/Stored.h"

namespace poker {

struct MobileModel : Object {
    Stored<std::string> userId{"userId"}, socId{"socId"};  // empty: not known
    Stored<bool> fbLogin{"fbLogin"};                       // signed in through the social network
    Stored<std::string> fbAccessToken{"fbAccessToken"};
};

}  // namespace poker
