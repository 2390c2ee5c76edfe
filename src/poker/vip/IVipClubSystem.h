// Knows whether the player is a member of the VIP club.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IVipClubSystem : EventDispatcher {
    virtual void onTimer() {}  // looks again
};

}  // namespace poker
