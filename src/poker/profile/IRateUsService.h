// The table design that the player has chosen.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IRateUsService : EventDispatcher {
    virtual int getCurrentTable() { return 5; }
};

}  // namespace poker
