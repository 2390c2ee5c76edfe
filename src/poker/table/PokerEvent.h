// What the game session tells.
#pragma once

namespace poker::PokerEvent {

inline constexpr std::string_view CHANGE_TABLE = "change-table";  // the table
inline constexpr std::string_view NO_TABLE = "no-table";
inline constexpr std::string_view START_GAME = "start_game";
inline constexpr std::string_view INVITATION = "invitation";                // the invitation
inline constexpr std::string_view ACCEPT_INVITATION = "accept-invitation";  // false
inline constexpr std::string_view INVITE_ADD_TO_FRIEND = "invite_add_to_friend";
inline constexpr std::string_view GO_TO_BRACELET_TOURNAMENT = "go_to_bracelet_tournament";  // the table kind
inline constexpr std::string_view YOU_PLAYER_LEAVE_TABLE = "you-player-leave-table";        // from a table
inline constexpr std::string_view INVITE_FRIEND = "invite-friend-in-game";                  // from a seat
inline constexpr std::string_view RESERVE_SEAT = "reserve-seat";                            // from a seat: its number

}  // namespace poker::PokerEvent
