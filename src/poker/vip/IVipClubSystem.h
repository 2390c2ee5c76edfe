// Knows whether the player is a member of the VIP club.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IVipClubSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_VIP_STATE_EVENT = "CHANGE_VIP_STATE_EVENT";
    virtual void onTimer() {}  // looks again
    virtual bool isActive() const { return false; }
};

}  // namespace poker
