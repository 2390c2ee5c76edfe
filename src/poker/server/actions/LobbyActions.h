// What the game server says outside a table's hand: the way from table to table, the balance, and pushes to the user.
#pragma once

#include "poker/model/records/MiniGames.h"
#include "poker/server/actions/IZrIncomingActionHandler.h"
#include "poker/server/actions/TableRecords.h"

namespace poker {

// From a table kind's manager. "to" is a croupier; empty: there is no place.
struct ZrHandoffActionVO : ZrActionVO {
    std::string from, to;
};
struct ZrHotTableActionVO : ZrActionVO {
    std::string from, to;
};
struct ZrDashActionVO : ZrActionVO {
    std::string from, to;
};
struct ZrNowDashActionVO : ZrActionVO {
    double timeout = UNSET;
};

struct ZrTableListStatusActionVO : ZrActionVO {
    Records<ZrTableListManagerVO> managers;
};
struct ZrTableListUpdateActionVO : ZrActionVO {
    std::string manager, croupier;
    int playersNum = 0;
};

namespace AccountReason {
inline constexpr std::string_view GAME_END = "game_end", UNLOCK = "unlock";
}

struct ZrAccountActionVO : ToTable<&IZrIncomingActionHandler::account> {
    double chips = UNSET, lockedChips = UNSET;
    Value payload;
    Text reason;                            // "buyin", "rebuy", "unlock", "addon", "game_end" ...
    Records<ZrManagerAndCroupierVO> locks;  // the tables that hold the user's chips
};

// A friend asks the user to his table. The game makes one itself to follow a friend.
struct ZrInvitePubActionVO : ZrActionVO {
    Text friendId, manager, croupier;
    double croupiers_user = UNSET;  // players at the table
    Value payload;                  // the friend's profile
};

// Somebody wants to be friends. Made from a request of the inbox.
struct ZrInviteConfirmPubActionVO : ZrActionVO {
    Text userSenderId, friendRecipientId, userSenderName;
    Text giftId;  // the request, to answer it
    Value payload;
};

struct ZrPaymentCompletePubActionVO : ZrActionVO {
    Value payload, user_data;
    Text payment_type;  // "chips", "packs" or "vip"
    double got_status_points = UNSET, total_status_points = UNSET;
};

struct ZrEventPubActionVO : ZrActionVO {
    Text title, text, textId, image;
    int style = 0;
    Text gn;
    Value userData;
    Text action;
};

struct ZrPromoPubActionVO : ZrActionVO {
    Value promo;
};

struct ZrInboxPubActionVO : ZrActionVO {
    Text requestType;
    Value attributes;
    Text id;
};

struct ZrSysNotificationPubActionVO : ZrActionVO {
    Text requestType, friendId, socId;
    Value payload;
};

struct ZrSpinsPubActionVO : ZrActionVO {
    double freeSpins = UNSET, spins = UNSET;
};

struct ZrFriendPubActionVO : ZrActionVO {
    Text userId;
    bool isOnline = false;
};

struct ZrUserDeletePubActionVO : ZrActionVO {
    Text userId;
    bool status = false;  // it was a friend who is online
};

struct ZrKtrPubActionVO : ZrActionVO {
    std::string param;
};

struct ZrNewStatusPubActionVO : ZrActionVO {
    std::string status;
};

struct ZrSmPubActionVO : ZrActionVO {
    Ref<const JourneyMissionVO> missionVO;
};
struct ZrSmInitPubActionVO : ZrSmPubActionVO {};
struct ZrSmUpdatePubActionVO : ZrSmPubActionVO {};

struct ZrChatDealerActionVO : ZrActionVO {
    std::string textId;
    Value data;  // for the line's placeholders
};

struct ZrBraceletTournamentEndVO : ToTable<&IZrIncomingActionHandler::braceletTournamentEnd> {
    int place = 0;
    double gotChips = UNSET;
    std::string manager;
    int gotGoldBars = 0, remainingGoldBars = 0, gotBracelets = 0;
    Value braceletTickets;
};

struct ZrRateUsActionVO : ZrActionVO {};

struct ZrGiftPubActionVO : ZrActionVO {
    Value gift;
};

}  // namespace poker
