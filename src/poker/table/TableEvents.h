// What a table tells its views, and what travels with it.
#pragma once

#include "poker/model/records/TableGifts.h"

namespace poker {

class PlayerEntity;
struct PlayerWon;

// With the data that a listener gets. "change" comes besides: with the possible actions, or without data when the
// table's state has changed.
namespace TableToViewEvent {
inline constexpr std::string_view SITIN = "sitin";  // the player
inline constexpr std::string_view START = "start";
inline constexpr std::string_view START_2 = "start-2";  // never raised
inline constexpr std::string_view INFO = "info";        // the message's id
inline constexpr std::string_view STATE = "state";
inline constexpr std::string_view BLINDS = "blinds";  // BlindsPosted
inline constexpr std::string_view CARDS = "cards";    // the player
inline constexpr std::string_view ACT = "act";        // the player
inline constexpr std::string_view FLOP = "flop";
inline constexpr std::string_view TURN = "turn";
inline constexpr std::string_view RIVER = "river";
inline constexpr std::string_view END = "end";        // HandEnded
inline constexpr std::string_view CALL = "call";      // the player
inline constexpr std::string_view FOLD = "fold";      // the player
inline constexpr std::string_view RAISE = "raise";    // the player
inline constexpr std::string_view BET = "bet";        // the player
inline constexpr std::string_view CHECK = "check";    // the player
inline constexpr std::string_view ALLIN = "allin";    // the player
inline constexpr std::string_view LEAVE = "leave";    // the player
inline constexpr std::string_view SITOUT = "sitout";  // the player
inline constexpr std::string_view BACK = "back";
inline constexpr std::string_view CHAT = "chat";
inline constexpr std::string_view BR = "br";        // the player
inline constexpr std::string_view BUYIN = "buyin";  // on arrival, a frame before the table applies it
inline constexpr std::string_view REBUY_BEFORE_START_GAME = "rebuy-before-start-game";  // never raised
inline constexpr std::string_view REBUY_AFTER_END_GAME = "rebuy-after-end-game";
inline constexpr std::string_view FREE_SEAT = "free-seat";  // SeatFreed
inline constexpr std::string_view ERROR = "error";          // the action
inline constexpr std::string_view RESERVED = "reserved";    // the seat number
inline constexpr std::string_view BLINDS_CHANGE = "blinds_change";
inline constexpr std::string_view SNG_TOURNAMENT_AWARD = "sng_tournament_award";
inline constexpr std::string_view BRACELET_TOURNAMENT_END = "bracelet_tournament_end";  // the action
inline constexpr std::string_view RECEIVE_GIFT = "receive_gift";                        // GiftReceived
inline constexpr std::string_view RECEIVE_RESPECT = "receive_respect";                  // RespectReceived
inline constexpr std::string_view TIP_DEALER = "tip_dealer";                            // the tip
inline constexpr std::string_view HAND_PARAM = "hand_param";                            // the answer
}  // namespace TableToViewEvent

struct BlindsPosted {
    std::vector<Ref<PlayerEntity>> blindPlayers;  // the small blind first
};
struct HandEnded {
    std::vector<std::vector<Ref<const PlayerWon>>> winnerEntries;  // for each pot
};
struct SeatFreed {
    Ref<PlayerEntity> player;  // none: nobody sat there
    int seatNumber = 0;
};
struct GiftReceived {
    Ref<PlayerEntity> receiver, sender;  // the sender may be gone
    Ref<const TableGiftVO> tableGiftVO;
};
struct RespectReceived {
    Ref<PlayerEntity> receiver, sender;
};

}  // namespace poker
