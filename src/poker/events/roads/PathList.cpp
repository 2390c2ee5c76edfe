/*
 * Builds roads as points grouped by progress and cuts out the way between two of them.
 * straightRoad and bentRoad expand short tables into such groups; walk asks getDiapazonePoints for
 * the way and falls back to a resting place. Points are walked in the order they were added, so a
 * table must list its entries along the road.
 */
#include "poker/events/roads/PathList.h"

namespace poker {

RoadPoints PathList::getDiapazonePoints(int oldValue, int currentValue) const {
    const auto last = points_.find(currentValue), old = points_.find(oldValue);
    // An old value without a section starts at the beginning of the road. With sections 10, 11 and
    // 12, the way from 10 to 12 takes 11 and 12, or all three with includesOld_.
    const auto first = old == points_.end() ? points_.begin() : includesOld_ ? old : std::next(old);
    RoadPoints way;
    if (last == points_.end() || first == points_.end() || first->first > last->first) return way;
    for (auto section = first; section != std::next(last); ++section)
        way.insert(way.end(), section->second.begin(), section->second.end());
    return way;
}

RoadPoints PathList::walk(int oldValue, int currentValue) const {
    RoadPoints way = oldValue == currentValue ? RoadPoints() : getDiapazonePoints(oldValue, currentValue);
    if (!way.empty()) return way;
    // The nearest section at or below the value gives its last point: 13 rests at the end of 12. A
    // value before the first section rests at the end of that one, so the road needs at least one
    // section.
    const auto above = points_.upper_bound(currentValue);
    return {(above == points_.begin() ? above : std::prev(above))->second.back()};
}

std::map<int, RoadPoints> straightRoad(std::span<const StraightRun> runs) {
    std::map<int, RoadPoints> road;
    display::Point from;
    for (const auto& [section, end, steps] : runs) {
        // The first run counts from (0, 0), so a single step puts it right at its end. From (351,
        // 275), twenty steps to (360, 327) begin at (351.45, 277.6).
        for (int i = 1; i <= steps; ++i)
            road[section].push_back({from.x + (end.x - from.x) * i / steps, from.y + (end.y - from.y) * i / steps});
        from = end;
    }
    return road;
}

// The curve of the least degree through all of them.
static display::Point between(const std::map<double, display::Point>& known, double place) {
    display::Point sum;
    for (const auto& [own, point] : known) {
        // Becomes 1 at its own place and 0 at the other known places, so the curve meets each
        // known point exactly.
        double weight = 1;
        for (const auto& [other, unused] : known)
            if (other != own) weight *= (place - other) / (own - other);
        sum = {sum.x + weight * point.x, sum.y + weight * point.y};
    }
    return sum;
}

std::map<int, RoadPoints> bentRoad(std::span<const BentSection> sections, display::Point least, display::Point most) {
    std::map<int, RoadPoints> road;
    for (std::size_t i = 0; i < sections.size(); ++i) {
        const auto& [section, count, first, last] = sections[i];
        // With a count of 1 both ends have place 1 and the map keeps the first. The neighbours'
        // ends join at 0 and count + 1, which bends the curve towards them.
        std::map<double, display::Point> known{{1, first}, {count, last}};
        if (i > 0) known[0] = sections[i - 1].last;
        if (i + 1 < sections.size()) known[count + 1] = sections[i + 1].first;
        for (int place = 1; place <= count; ++place) {
            const display::Point point = between(known, place);
            road[section].push_back({std::clamp(point.x, least.x, most.x), std::clamp(point.y, least.y, most.y)});
        }
    }
    return road;
}

}  // namespace poker
