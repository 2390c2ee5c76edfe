/*
 * Turns a message of the game server into a typed, read-only action. parseAction takes the
 * message's name from the key "a", looks it up in the KINDS table and runs the decode function
 * found there. That function creates the record, fills the player and the table's rules where the
 * kind has them, and calls the read overload for the kind's own fields. Nested records such as
 * seats, pots and blinds are built by one and all, which call read overloads in the same way. The
 * parser itself keeps no state between messages.
 */
#include "poker/server/actions/ActionParser.h"

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/server/actions/TableActions.h"
#include "poker/server/protocol/Names.h"

namespace poker {

using base::flag;
using base::integer;
using base::linkText;
using base::map;
using base::mapInText;
using base::real;
using base::text;

// One function fills each kind of record. They are no members of a nameless space, or the templates would not find
// them.

template <class T> static Ref<const T> one(const Value& object) {
    // Null tells an object that is absent from one that is there but has empty fields, so users of
    // nested records must check for it.
    if (!base::isThere(object)) return nullptr;
    auto record = std::make_shared<T>();
    read(*record, object);
    return record;
}
// Keeps the server's order and length: a null is an empty place.
template <class T> static Records<T> all(const Value& data) { return parseAll(data, one<T>); }

// Without the blanks and control characters at both ends. Letters beyond ASCII are none of them.
static std::string stripped(const std::string& message) {
    // The sign is taken as unsigned char on purpose: as a signed char the bytes of UTF-8 letters
    // would be negative and be stripped as if they were blanks.
    const auto isText = [](unsigned char sign) { return sign > 32; };
    const auto first = std::ranges::find_if(message, isText);
    // The search from the end stops at first. For a message of nothing but blanks first is already
    // the end, both iterators meet there and the result is empty; " hi " gives "hi".
    const auto last = std::find_if(message.rbegin(), std::make_reverse_iterator(first), isText).base();
    return {first, last};
}

static void read(ZrPlayerVO& player, const Value& object) {
    player.id = linkText(object, "id");
    player.payload = mapInText(object, "payload");
}

// A seat whose message holds no player gets a null player, while its number and stack are still
// read.
static void read(ZrPlayerStateVO& seat, const Value& object) {
    seat.player = one<ZrPlayerVO>(object["player"]);
    seat.seatNumber = integer(object, "sn");
    seat.stack = real(object, "br");
}

static void read(ZrPlayerGameStateVO& seat, const Value& object) {
    // The cast picks the overload of the base record. Without it the call would choose this same
    // function again and never end.
    read(static_cast<ZrPlayerStateVO&>(seat), object);
    const double pot = real(object, "pp");
    seat.state = linkText(object, "state");
    seat.pos = linkText(object, "pos");
    // A pot that is no number becomes 0. The stack, read from "br" by the base overload, gets no
    // such treatment.
    seat.pot = std::isnan(pot) ? 0 : pot;
    seat.hasCards = flag(object, "has_cards");
    seat.hole = texts(object, "hole");
    seat.sitoutTimeout = real(object, "sitout_timer");
}

static void read(ZrPlayerEndStateVO& seat, const Value& object) {
    read(static_cast<ZrPlayerGameStateVO&>(seat), object);
    // The base overload has just read a timer from the message; it is reset here because a seat's
    // end state carries none. This has to stay after that call.
    seat.sitoutTimeout = UNSET;
    seat.madeHand = texts(object, "made_hand");
    seat.handId = integer(object, "hand_id");
    seat.handStrength = integer(object, "hand_strength");
    seat.moneyReturn = real(object, "mr");
}

static void read(ZrInfoVO& info, const Value& object) {
    info.type = linkText(object, "type");
    info.smallBlind = real(object, "sb");
    info.bigBlind = real(object, "bb");
    info.minBuyIn = real(object, "min_buyin");
    info.maxBuyIn = real(object, "max_buyin");
    // The number of seats can stand under either of two keys. "num_seats" is taken when it reads
    // as true, otherwise "num_sits".
    info.numSeats = integer(object, flag(object, "num_seats") ? "num_seats" : "num_sits");
    info.poorTimeout = real(object, "poor_timeout");
    info.sitoutTimeout = real(object, "sitout_timeout");
    info.actionTimeout = real(object, "action_timeout");
    info.reserveTimeout = real(object, "reserve_timeout");
    info.buyinFixedAmount = flag(object, "buyin_fixed_amount");
}
// Shared by the actions and the table list, so that a table's rules are read the same way in both.
static Ref<const ZrInfoVO> infoOf(const Value& object) { return one<ZrInfoVO>(map(object, "info")); }

static void read(ZrPotVO& pot, const Value& object) {
    pot.id = integer(object, "id");
    pot.potGross = real(object, "pot_gross");
    pot.participants = texts(object, "participants");
}

static void read(ZrWinPotVO& pot, const Value& object) {
    // Fills the part shared with an ordinary pot; only the winners and the amounts paid out are
    // read here.
    read(static_cast<ZrPotVO&>(pot), object);
    pot.winners = texts(object, "winners");
    pot.gain = real(object, "gain");
    pot.potNet = real(object, "pot_net");
}

static void read(ZrActVO& act, const Value& object) {
    act.type = text(object, "act");
    act.minAmount = real(object, "min_amount");
    act.maxAmount = real(object, "max_amount");
}

static void read(ZrBlindVO& blind, const Value& object) {
    blind.player = one<ZrPlayerVO>(object["player"]);
    blind.amount = real(object, "blind");
    blind.stack = real(object, "br");
}

static void read(ZrManagerAndCroupierVO& lock, const Value& object) {
    lock.manager = linkText(object, "manager");
    lock.croupier = linkText(object, "croupier");
}

// A table has no id key of its own here: the croupier's name serves as its id, as the manager's
// does for the kind of table below.
static void read(ZrTableListCroupierVO& table, const Value& object) {
    table.id = linkText(object, "croupier");
    table.playersNum = integer(object, "players_num");
}

// The list is nested: each manager stands for one kind of table with its rules, and its croupiers
// are the single tables with their player counts.
static void read(ZrTableListManagerVO& kind, const Value& object) {
    kind.id = text(object, "manager");
    kind.info = infoOf(object);
    kind.croupiers = all<ZrTableListCroupierVO>(object["croupiers"]);
}

// What the kinds have of their own; the player and the rules are read for all of them below.
static void read(ZrActionVO&, const Value&) {}

// Also serves the kinds derived from ZrBasePlayerActionVO that have no overload of their own. Pot
// and stack use the same short keys as the seats do, but here a pot that is no number is left as
// it is.
static void read(ZrBasePlayerActionVO& action, const Value& data) {
    action.bet = real(data, "bet");
    action.pot = real(data, "pp");
    action.stack = real(data, "br");
}

static void read(ZrStreetActionVO& action, const Value& data) {
    action.cards = texts(data, "cards");
    action.pots = all<ZrPotVO>(data["pots"]);
}

static void read(ZrStartActionVO& action, const Value& data) {  // a new hand has neither board nor pots
    action.gameID = linkText(data, "gn");
    action.playersStates = all<ZrPlayerGameStateVO>(data["players"]);
}

// The readers of ZrStart2ActionVO and ZrStateActionVO call this first and then add their own
// fields, so a change here reaches all three.
static void read(ZrGameStateActionVO& action, const Value& data) {
    action.gameID = linkText(data, "gn");
    action.board = texts(data, "board");
    action.playersStates = all<ZrPlayerGameStateVO>(data["players"]);
    action.pots = all<ZrPotVO>(data["pots"]);
}

static void read(ZrStart2ActionVO& action, const Value& data) {
    read(static_cast<ZrGameStateActionVO&>(action), data);
    action.currentPlayer = linkText(data, "current_player");
}

static void read(ZrStateActionVO& action, const Value& data) {
    read(static_cast<ZrGameStateActionVO&>(action), data);
    action.state = linkText(data, "state");
    action.currentPlayer = linkText(data, "current_player");
}

// Does not build on the game state's reader, though the keys are the same: seats and pots are read
// as other records here, with made hands, winners and gains.
static void read(ZrEndActionVO& action, const Value& data) {
    action.gameID = linkText(data, "gn");
    action.board = texts(data, "board");
    action.playersStates = all<ZrPlayerEndStateVO>(data["players"]);
    action.pots = all<ZrWinPotVO>(data["pots"]);
}

// The seat's fields lie at the top level of the message and not under a key, so the whole message
// is read as the seat.
static void read(ZrSitinActionVO& action, const Value& data) { action.playerState = one<ZrPlayerStateVO>(data); }

static void read(ZrErrorActionVO& action, const Value& data) {
    action.code = integer(data, "code");
    action.reason = text(data, "reason");
}

static void read(ZrBrActionVO& action, const Value& data) { action.stack = real(data, "br"); }
static void read(ZrCardActionVO& action, const Value& data) { action.card = linkText(data, "card"); }
// Stripped here, so a message of blanks alone reaches the chat as an empty text and receivers need
// to test only for that.
static void read(ZrChatActionVO& action, const Value& data) { action.message = stripped(linkText(data, "msg")); }
static void read(ZrLeaveActionVO& action, const Value& data) { action.reason = linkText(data, "reason"); }
static void read(ZrStandupActionVO& action, const Value& data) { action.reason = linkText(data, "reason"); }
static void read(ZrShowActionVO& action, const Value& data) { action.hole = texts(data, "hole"); }

static void read(ZrActActionVO& action, const Value& data) {
    action.acts = all<ZrActVO>(data["acts"]);
    action.stack = real(data, "br");
    action.timeToAct = real(data, "time_to_act");
}

static void read(ZrBlindsActionVO& action, const Value& data) {
    const Value& big = data["bb"];
    action.smallBlind = one<ZrBlindVO>(data["sb"]);
    // "bb" holds either one blind or a list of them. A single map is wrapped into a list of one,
    // so receivers can treat both forms alike.
    action.bigBlinds = all<ZrBlindVO>(big.isMap() ? Value::list({big}) : big);
}

static void read(ZrReservedActionVO& action, const Value& data) { action.seatNumber = integer(data, "sn"); }
static void read(ZrFreeActionVO& action, const Value& data) { action.seatNumber = base::unsignedInteger(data, "sn"); }
static void read(ZrWaiterActionVO& action, const Value& data) { action.position = integer(data, "position"); }
static void read(ZrInfoActionVO& action, const Value& data) { action.msgId = integer(data, "msgId"); }

static void read(ZrTournamentEndVO& action, const Value& data) {
    action.rank = integer(data, "rank");
    action.prize = real(data, "prize");
}

static void read(ZrPayloadActionVO& action, const Value& data) {
    action.playerState = one<ZrPlayerStateVO>(data);
    // playerState is not null here: the kind was found by a key of this same data, so the object
    // is there. The player inside it may still be null.
    const auto& player = action.playerState->player;
    // A copy that lives to the end of the function, because gift and tip below are references into
    // it. Without a player it is an empty value, and no gift or tip is found in it.
    const Value profile = player ? player->payload : Value();
    const Value &gift = profile["gift"], &tip = profile["tip"];
    action.likeData = profile["like"];
    if (flag(gift) && !gift.isList()) {  // an empty list stands for no gift
        action.tableGiftVO = parseTableGift(gift);
        action.idsReceivers = texts(gift["params"], "friendIds");
        // Taken from the gift parsed just above, so it has to follow that line. A gift without a
        // sender gets an empty id.
        action.idSender = action.tableGiftVO->fromId.value_or("");
        action.uniqId = text(gift["params"], "uniqid");
    }
    // A tip can only come out of a player's payload, so player is not null when this condition
    // holds.
    if (flag(tip)) action.dealerTipVO = parseDealerTip(player->id, tip);
}

// Unlike the hands and boards of the game state, pocket and board are read as one text each and
// not as lists of cards.
static void read(ZrHandParamVO& action, const Value& data) {
    action.pocket = text(data, "pocket");
    action.board = text(data, "board");
    action.bd = text(data, "bd");
    action.cb = integer(data, "cb");
    action.ebh_hand = real(data, "ebh_hand");
    action.ebh_level = real(data, "ebh_level");
    action.odds = real(data, "odds");
}

// Who hands the user over stands under another key since the server was renewed.
static std::string senderOf(const Value& data) {
    // The flag is asked for on each message. Only the handoff and the hot table go through this
    // function.
    return linkText(data, inject<FlashVars>()->getBoolean("erlang_update") ? "manager" : "from");
}

static void read(ZrHandoffActionVO& action, const Value& data) {
    action.from = senderOf(data);
    action.to = linkText(data, "to");
}

static void read(ZrHotTableActionVO& action, const Value& data) {
    action.from = senderOf(data);
    action.to = linkText(data, "to");
}

// The sender stands under "from" here whatever the flag in senderOf says, so this must not be
// changed to use that function.
static void read(ZrDashActionVO& action, const Value& data) {
    action.from = linkText(data, "from");
    action.to = linkText(data, "to");
}

static void read(ZrNowDashActionVO& action, const Value& data) { action.timeout = real(data, "timeout"); }

static void read(ZrTableListStatusActionVO& action, const Value& data) {
    action.managers = all<ZrTableListManagerVO>(data["managers"]);
}

// Carries the new count of a single table, named by manager and croupier, where the status above
// brings the whole list.
static void read(ZrTableListUpdateActionVO& action, const Value& data) {
    action.manager = linkText(data, "manager");
    action.croupier = linkText(data, "croupier");
    action.playersNum = integer(data, "players_num");
}

static void read(ZrAccountActionVO& action, const Value& data) {
    action.chips = real(data, "chips");
    action.lockedChips = real(data, "locked_chips");
    // Read with mapInText, like a player's payload, whereas the payment and the notification take
    // theirs from the message as it is.
    action.payload = mapInText(data, "payload");
    action.reason = text(data, "reason");
    action.locks = all<ZrManagerAndCroupierVO>(data["locks"]);
}

static void read(ZrInvitePubActionVO& action, const Value& data) {
    // The fields lie inside the map under "data" and not at the top level, so all the lookups
    // below go to invitation.
    const Value invitation = mapInText(data, "data");
    action.friendId = text(invitation, "socId");
    action.manager = text(invitation, "manager");
    action.croupier = text(invitation, "croupier");
    action.croupiers_user = real(invitation, "croupiers_user");
    action.payload = invitation["payload"];
}

static void read(ZrPaymentCompletePubActionVO& action, const Value& data) {
    action.payload = data["payload"];
    action.user_data = data["user"];
    action.payment_type = text(data, "type");
    // Reads from the payload stored above, so that assignment has to come first.
    action.got_status_points = real(action.payload["status_points"], "got");
    action.total_status_points = real(action.payload["status_points"], "total");
}

static void read(ZrEventPubActionVO& action, const Value& data) {
    action.title = text(data, "title");
    action.text = text(data, "text");
    action.textId = text(data, "text_id");
    action.image = text(data, "image");
    action.style = integer(data, "style");
    action.gn = text(data, "gn");
    action.userData = data["userdata"];
    action.action = text(data, "action");
}

static void read(ZrPromoPubActionVO& action, const Value& data) { action.promo = data["promo"]; }

static void read(ZrInboxPubActionVO& action, const Value& data) {
    // Kept as requestType because type is the action's own name, which parseAction sets. The
    // notification below does the same, and the payment uses payment_type.
    action.requestType = text(data, "type");
    action.attributes = data["attributes"];
    action.id = text(data, "id");
}

static void read(ZrSysNotificationPubActionVO& action, const Value& data) {
    action.requestType = text(data, "type");
    action.friendId = text(data, "friendId");
    action.socId = text(data, "socId");
    action.payload = data["payload"];
}

static void read(ZrSpinsPubActionVO& action, const Value& data) {
    action.freeSpins = real(data, "free_spins");
    action.spins = real(data, "spins");
}

static void read(ZrFriendPubActionVO& action, const Value& data) {
    action.userId = text(data, "userId");
    action.isOnline = flag(data, "online");
}

static void read(ZrUserDeletePubActionVO& action, const Value& data) {
    // The server calls the deleted user "friendId"; the record holds the id as userId, as the
    // friend action does.
    action.userId = text(data, "friendId");
    action.status = flag(data, "status");
}

static void read(ZrKtrPubActionVO& action, const Value& data) { action.param = linkText(data, "param"); }
static void read(ZrNewStatusPubActionVO& action, const Value& data) { action.status = linkText(data, "sp_step"); }
// The mission's fields lie at the top level of the message, so the parser gets the whole of it.
static void read(ZrSmPubActionVO& action, const Value& data) { action.missionVO = parseJourneyMission(data); }

static void read(ZrChatDealerActionVO& action, const Value& data) {
    action.textId = linkText(data, "textId");
    action.data = data["data"];
}

static void read(ZrBraceletTournamentEndVO& action, const Value& data) {
    action.place = integer(data, "place");
    action.gotChips = real(data, "gotChips");
    action.manager = linkText(data, "manager");
    // Gold bars come in a map of their own with the amount won and the amount left, while chips
    // and bracelets stand at the top level.
    action.gotGoldBars = integer(data["goldbars"], "got");
    action.remainingGoldBars = integer(data["goldbars"], "remaining");
    action.gotBracelets = integer(data, "gotBracelets");
    action.braceletTickets = data["user"]["bracelet_tickets"];
}

static void read(ZrGiftPubActionVO& action, const Value& data) { action.gift = data["gift"]; }

namespace {

// The overload of read is chosen at compile time from T. A kind without one falls back to the
// overload of its nearest base, in the end to the empty one for ZrActionVO, as the ping does.
template <class T> Ref<ZrActionVO> decode(const Value& data) {
    const auto action = std::make_shared<T>();
    // Tested at compile time: a kind gets the player, and below it the rules, simply by having a
    // member of that name.
    if constexpr (requires { action->player; }) action->player = one<ZrPlayerVO>(data["player"]);
    if constexpr (requires { action->info; }) action->info = infoOf(data);
    // Runs after the shared fields, so a kind's own reader finds player and info already set and
    // could replace them.
    read(*action, data);
    return action;
}

// Ties each message name to its decoder. A new kind needs an entry here and, if it has fields of
// its own, a read overload above. If the overload is forgotten the code still compiles, since a
// base's reader takes over, and the new fields keep their defaults. The search takes the first
// match, so a second entry with the same name would never be reached.
constexpr std::pair<std::string_view, Ref<ZrActionVO> (*)(const Value&)> KINDS[] = {
    {ZrIncomingAction::SITIN, decode<ZrSitinActionVO>},
    {ZrIncomingAction::START, decode<ZrStartActionVO>},
    {ZrIncomingAction::START_2, decode<ZrStart2ActionVO>},
    {ZrIncomingAction::STATE, decode<ZrStateActionVO>},
    {ZrIncomingAction::ACT, decode<ZrActActionVO>},
    {ZrIncomingAction::BLINDS, decode<ZrBlindsActionVO>},
    {ZrIncomingAction::DEALED, decode<ZrDealedActionVO>},
    {ZrIncomingAction::CARD, decode<ZrCardActionVO>},
    {ZrIncomingAction::FLOP, decode<ZrFlopActionVO>},
    {ZrIncomingAction::TURN, decode<ZrTurnActionVO>},
    {ZrIncomingAction::RIVER, decode<ZrRiverActionVO>},
    {ZrIncomingAction::END, decode<ZrEndActionVO>},
    {ZrIncomingAction::BUYIN, decode<ZrBuyinActionVO>},
    {ZrIncomingAction::BR, decode<ZrBrActionVO>},
    {ZrIncomingAction::SITOUT, decode<ZrSitoutActionVO>},
    {ZrIncomingAction::BACK, decode<ZrBackActionVO>},
    {ZrIncomingAction::LEAVE, decode<ZrLeaveActionVO>},
    {ZrIncomingAction::STANDUP, decode<ZrStandupActionVO>},
    {ZrIncomingAction::BET, decode<ZrBetActionVO>},
    {ZrIncomingAction::CALL, decode<ZrCallActionVO>},
    {ZrIncomingAction::FOLD, decode<ZrFoldActionVO>},
    {ZrIncomingAction::RAISE, decode<ZrRaiseActionVO>},
    {ZrIncomingAction::CHECK, decode<ZrCheckActionVO>},
    {ZrIncomingAction::ALLIN, decode<ZrAllinActionVO>},
    {ZrIncomingAction::HANDOFF, decode<ZrHandoffActionVO>},
    {ZrIncomingAction::CHAT, decode<ZrChatActionVO>},
    {ZrIncomingAction::INFO, decode<ZrInfoActionVO>},
    {ZrIncomingAction::ACCOUNT, decode<ZrAccountActionVO>},
    {ZrIncomingAction::GIFT_PUB, decode<ZrGiftPubActionVO>},
    {ZrIncomingAction::INVITE_PUB, decode<ZrInvitePubActionVO>},
    {ZrIncomingAction::RESERVED, decode<ZrReservedActionVO>},
    {ZrIncomingAction::REBUY, decode<ZrRebuyActionVO>},
    {ZrIncomingAction::SHOW, decode<ZrShowActionVO>},
    {ZrIncomingAction::SHOWDOWN, decode<ZrShowdownActionVO>},
    {ZrIncomingAction::PING, decode<ZrPingActionVO>},
    {ZrIncomingAction::WAITER, decode<ZrWaiterActionVO>},
    {ZrIncomingAction::ERROR, decode<ZrErrorActionVO>},
    {ZrIncomingAction::FREE, decode<ZrFreeActionVO>},
    {ZrIncomingAction::BLINDS_CHANGE, decode<ZrBlindsChangeVO>},
    {ZrIncomingAction::TOURNAMENT_END, decode<ZrTournamentEndVO>},
    {ZrIncomingAction::HOT_TABLE, decode<ZrHotTableActionVO>},
    {ZrIncomingAction::PAYMENT_COMPLETE_PUB, decode<ZrPaymentCompletePubActionVO>},
    {ZrIncomingAction::EVENT_PUB, decode<ZrEventPubActionVO>},
    {ZrIncomingAction::TABLELIST_STATUS, decode<ZrTableListStatusActionVO>},
    {ZrIncomingAction::TABLELIST_UPDATE, decode<ZrTableListUpdateActionVO>},
    {ZrIncomingAction::PROMO_PUB, decode<ZrPromoPubActionVO>},
    {ZrIncomingAction::INBOX_PUB, decode<ZrInboxPubActionVO>},
    {ZrIncomingAction::RATE_US_PUB, decode<ZrRateUsActionVO>},
    {ZrIncomingAction::SYS_NOTIFICATION_PUB, decode<ZrSysNotificationPubActionVO>},
    {ZrIncomingAction::SPINS_PUB, decode<ZrSpinsPubActionVO>},
    {ZrIncomingAction::FRIEND_PUB, decode<ZrFriendPubActionVO>},
    {ZrIncomingAction::KTR_PUB, decode<ZrKtrPubActionVO>},
    {ZrIncomingAction::NEW_STATUS_PUB, decode<ZrNewStatusPubActionVO>},
    {ZrIncomingAction::USER_DELETE_PUB, decode<ZrUserDeletePubActionVO>},
    {ZrIncomingAction::SM_INIT_PUB, decode<ZrSmInitPubActionVO>},
    {ZrIncomingAction::SM_UPDATE_PUB, decode<ZrSmUpdatePubActionVO>},
    {ZrIncomingAction::DASH, decode<ZrDashActionVO>},
    {ZrIncomingAction::NOW_DASH, decode<ZrNowDashActionVO>},
    {ZrIncomingAction::CHAT_DEALER, decode<ZrChatDealerActionVO>},
    {ZrIncomingAction::PAYLOAD, decode<ZrPayloadActionVO>},
    {ZrIncomingAction::BRACELET_TOURNAMENT_END, decode<ZrBraceletTournamentEndVO>},
    {ZrIncomingAction::HANDPARAM, decode<ZrHandParamVO>},
};

}  // namespace

// Does not return null: a message with an unknown name becomes a plain ZrActionVO that carries
// just its type and source, so receivers can pass over it or look into the source themselves.
Ref<const ZrActionVO> parseAction(const Value& data) {
    const std::string type = linkText(data, "a");
    const auto* kind = std::ranges::find(KINDS, type, [](const auto& entry) { return entry.first; });
    const auto action = kind == std::end(KINDS) ? std::make_shared<ZrActionVO>() : kind->second(data);
    // Set after decoding and for unknown kinds too, so it holds the name as the server sent it,
    // whatever the kind's reader did.
    action->type = type;
    // The whole message stays with the action, so keys that no reader takes can still be reached.
    action->source = data;
    return action;
}

}  // namespace poker
