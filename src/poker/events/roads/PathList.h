// The points of a road, in half design units, cut into a section for each progress that an event can reach.
#pragma once

#include "platform/display/DisplayObject.h"

namespace poker {

using RoadPoints = std::vector<display::Point>;

class PathList {
public:
    // A walk normally begins with the section after the old one; where each section is a single place, with the old.
    // No section may be empty.
    explicit PathList(std::map<int, RoadPoints> points, bool includesOld = false)
        : points_(std::move(points)), includesOld_(includesOld) {}

    const std::map<int, RoadPoints>& points() const { return points_; }
    RoadPoints getDiapazonePoints(int oldValue, int currentValue) const;  // none without a way from one to the other
    RoadPoints walk(int oldValue, int currentValue) const;                // without a way the place where it rests

private:
    std::map<int, RoadPoints> points_;
    bool includesOld_;
};

// Equal steps from the end of the section before, or of the run before in the same one, to this end.
struct StraightRun {
    int section;
    display::Point end;
    int steps;
};
std::map<int, RoadPoints> straightRoad(std::span<const StraightRun> runs);

// Known by its ends; between them the road bends gently from the section before to the next one.
struct BentSection {
    int section, count;
    display::Point first, last;
};
std::map<int, RoadPoints> bentRoad(std::span<const BentSection> sections, display::Point least, display::Point most);

}  // namespace poker
