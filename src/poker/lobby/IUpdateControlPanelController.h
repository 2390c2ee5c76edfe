// Holds the balance in the control panel still while chips fly.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IUpdateControlPanelController : Object {
    virtual bool canUpdateChips() const { return canUpdateChips_; }
    virtual void setCanUpdateChips(bool canUpdate) { canUpdateChips_ = canUpdate; }

private:
    bool canUpdateChips_ = true;
};

}  // namespace poker
