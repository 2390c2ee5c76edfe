// Requests in the inbox, friends, avatars, the gift shop's tabs and the reward for signing in to the social network.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

// Plain records for requests, friends, avatars and gifts, with the constants that sort them and
// the parsers that build them. A parser fills a record once and returns it through a Ref to const,
// so the interface can hold it without copying. The type of a request is compared with the
// constants of RequestType, whose groups overlap on purpose of use: one type may be both
// collectable and of the system. Text fields can be unset, plain strings cannot, and numbers with
// UNSET as default differ from those that start at 0. EventPubVO is only declared, which is enough
// for a Ref; code that reads its fields must include its definition.
struct EventPubVO;

// The kinds of requests, and the groups that decide how the inbox treats each.
namespace RequestType {
inline constexpr std::string_view LEADERBOARD = "leaderboard";
inline constexpr std::string_view INVITE_CONFIRM = "invite_confirm";
inline constexpr std::string_view INVITE_BY_TABLE = "invite_by_table";
inline constexpr std::string_view COLLECT_GIFT = "collect_gift";
inline constexpr std::string_view COLLECT_SYSTEM_GIFT = "collect_system_gift";
inline constexpr std::string_view COLLECT_ACTIONLINK = "collect_actionLink";
inline constexpr std::string_view COLLECT_GIFTCODE = "collect_giftCode";
inline constexpr std::string_view BONUS_BY_INVITE = "bonus_by_invite";
inline constexpr std::string_view MERGE_ACCOUNT = "merge_account";
inline constexpr std::string_view SHARE_SYSTEM = "share_system";
inline constexpr std::string_view TEST = "test";
// In none of the groups below, so a lookup in them does not find it.
inline constexpr std::string_view CONFIRM_YOU = "confirm_you";
inline constexpr std::string_view BONUS_AUTORECHARGE = "bonus_autorecharge";
inline constexpr std::string_view SM_NEW_STAR = "sm_new_star";
// The spelling is part of the data that is matched; correcting it here would stop such requests
// from being recognized.
inline constexpr std::string_view COLLECT_DAYLI_BONUS = "collect_dayli_bonus";
inline constexpr std::string_view COLLECT_FREESPINS = "collect_freespins";
inline constexpr std::string_view VELTO_USER_GIFT = "velto_user_gift";
inline constexpr std::string_view CUSTOM_GIFT = "custom_gift";

// Has no type in common with collectAndShareTypes. COLLECT_GIFT is also in
// collectAndSendBackTypes, so code that tests several groups gets a result that depends on the
// order of its tests.
inline constexpr std::array collectOnlyTypes{COLLECT_GIFT,      COLLECT_SYSTEM_GIFT, COLLECT_ACTIONLINK,
                                             COLLECT_GIFTCODE,  BONUS_AUTORECHARGE,  COLLECT_DAYLI_BONUS,
                                             COLLECT_FREESPINS, VELTO_USER_GIFT,     CUSTOM_GIFT};
inline constexpr std::array collectAndShareTypes{LEADERBOARD, BONUS_BY_INVITE, MERGE_ACCOUNT, SHARE_SYSTEM,
                                                 TEST,        SM_NEW_STAR};
inline constexpr std::array collectAndSendBackTypes{COLLECT_GIFT};
inline constexpr std::array socialTypes{INVITE_CONFIRM, INVITE_BY_TABLE};
// Cuts across the groups above: MERGE_ACCOUNT is also shared, COLLECT_GIFTCODE also only
// collected. COLLECT_SYSTEM_GIFT is not in it in spite of its name.
inline constexpr std::array systemTypes{LEADERBOARD,  COLLECT_ACTIONLINK, COLLECT_GIFTCODE, MERGE_ACCOUNT,
                                        SHARE_SYSTEM, BONUS_AUTORECHARGE, SM_NEW_STAR,      COLLECT_DAYLI_BONUS};
}  // namespace RequestType

namespace AvatarType {
inline constexpr std::string_view FACE = "face", FLAG = "flag", LUXURY = "luxury";
}

// How the user and another player stand to each other.
namespace FriendsStatus {
// The values start at 1, so the default 0 of statusFriend matches none of them.
inline constexpr int CONFIRMED = 1, RECEIVED = 2, WAITS = 3;
}

// The body of a request, whose meaning depends on the request's type. Fields that do not belong to
// that type keep their unset or zero values.
struct RequestAttributesVO {
    // What a shared request tells of.
    static constexpr std::string_view SHARE_SYSTEM_ACTION_LEVEL_UP = "level_up";
    // These two values are named after the detail they tell of, a hand or a place, not after the
    // event as the others are.
    static constexpr std::string_view SHARE_SYSTEM_ACTION_WIN_WITH_COMBINATION = "hand_id";
    static constexpr std::string_view SHARE_SYSTEM_ACTION_WIN_SNG = "place_sng";
    static constexpr std::string_view SHARE_SYSTEM_ACTION_BIG_WIN = "big_win";
    static constexpr std::string_view SHARE_SYSTEM_ACTION_MISSION_COMPLETE = "mission_complete";

    Text userId, socId, first_name;
    double amount = UNSET;
    Text product;  // "spins", "vip", else chips
    // Null unless the data holds an event publication.
    Ref<const EventPubVO> eventPubVO;
    Text action;
    Value userdata;
    unsigned place = 0;
    Value payload;
    Text textId, imageId;
    Value textVars;
};

// The envelope of a request: who, what kind, when, and whether it is already collected. Test
// attributesVO before reading through it.
struct RequestVO {
    Text id, userId, type;
    Ref<const RequestAttributesVO> attributesVO;  // none for one that a push has added
    double date = UNSET;
    bool collected = false;
    // Place in the parsed list, from 0; it is given by the caller, not by the server, and is no
    // lasting id.
    int orderId = 0;
};

struct UserTableGiftsVO {
    Value data;  // gift ids by tab of the shop
};

struct FbConnectVO {
    double defaultPrise = UNSET, extraPrise = UNSET;
};

// Relation and profile in one flat record. The strings are never unset, so a missing name and an
// empty one look alike.
struct FriendProfileVO {
    std::string userId, from;
    int statusFriend = 0;  // FriendsStatus
    std::string photo, lastName, firstName;
    double chips = UNSET, level = UNSET;
    std::string croupier, manager, type, yourStatusInFriend;  // the table where the friend sits
    bool online = false;
    double lastGame = 0, lastLog = UNSET;
    int numPlayers = 0;
    double giftNextSend = UNSET;
    std::string socId;
    // smWins is derived from the other two when parsing. -1 means that the friend is not on the
    // journey, which differs from 0 wins.
    int smStar = 0, smStep = 0, smWins = -1;
    bool sitinAllowed = false;
    double vipExpiration = 0;
};

// The avatar as the server describes it; what the shop works out for the player is in
// AvatarBundleVO.
struct AvatarVO {
    Text id, type;
    bool bought = false;
    double priceChips = UNSET;
    int serviceId = 0, level = 0;
};

// One row of the avatar shop.
struct AvatarBundleVO {
    // The shared record stays const; the fields beside it belong to this row alone, so selecting a
    // row does not touch the avatar.
    Ref<const AvatarVO> avatarVO;
    Text url, name;
    bool owned = false, available = false;
    double price = UNSET;
    bool buyForChips = false, selected = false;
};

Records<RequestVO> parseRequests(const Value& data);
// For a single request the caller chooses orderId; parseRequests passes the place in its list.
Ref<const RequestVO> parseRequest(const Value& data, int orderId);
Ref<const RequestAttributesVO> parseRequestAttributes(const Value& data);
Ref<const UserTableGiftsVO> parseUserTableGifts(const Value& data);
Ref<const FbConnectVO> parseFbConnect(const Value& data);
Ref<const FriendProfileVO> parseFriendProfile(const Value& data);
Records<AvatarVO> parseAvatars(const Value& data);

}  // namespace poker
