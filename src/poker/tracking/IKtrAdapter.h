// The install-tracking service. This one hears nothing.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IKtrAdapter : Object {
    virtual void customEvent(const std::string&) {}
};

}  // namespace poker
