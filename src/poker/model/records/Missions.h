// The chain of the Stars Journey: stars with ten steps each.
#pragma once

namespace poker {

// Before the present one; star 1 step 1 gives 0. Throws std::out_of_range for a step outside 1 to 10.
int getCompletedMissionCount(int star, int step);
// "bronze", "silver" or "gold"; none before the second star. Throws std::out_of_range above the fourth.
std::optional<std::string_view> getMissionStar(int star);

}  // namespace poker
