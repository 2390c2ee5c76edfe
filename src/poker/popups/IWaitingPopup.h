// The sign that something is on its way. This one shows nothing.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IWaitingPopup : Object {
    virtual void show() {}
    virtual void hide() {}  // all that are open
};

}  // namespace poker
