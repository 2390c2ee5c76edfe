// What an event of the day consists of, by its type and its view.
#pragma once

#include "platform/base/Value.h"

namespace backend {

struct EventKind {
    std::string type, view;

    bool hasMissions() const { return type == "missions" || type == "missionBurst"; }
    bool hasOneMission() const { return type == "missionBurst" || view == "halloween2016"; }
    bool countsPurchases() const { return type == "gacha" || type == "ladder"; }

    std::string pictures() const;            // the folder that they lie in
    std::string rewardView() const;          // empty: the usual one
    Value missions(int step) const;          // "count" names the way that a mission is counted
    double reward(int step) const;           // for its missions
    Value extras() const;                    // that its missions bring beside the chips
    Value params(const Value& state) const;  // what the game shows of a player's progress
};

bool isDone(const Value& mission);

}  // namespace backend
