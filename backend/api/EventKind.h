// What an event of the day consists of, by its type and its view.
#pragma once

#include "platform/base/Value.h"

namespace backend {

struct EventKind {
    std::string type, view;

    bool hasMissions() const { return type == "missions" || type == "missionBurst"; }
    bool hasOneMission() const { return type == "missionBurst" || view == "halloween2016"; }
    bool countsPurchases() const { return type == "gacha" || type == "ladder"; }
    bool leadsFromTables() const { return view == "halloween2016"; }  // to one with the mission's blinds
    bool isForBuyers() const { return countsPurchases() || type == "buyNow"; }

    std::string pictures() const;    // the folder that they lie in
    std::string rewardView() const;  // empty: the usual one
    int steps() const;               // of its road; a single mission follows another without end
    Value missions(int step) const;  // "count" names the way of counting. After the last step: its own, done
    Value reward(int step) const;    // for its missions. The last step of a road brings no chips
    double profit(int step) const;   // more chips for the same money, in percent
    double pointsProfit() const { return type == "buyNow" ? 100 : 0; }  // and more status points
    Value params(const Value& state) const;                             // what the game shows of a player's progress
};

bool isDone(const Value& mission);

}  // namespace backend
