// All that the game asks of the HTTP server: one line for each path.
#pragma once

#include "poker/server/http/BaseServerConnector.h"
#include "poker/tracking/IDeviceInfoFactory.h"
#include "poker/tracking/ITrackingInfoFactory.h"

namespace poker {

// Turns each request of the game into a path and named fields. Most methods do so in one line
// through call(), which keeps the default options: session key, user id and signature. Logins,
// purchases, ping and sendRequest need other fields or options and are written out in the source
// file. Each public method returns the id by which its request can be cleared, and the answer
// arrives through reply. Paths and field names are agreed with the server, so a method can be
// renamed here, but not the texts it sends.
class ServerConnector : public BaseServerConnector {
    using Id = const std::string&;
    using Ids = const std::vector<std::string>&;

public:
    // Login and start.
    RequestId authLogin(const Reply& reply = {});
    // Sends the session key, which authLogin leaves out.
    RequestId userGetLoginData(const Reply& reply = {});
    // Both go in as they are, inside the request's own JSON; the logins send deviceInfo as JSON
    // text within a field.
    RequestId updateKTRInfo(const Value& deviceInfo, const Value& trackingInfo, const Reply& reply = {}) {
        return call("user/updateKTRInfo", {{"deviceInfo", deviceInfo}, {"trackingInfo", trackingInfo}}, reply);
    }
    RequestId setActualSNData(const Value& userData, const Reply& reply = {}) {
        return call("user/setActualSNData", {{"userData", userData.write()}}, reply);
    }
    // The ids stay a list here, where setUserInvite joins them into one text.
    RequestId setActualFriendsList(Ids socIds, const Reply& reply = {}) {
        return call("user/setActualFriendsList", {{"getFriendList", texts(socIds)}}, reply);
    }
    // By default neither dataHandler nor errorHandler hears of a ping. A Reply of the caller's own
    // starts with both switched on, so it must switch them off itself.
    RequestId ping(const Text& id = {}, bool loginSuccess = false,
                   const Reply& reply = {.useDataHandler = false, .useErrorHandler = false});

    // The user's account, profile and avatar.
    RequestId getUser(const Reply& reply = {}) { return call("user/getUser", {}, reply); }
    RequestId getPoints(const Reply& reply = {}) { return call("user/getPoints", {}, reply); }
    RequestId userRename(const std::string& newName, const Reply& reply = {}) {
        return call("user/reName", {{"newNameString", newName}}, reply);
    }
    RequestId setPushNotification(bool isOn, const Reply& reply = {}) {
        // The flag travels as 1 or 0, while setDisplayBracelets passes its bool on unchanged.
        return call("user/push", {{"on", isOn ? 1 : 0}}, reply);
    }
    RequestId avatar_getAllAvatarIds(const Reply& reply = {}) { return call("avatar/getAllAvatarIds", {}, reply); }
    RequestId avatar_changeAvatar(Id avatarId, const Reply& reply = {}) {
        return call("avatar/changeAvatar", {{"avatarId", avatarId}}, reply);
    }
    RequestId avatar_buy(Id avatarId, const Reply& reply = {}) {
        return call("avatar/buy", {{"avatarId", avatarId}}, reply);
    }
    RequestId setDisplayBracelets(bool isShown, const Reply& reply = {}) {
        return call("avatar/setDisplayBracelets", {{"display_bracelets", isShown}}, reply);
    }
    // Only for the service of the user's flags.
    RequestId setFlashParams(const Value& params, const Reply& reply = {}, const Handler& finished = {}) {
        // finished runs when the request has ended, even if it was cleared; the other public
        // methods have no way to pass it.
        return call("user/setFlashParams", {{"values", params}}, reply, finished);
    }

    // Store.
    RequestId getActualPriceList(const Reply& reply = {}) { return call("user/getActualPriceList", {}, reply); }
    // productId is a number here and a text in googlePlayVerifyPurchase.
    RequestId product_select(int productId, const std::string& bundleId, const Reply& reply = {}) {
        return call("product/select", {{"productId", productId}, {"bundleId", bundleId}}, reply);
    }
    // The receipt goes with device and tracking details, which verify() adds.
    RequestId googlePlayVerifyPurchase(Id orderId, Id productId, const std::string& purchaseToken,
                                       const Reply& reply = {});
    RequestId amazonVerifyPurchase(Id amazonUserId, Id receiptId, const Reply& reply = {});
    RequestId triggerActions_call(const std::string& promoType, const Reply& reply = {}) {
        return call("triggerActions/call", {{"type", promoType}}, reply);
    }
    RequestId hintsDisplayPromoCatch(const Reply& reply = {}) { return call("hints/displayPromoCatch", {}, reply); }
    RequestId setFlashSale(const Reply& reply = {}) { return call("user/setFlashSale", {}, reply); }
    RequestId like(bool liked, const Reply& reply = {}) { return call("user/like", {{"liked", liked ? 1 : 0}}, reply); }

    // Friends and other players.
    RequestId friendsService_getListFriendsProfiles(int page, const Reply& reply = {}) {
        return call("friendsV2/getFriendProfiles", {{"page", page}}, reply);
    }
    RequestId friendsService_countFriendsOnline(const Reply& reply = {}) {
        return call("friendsV2/countFriendsOnline", {}, reply);
    }
    RequestId getFriend(Id friendId, const Reply& reply = {}) {
        return call("friendsV2/getProfile", {{"friendId", friendId}}, reply);
    }
    RequestId addToFriends(Id friendId, const Reply& reply = {}) {
        return call("friendsV2/add", {{"friendId", friendId}}, reply);
    }
    RequestId friendsService_delete(Id friendId, const Reply& reply = {}) {
        return call("friendsV2/delete", {{"friendId", friendId}}, reply);
    }
    RequestId respect(Id userId, const Reply& reply = {}) {
        // The player's id travels as friendId, and isLiked is fixed to true: this method can give
        // a like but not take it back.
        return call("friendsV2/like", {{"friendId", userId}, {"isLiked", true}}, reply);
    }
    RequestId report(Id userId, const Reply& reply = {}) {
        return call("friendsV2/report", {{"friendId", userId}}, reply);
    }

    // Invitations.
    RequestId inviteFriend(Id friendId, Id manager, Id croupier, const Reply& reply = {}) {
        // Three texts in a row: keep the order friend, manager, croupier, as a swapped pair still
        // compiles.
        return call("user/inviteFriend", {{"friendId", friendId}, {"manager", manager}, {"croupier", croupier}}, reply);
    }
    RequestId inviteFriendInGame(Id friendId, const Reply& reply = {}) {
        return call("user/inviteFriendInGame", {{"friendId", friendId}}, reply);
    }
    RequestId setUserInvite(Ids socIds, const Reply& reply = {}) {
        // {"7", "9"} goes out as "7,9", so an id that held a comma would look like two.
        return call("user/setUserInvite", {{"socIds", joined(socIds)}}, reply);
    }

    // Gifts.
    RequestId getUserGifts(const Reply& reply = {}) { return call("simpleGift/getUserGifts", {}, reply); }
    RequestId getAvailableGifts(const Reply& reply = {}) { return call("simpleGift/getAvailableGifts", {}, reply); }
    RequestId sendGifts(Id giftId, Ids friendIds, const Reply& reply = {}) {
        // The gift's field is _id here but giftId in the gifts/ calls, and friendIds is a list
        // here but a joined text in gifts_sendGift.
        return call("simpleGift/send", {{"_id", giftId}, {"friendIds", texts(friendIds)}}, reply);
    }
    // Takes the friends first and the gift second, the other way round from sendGifts. Without a
    // giftId the word "default" is sent.
    RequestId gifts_sendGift(Ids friendIds, Id giftId = "default", const Reply& reply = {}) {
        return call("gifts/sendGift", {{"friendIds", joined(friendIds)}, {"giftId", giftId}}, reply);
    }
    // No friend ids are sent; the path alone says that all are meant.
    RequestId gifts_sendGiftAllFriends(Id giftId = "default", const Reply& reply = {}) {
        return call("gifts/sendGiftAllFriends", {{"giftId", giftId}}, reply);
    }

    // Inbox.
    RequestId inbox_getAllRequests(const Reply& reply = {}) { return call("inbox/getAllRequests", {}, reply); }
    RequestId inbox_collectRequest(Ids giftIds, const Reply& reply = {}) {
        return call("inbox/collectRequest", {{"giftIds", joined(giftIds)}}, reply);
    }
    // Sends the same field as inbox_collectRequest; just the path tells removing from collecting.
    RequestId inbox_removeRequest(Ids giftIds, const Reply& reply = {}) {
        return call("inbox/removeRequest", {{"giftIds", joined(giftIds)}}, reply);
    }

    // Bonuses and tasks.
    RequestId claimHourlyBonus(const Reply& reply = {}) { return call("user/claimHourlyBonus", {}, reply); }
    RequestId getVipCollectBonus(const Reply& reply = {}) { return call("vip/collectBonus", {}, reply); }
    RequestId freeChips_getAllItemUser(const Reply& reply = {}) { return call("freeChips/getAllItemUser", {}, reply); }
    RequestId freeChips_completeItem(const std::string& itemType, const Reply& reply = {}) {
        return call("freeChips/completeItem", {{"itemType", itemType}}, reply);
    }
    // The count is passed on as given; nothing is summed up on this side.
    RequestId freeChips_incCountInviteFriends(int count, const Reply& reply = {}) {
        return call("freeChips/incCountInviteFriends", {{"count", count}}, reply);
    }
    RequestId freeChips_collectAll(const Reply& reply = {}) { return call("freeChips/collectAll", {}, reply); }
    RequestId useGiftCode(Id id, const Reply& reply = {}) {
        return call("gift_code/collect", {{"giftCode", id}}, reply);
    }

    // Leaderboard and small games.
    RequestId getRating(const Reply& reply = {}) { return call("ratingApi/getRating", {}, reply); }
    // With the default reply the answer passes through dataHandler first; a screen that takes the
    // spin apart itself can set useDataHandler to false.
    RequestId spinSlot(double coinCount, const Reply& reply = {}) {
        return call("slot/spin", {{"coinCount", coinCount}}, reply);
    }
    RequestId slot_getState(const Reply& reply = {}) { return call("slot/getState", {}, reply); }
    RequestId collectGachaReward(Id gachaId, const Reply& reply = {}) {
        return call("gacha/collectGachaReward", {{"gachaId", gachaId}}, reply);
    }
    RequestId collectGachaCollectionReward(Id collectionId, const Reply& reply = {}) {
        return call("gacha/collectGachaCollectionReward", {{"collectionId", collectionId}}, reply);
    }

    // Daily events.
    RequestId gameEventChoose(Id chooseId, Id eventId, const Reply& reply = {}) {
        // Both ids are texts and chooseId comes first, so the compiler does not notice a swapped
        // pair.
        return call("gameEvent/choose", {{"chooseId", chooseId}, {"eventId", eventId}}, reply);
    }
    RequestId collectPendingReward(const Reply& reply = {}) {
        return call("gameEvent/collectPendingReward", {}, reply);
    }
    RequestId collectMissionReward(const Reply& reply = {}) {
        return call("gameEvent/collectMissionReward", {}, reply);
    }
    RequestId openChest(const Reply& reply = {}) { return call("gameEvent/openChest", {}, reply); }
    RequestId gameEventOpenBox(const Reply& reply = {}) { return call("/gameEvent/openBox", {}, reply); }
    RequestId getCurrentEvent(const Reply& reply = {}) { return call("gameEvent/getCurrentEvent", {}, reply); }

    // Notices, the table, developer tools.
    RequestId displayNotice(Id noticeId, const Reply& reply = {}) {
        return call("notice/displayNotice", {{"noticeId", noticeId}}, reply);
    }
    // While the server's own address is accepted, a refused path reaches reply.errorCallback
    // alone, not errorHandler.
    RequestId sendRequest(const std::string& url, const Value& params,
                          const Reply& reply = {});  // both from the server
    RequestId tip(double amount, const Reply& reply = {}) { return call("user/tip", {{"amount", amount}}, reply); }
    RequestId cheatSitin(Id manager, Id croupier, const Reply& reply = {}) {
        return call("cheat/sitin", {{"manager", manager}, {"croupier", croupier}}, reply);
    }

private:
    // Puts the path under "method" and merges the fields in; the options other than finished keep
    // their defaults.
    RequestId call(std::string_view path, std::initializer_list<base::Entry> fields, const Reply& reply,
                   const Handler& finished = {});
    RequestId login(const Value& fields, bool sessionKey, const Reply& reply);
    // Adds deviceInfo, and trackingInfo if there is any, to the receipt of either store.
    RequestId verify(std::string_view path, std::initializer_list<base::Entry> receipt, const Reply& reply);
    void addTrackingInfo(Value& fields) const;
    // Which form to use depends on what the path expects: a list from texts(), one text from
    // joined().
    static Value texts(Ids list);
    static std::string joined(Ids list);

    Inject<IDeviceInfoFactory> deviceInfoFactory_;
    Inject<ITrackingInfoFactory> trackingInfoFactory_;
};

}  // namespace poker
