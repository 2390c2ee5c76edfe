// The table design that the player has chosen.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IRateUsService : EventDispatcher {
    static constexpr std::string_view CHANGE_TABLE_EVENT = "CHANGE_TABLE_EVENT";
    virtual int getCurrentTable() { return 5; }
    bool gameTableHasShow = false;  // in this run
};

}  // namespace poker
