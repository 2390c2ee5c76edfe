// On which side of his plate a player shows his bracelet.
#pragma once

namespace poker::BraceletPosition {

inline constexpr std::string_view POSITION_LEFT = "POSITION_LEFT";
inline constexpr std::string_view POSITION_RIGHT = "POSITION_RIGHT";

}  // namespace poker::BraceletPosition
