// The install-tracking service. This one hears nothing.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IKtrAdapter : Object {
    virtual bool isSupported() const { return false; }
    virtual void customEvent(const std::string&) {}
    virtual void trackPayment(double /*dollars*/) {}
};

}  // namespace poker
