// What happens at one table.
#pragma once

#include "poker/model/records/TableGifts.h"
#include "poker/server/actions/IZrIncomingActionHandler.h"
#include "poker/server/actions/TableRecords.h"

namespace poker {

// Builds the records of a table's events in layers. Plain bases hold the fields that several kinds
// share, such as a player's chips, a street's cards, the rules or the state of a hand. ToTable
// lays the call of one IZrIncomingActionHandler operation over a base, so applyTo on such a record
// reaches the table. Records that derive from a base directly, such as ZrStart2ActionVO and
// ZrShowActionVO, do nothing in applyTo. Chip amounts declared here start as UNSET and not as 0.
struct ZrBasePlayerActionVO : ZrActionVO {
    Ref<const ZrPlayerVO> player;
    double bet = UNSET;    // the chips that this action puts in
    double pot = UNSET;    // the player's bets of the street
    double stack = UNSET;  // what is left
};
// The six moves add no fields of their own: the type alone tells them apart, and the second
// argument of ToTable puts the shared chip fields under each.
struct ZrFoldActionVO : ToTable<&IZrIncomingActionHandler::fold, ZrBasePlayerActionVO> {};
struct ZrCheckActionVO : ToTable<&IZrIncomingActionHandler::check, ZrBasePlayerActionVO> {};
struct ZrCallActionVO : ToTable<&IZrIncomingActionHandler::call, ZrBasePlayerActionVO> {};
struct ZrAllinActionVO : ToTable<&IZrIncomingActionHandler::allin, ZrBasePlayerActionVO> {};
struct ZrBetActionVO : ToTable<&IZrIncomingActionHandler::bet, ZrBasePlayerActionVO> {};
struct ZrRaiseActionVO : ToTable<&IZrIncomingActionHandler::raise, ZrBasePlayerActionVO> {};

// Carries only the new cards, so a receiver that wants the whole board has to keep the earlier
// ones: a flop brings three, the turn and the river one each.
struct ZrStreetActionVO : ZrActionVO {
    Cards cards;  // that this street adds
    Records<ZrPotVO> pots;
};
struct ZrFlopActionVO : ToTable<&IZrIncomingActionHandler::flop, ZrStreetActionVO> {};
struct ZrTurnActionVO : ToTable<&IZrIncomingActionHandler::turn, ZrStreetActionVO> {};
struct ZrRiverActionVO : ToTable<&IZrIncomingActionHandler::river, ZrStreetActionVO> {};

// Tells about the table's rules.
struct IZrInfoActionVO : ZrActionVO {
    Ref<const ZrInfoVO> info;
};
struct ZrBaseStateActionVO : IZrInfoActionVO {
    std::string gameID;  // the hand's number
    Cards board;
};
struct ZrGameStateActionVO : ZrBaseStateActionVO {
    Records<ZrPlayerGameStateVO> playersStates;
    Records<ZrPotVO> pots;
};
struct ZrStartActionVO : ToTable<&IZrIncomingActionHandler::start, ZrGameStateActionVO> {};
// Holds what a start holds and also whose turn it is, but without ToTable: applyTo stays empty and
// start isn't called for it.
struct ZrStart2ActionVO : ZrGameStateActionVO {
    std::string currentPlayer;
};
// The whole table. Nothing counts before the first one.
struct ZrStateActionVO : ToTable<&IZrIncomingActionHandler::state, ZrGameStateActionVO> {
    std::string state;  // ZrRoomStates
    std::string currentPlayer;
};
// Built on ZrBaseStateActionVO and not on ZrGameStateActionVO, because playersStates and pots have
// richer elements here: the players add the made hand and the money returned, the pots add winners
// and gain.
struct ZrEndActionVO : ToTable<&IZrIncomingActionHandler::end, ZrBaseStateActionVO> {
    Records<ZrPlayerEndStateVO> playersStates;
    Records<ZrWinPotVO> pots;
};

// These three bring nothing but the table's rules in info; what happened is told by the type.
struct ZrBuyinActionVO : ToTable<&IZrIncomingActionHandler::buyin, IZrInfoActionVO> {};
struct ZrRebuyActionVO : ToTable<&IZrIncomingActionHandler::rebuy, IZrInfoActionVO> {};
struct ZrBlindsChangeVO : ToTable<&IZrIncomingActionHandler::blindsChange, IZrInfoActionVO> {};
struct ZrSitinActionVO : ToTable<&IZrIncomingActionHandler::sitin, IZrInfoActionVO> {
    Ref<const ZrPlayerStateVO> playerState;
};
struct ZrErrorActionVO : ToTable<&IZrIncomingActionHandler::error, IZrInfoActionVO> {
    int code = 0;  // ZrErrorCodes
    Text reason;
};

// For events of one player that need no chip fields. A record that does need a stack, such as
// ZrBrActionVO or ZrActActionVO, adds its own.
struct ZrOnePlayerActionVO : ZrActionVO {
    Ref<const ZrPlayerVO> player;
};
struct ZrBackActionVO : ToTable<&IZrIncomingActionHandler::back, ZrOnePlayerActionVO> {};
struct ZrSitoutActionVO : ToTable<&IZrIncomingActionHandler::sitout, ZrOnePlayerActionVO> {};
struct ZrBrActionVO : ToTable<&IZrIncomingActionHandler::br, ZrOnePlayerActionVO> {
    double stack = UNSET;
};
struct ZrCardActionVO : ToTable<&IZrIncomingActionHandler::card, ZrOnePlayerActionVO> {
    std::string card;
};
struct ZrChatActionVO : ToTable<&IZrIncomingActionHandler::chat, ZrOnePlayerActionVO> {
    std::string message;
};
struct ZrLeaveActionVO : ToTable<&IZrIncomingActionHandler::leave, ZrOnePlayerActionVO> {
    std::string reason;
};
struct ZrStandupActionVO : ToTable<&IZrIncomingActionHandler::standup, ZrOnePlayerActionVO> {
    std::string reason;
};
struct ZrShowActionVO : ZrOnePlayerActionVO {
    Cards hole;
};
// Each entry of acts is one choice with its own smallest and largest amount. The stack and the
// time stand beside the list, once for all choices.
struct ZrActActionVO : ToTable<&IZrIncomingActionHandler::act, ZrOnePlayerActionVO> {
    Records<ZrActVO> acts;
    double stack = UNSET, timeToAct = UNSET;  // seconds
};

// One small blind but a list of big ones, as several players can post a big blind in the same
// hand.
struct ZrBlindsActionVO : ToTable<&IZrIncomingActionHandler::blinds> {
    Ref<const ZrBlindVO> smallBlind;
    Records<ZrBlindVO> bigBlinds;
};
struct ZrReservedActionVO : ToTable<&IZrIncomingActionHandler::reserved> {
    int seatNumber = 0;
};
struct ZrFreeActionVO : ToTable<&IZrIncomingActionHandler::freeSeat> {
    unsigned seatNumber = 0;
};
struct ZrWaiterActionVO : ZrActionVO {
    int position = 0;
};
struct ZrInfoActionVO : ToTable<&IZrIncomingActionHandler::info> {
    int msgId = 0;
};
struct ZrTournamentEndVO : ToTable<&IZrIncomingActionHandler::tournamentEnd> {
    int rank = 0;
    double prize = UNSET;
};
struct ZrPingActionVO : ToTable<&IZrIncomingActionHandler::ping> {};
// Both are told apart by type only and, without ToTable, do nothing in applyTo.
struct ZrDealedActionVO : ZrActionVO {};
struct ZrShowdownActionVO : ZrActionVO {};

// A player's profile has changed. A gift, a like and a tip for the dealer travel in it.
struct ZrPayloadActionVO : ToTable<&IZrIncomingActionHandler::payload> {
    Ref<const ZrPlayerStateVO> playerState;
    // The gift, likeData and dealerTipVO each have a field of their own. Nothing in the type keeps
    // several of them, or none, from being filled.
    Ref<const TableGiftVO> tableGiftVO;
    std::vector<std::string> idsReceivers;
    std::string idSender;
    Text uniqId = "";  // of this sending
    Value likeData;    // "from" and "sendTime"
    Ref<const DealerTipVO> dealerTipVO;
};

// How strong the user's cards are on a board.
struct ZrHandParamVO : ToTable<&IZrIncomingActionHandler::handParam> {
    Text pocket, board;
    Text bd;     // class of the board: "3fd", "4fd", "3sd", "4sd"
    int cb = 0;  // combination of the board alone
    double ebh_hand = UNSET, ebh_level = UNSET, odds = UNSET;
};

}  // namespace poker
