// Tells the servers which campaign brought the player.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

struct ITrackingInfoFactory : Object {
    virtual Value create() = 0;  // null when nobody is known to have brought him
};

}  // namespace poker
