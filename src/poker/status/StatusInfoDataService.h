// Where the player stands among the status tiers, and what happens when that changes.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/status/StatusInfoViewData.h"

namespace poker {

class StatusInfoDataService : public Object {
public:
    StatusInfoDataService();
    StatusInfoViewData getStatusInfoViewData(double statusPoints) const;

    // Why the status points are about to change: by play, or by a purchase.
    void setLevelUpReasonChangeStatus(bool isLevelUp) { isLevelUp_ = isLevelUp; }

private:
    void onStatusPoints();
    std::string ticketOf(const Text& managerId) const;  // what the tier's tournament costs

    // What was seen last. Another user begins anew.
    struct Seen {
        Text userId;
        std::string status;
        double points = 0;
    };
    std::optional<Seen> seen_;
    bool isLevelUp_ = false;
    Inject<DataModel> dataModel_;
};

}  // namespace poker
