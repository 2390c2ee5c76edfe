// The words that both ends of the game link know.
#pragma once

namespace poker {

// The kind of an action: its field "a".
namespace ZrIncomingAction {
// The text is what both ends share: a constant can be renamed here, but its value cannot change on
// one side alone.
inline constexpr std::string_view SITIN = "sitin";
inline constexpr std::string_view START = "start";
// A kind of its own beside "start": comparing whole texts keeps the two apart, comparing the
// beginning would not.
inline constexpr std::string_view START_2 = "start2";
inline constexpr std::string_view STATE = "state";
inline constexpr std::string_view ACT = "act";
inline constexpr std::string_view BLINDS = "blinds";
inline constexpr std::string_view DEALED = "dealed";
inline constexpr std::string_view CARD = "card";
inline constexpr std::string_view FLOP = "flop";
inline constexpr std::string_view TURN = "turn";
inline constexpr std::string_view RIVER = "river";
inline constexpr std::string_view END = "end";
// From here on several kinds are spelled like commands of ZrOutgoingAction: "# buyin" goes out to
// a croupier, while a "buyin" in the field "a" comes in. The commands are literals there, so a
// change of the constant here does not change what is sent.
inline constexpr std::string_view BUYIN = "buyin";
inline constexpr std::string_view BR = "br";
inline constexpr std::string_view SITOUT = "sitout";
inline constexpr std::string_view BACK = "back";
inline constexpr std::string_view LEAVE = "leave";
inline constexpr std::string_view STANDUP = "standup";
inline constexpr std::string_view BET = "bet";
inline constexpr std::string_view CALL = "call";
inline constexpr std::string_view FOLD = "fold";
inline constexpr std::string_view RAISE = "raise";
inline constexpr std::string_view CHECK = "check";
inline constexpr std::string_view ALLIN = "allin";
inline constexpr std::string_view HANDOFF = "handoff";
inline constexpr std::string_view CHAT = "chat";
inline constexpr std::string_view INFO = "info";
// Hides the address poker::ACCOUNT inside this namespace. Both read "account", but this one is a
// kind of action and that one a receiver.
inline constexpr std::string_view ACCOUNT = "account";
inline constexpr std::string_view GIFT_PUB = "gift_pub";
inline constexpr std::string_view INVITE_PUB = "invite_pub";
inline constexpr std::string_view RESERVED = "reserved";
inline constexpr std::string_view REBUY = "rebuy";
inline constexpr std::string_view SHOW = "show";
inline constexpr std::string_view SHOWDOWN = "showdown";
// The word for the other direction is "pong", sent by ZrOutgoingAction::pong().
inline constexpr std::string_view PING = "ping";
inline constexpr std::string_view WAITER = "waiter";
inline constexpr std::string_view ERROR = "error";
inline constexpr std::string_view FREE = "free";
inline constexpr std::string_view BLINDS_CHANGE = "blinds_change";
inline constexpr std::string_view TOURNAMENT_END = "tournament_end";
inline constexpr std::string_view HOT_TABLE = "hot_table";
inline constexpr std::string_view PAYMENT_COMPLETE_PUB = "payment_complete_pub";
inline constexpr std::string_view EVENT_PUB = "event_pub";
inline constexpr std::string_view TABLELIST_STATUS = "tablelist_status";
inline constexpr std::string_view TABLELIST_UPDATE = "tablelist_update";
inline constexpr std::string_view PROMO_PUB = "promo_pub";
inline constexpr std::string_view INBOX_PUB = "inbox_pub";
inline constexpr std::string_view RATE_US_PUB = "rate_us_pub";
// The value lacks the ending that the name has, as do those of FRIEND_PUB, USER_DELETE_PUB,
// SM_INIT_PUB and SM_UPDATE_PUB below. Do not derive the text from the name.
inline constexpr std::string_view SYS_NOTIFICATION_PUB = "sys_notification";
inline constexpr std::string_view SPINS_PUB = "spins_pub";
inline constexpr std::string_view FRIEND_PUB = "friend_online";
inline constexpr std::string_view KTR_PUB = "ktr_pub";
inline constexpr std::string_view NEW_STATUS_PUB = "new_status_pub";
inline constexpr std::string_view USER_DELETE_PUB = "user_delete";
inline constexpr std::string_view SM_INIT_PUB = "sm_init";
inline constexpr std::string_view SM_UPDATE_PUB = "sm_update";
inline constexpr std::string_view DASH = "dash";
inline constexpr std::string_view NOW_DASH = "now_dash";
inline constexpr std::string_view CHAT_DEALER = "chat_dealer";
inline constexpr std::string_view PAYLOAD = "payload";
inline constexpr std::string_view BRACELET_TOURNAMENT_END = "bracelet_tournament_end";
// Spelled like the address HANDPARAM in Frames.h and hides it here, as ACCOUNT does.
inline constexpr std::string_view HANDPARAM = "handparam";
}  // namespace ZrIncomingAction

// "code" of an "error".
namespace ZrErrorCodes {
inline constexpr int NOT_ENOUGH_CHIPS_TO_BUYIN = 403;
// Too few chips has two codes, 403 for buying in and 405 for buying in again, so a test for one
// misses the other.
inline constexpr int NOT_ENOUGH_CHIPS_TO_REBUY = 405;
inline constexpr int WRONG_REQUEST = 433;
inline constexpr int NO_FREE_SEAT = 444;
}  // namespace ZrErrorCodes

// "pos" of a seat.
namespace ZrPlayerPosition {
// The word as a text and not a JSON null, so a null value is not the same thing as this one.
inline constexpr std::string_view NO_POSITION = "null";
inline constexpr std::string_view BUTTON = "btn";
inline constexpr std::string_view SMALL_BLIND = "sb";
inline constexpr std::string_view BIG_BLIND = "bb";
}  // namespace ZrPlayerPosition

// "state" of a seat. Who is in "play" takes part in the current hand.
namespace ZrUserServerStates {
inline constexpr std::string_view RESERVE = "reserve";
// Also a kind of action, as are "sitout" and "rebuy" below; here the word tells how a seat stands
// and not what has just happened.
inline constexpr std::string_view BUYIN = "buyin";
inline constexpr std::string_view READY = "ready";
inline constexpr std::string_view SITOUT = "sitout";
inline constexpr std::string_view PLAY = "play";
inline constexpr std::string_view POOR = "poor";
inline constexpr std::string_view REBUY = "rebuy";
}  // namespace ZrUserServerStates

// "state" of a table's snapshot. A hand runs in "play" and "showdown".
namespace ZrRoomStates {
inline constexpr std::string_view WAIT = "wait";
// The same text as the seat state "play". Whether the field belongs to the table or to a seat
// decides which list applies.
inline constexpr std::string_view PLAY = "play";
inline constexpr std::string_view SHOWDOWN = "showdown";
}  // namespace ZrRoomStates

// A seated player's last move.
namespace ZrPlayerStatus {
// The five words from "check" to "fold" also exist as kinds of action, where they stand in the
// field "a" and not with a seated player.
inline constexpr std::string_view CHECK = "check";
inline constexpr std::string_view CALL = "call";
inline constexpr std::string_view RAISE = "raise";
inline constexpr std::string_view ALLIN = "allin";
inline constexpr std::string_view FOLD = "fold";
inline constexpr std::string_view NONE = "none";
inline constexpr std::string_view WAIT = "wait";
inline constexpr std::string_view OUT = "out";
}  // namespace ZrPlayerStatus

}  // namespace poker
