// The events in which a marker walks along a road while the player's missions get done. Another one is another record.
#pragma once

#include "poker/events/missions/MissionsLook.h"
#include "poker/events/roads/PathList.h"

namespace poker {

struct Road {
    PathList path;
    int stepsCount;                       // a later step counts as the last
    double movieTime;                     // seconds from one point to the next
    display::Point pointerSize, shift;    // of the marker, from a halved point to its corner
    std::map<int, std::string> pointers;  // its pictures, each from a progress on

    std::string_view pointer(int progress) const;
};

struct RoadLook {
    const MissionsLook& missions;
    Ref<const Road> (*road)(const DailyEventVO&);  // none when nobody has described it
    std::string_view progressFlag = {};            // begins its name; empty: what the event itself says
    std::string_view walkSound, rewardSound;
    double delay = 1;                               // seconds before the marker walks
    bool countsMissions = true;                     // or whole steps only
    bool celebrates = false;                        // a new event, instead of each collected reward
    std::optional<display::Rectangle> window = {};  // the marker shows only in there, below the pictures of the steps
};

extern const RoadLook INDEPENDENCE_DAY_ROAD, OLYMPIC_GAMES_ROAD, COLUMBUS_DAY_ROAD, LABOR_DAY_ROAD, HERO_ROAD;

Ref<const Road> parseHeroRoad(std::string_view setting);  // JSON; none when something is missing or no number

}  // namespace poker
