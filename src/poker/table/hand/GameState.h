// The phases of a hand.
#pragma once

namespace poker::GameState {

// Plain text constants that compare by content, so a state kept as a string can be matched with
// them directly.
inline constexpr std::string_view NO_GAME = "no-game";
inline constexpr std::string_view START_GAME = "start-game";
inline constexpr std::string_view PREFLOP = "preflop";
inline constexpr std::string_view FLOP = "flop";
inline constexpr std::string_view TURN = "turn";
inline constexpr std::string_view RIVER = "river";
inline constexpr std::string_view END_GAME = "end-game";

}  // namespace poker::GameState
