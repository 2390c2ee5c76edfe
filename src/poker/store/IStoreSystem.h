// What others ask of the store. This one sells nothing.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Value.h"

namespace poker {

struct IStoreSystem : EventDispatcher {
    virtual void updatePromos() {}
    virtual void completePayment() {}

    std::string reason;  // why the last purchase was offered
    Value data;          // what its analytics add
};

}  // namespace poker
