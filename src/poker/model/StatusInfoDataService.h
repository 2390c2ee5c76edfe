// Where the player stands among the status tiers, and what happens when that changes.
#pragma once

#include "platform/base/Injector.h"
#include "poker/status/StatusInfoViewData.h"

namespace poker {

class StatusInfoDataService : public Object {
public:
    StatusInfoViewData getStatusInfoViewData(double statusPoints) const;

    // Why the status points are about to change: by play, or by a purchase.
    void setLevelUpReasonChangeStatus(bool isLevelUp) { isLevelUp_ = isLevelUp; }

private:
    bool isLevelUp_ = false;
};

}  // namespace poker
