// Where a number of status points stands among the tiers.
#pragma once

#include "poker/model/records/Levels.h"

namespace poker {

struct SimpleStatusData {
    std::string id, ticket;  // the ticket's value, or empty
    double points = 0, chipsMult = 0, pointsMult = 0, spinsMult = 0;

    std::string getChipsMultString() const;   // "10%"
    std::string getPointsMultString() const;  // "x1.5"
    std::string getSpinsMultString() const;
};

struct StatusInfoViewData {
    std::string currentStatus, nextStatus;  // empty below the first tier
    double prevStatusPoints = 0, currentStatusPoints = 0, nextStatusPoints = 0;
    std::vector<SimpleStatusData> simpleStatusDataList;

    std::size_t currentStatusIndex() const {  // 0 below the first tier, too
        const auto found = std::ranges::find(StatusCardType::TYPES_LIST, currentStatus);
        return found == StatusCardType::TYPES_LIST.end() ? 0 : found - StatusCardType::TYPES_LIST.begin();
    }
    // Of the current tier.
    double chipsMult() const { return current(&SimpleStatusData::chipsMult); }
    double spinsMult() const { return current(&SimpleStatusData::spinsMult); }
    double currentStatusRatio() const {  // of the way to the next tier; the top one is complete
        const double way = nextStatusPoints - prevStatusPoints;
        return way > 0 ? (currentStatusPoints - prevStatusPoints) / way : 1;
    }

private:
    double current(double SimpleStatusData::*multiplier) const {
        const std::size_t index = currentStatusIndex();
        return index < simpleStatusDataList.size() ? simpleStatusDataList[index].*multiplier : 1;
    }
};

}  // namespace poker
