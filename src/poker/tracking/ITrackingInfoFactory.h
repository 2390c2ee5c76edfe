// Tells which campaign brought the player. Without install tracking there is nothing to tell.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

struct ITrackingInfoFactory : Object {
    virtual Value create() { return nullptr; }
};

}  // namespace poker
