#include "poker/model/records/Missions.h"

namespace poker {

int getCompletedMissionCount(int star, int step) {
    if (star < 1 || step < 1 || step > 10) throw std::out_of_range("There is no such step of the journey.");
    return (star - 1) * 10 + step - 1;
}

std::optional<std::string_view> getMissionStar(int star) {
    static constexpr std::string_view STARS[] = {"bronze", "silver", "gold"};
    if (star > 4) throw std::out_of_range("There is no such star.");
    return star < 2 ? std::nullopt : std::optional(STARS[star - 2]);
}

}  // namespace poker
