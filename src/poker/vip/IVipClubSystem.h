// Knows whether the player is a member of the VIP club.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IVipClubSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_VIP_STATE_EVENT = "CHANGE_VIP_STATE_EVENT";
    virtual void initialize() {}  // after each login
    virtual void onTimer() {}     // looks again
    virtual bool isActive() const { return false; }

    // The window in the lobby comes once a day.
    virtual bool needShowPopupInLobby() const { return false; }
    virtual void popupHasShowInLobby() {}
    virtual int nonActiveDayInCount() const { return 0; }  // days on which the game was started without a membership
};

}  // namespace poker
