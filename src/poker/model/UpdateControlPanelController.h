// Holds the balance in the control panel still until the player has seen why it changes.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

enum class ChipsHolder { TABLE, SLOT, NOTICE };

class UpdateControlPanelController : public Object {
public:
    bool canUpdateChips() const { return holders_.empty(); }
    // Once nobody holds the balance any more, it is refreshed at once.
    void setCanUpdateChips(bool canUpdate, ChipsHolder holder = ChipsHolder::TABLE) {
        if (canUpdate) holders_.erase(holder);
        else holders_.insert(holder);
        if (canUpdateChips()) refresh_();
    }
    void setCanUpdateChipsFunction(const Handler& refresh) { refresh_ = refresh; }

private:
    std::set<ChipsHolder> holders_;
    Handler refresh_;
};

}  // namespace poker
