// Remembers which windows the lobby has shown.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IShowWindowsInStartService : Object {
    virtual void onShowGetStatusPopupInLobby() {}
    virtual bool isRushPokerWelcomePopupShow() { return false; }
    virtual double getLoginCountsInThisDay() { return 0; }
};

}  // namespace poker
