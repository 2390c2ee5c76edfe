// Notices that the game makes itself.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class TableEntity;

struct IEventPubDispatcher : Object {
    virtual void dispatchChangedBlindsEventPub(const TableEntity&) {}
};

}  // namespace poker
