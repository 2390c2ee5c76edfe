// Holds the balance in the control panel still until the player has seen why it changes.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

class UpdateControlPanelController : public Object {
public:
    bool canUpdateChips() const { return canUpdateChips_; }
    void setCanUpdateChips(bool canUpdate) {  // true also refreshes at once
        canUpdateChips_ = canUpdate;
        if (canUpdate) refresh_();
    }
    void setCanUpdateChipsFunction(const Handler& refresh) { refresh_ = refresh; }

private:
    bool canUpdateChips_ = true;
    Handler refresh_;
};

}  // namespace poker
