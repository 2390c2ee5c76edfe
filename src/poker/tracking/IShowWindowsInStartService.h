// Remembers which windows the lobby has shown.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IShowWindowsInStartService : Object {
    virtual void onShowGetStatusPopupInLobby() {}
};

}  // namespace poker
