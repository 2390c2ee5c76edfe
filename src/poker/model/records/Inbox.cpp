/*
 * Parses what the inbox, the friends list, the avatar shop and the gift shop get from the server.
 * Requests go through three levels: the list gives each request its place, the request demands its
 * attributes, and the attributes may carry a nested event publication. Friends come as an outer
 * object about the relation with an inner profile about the person, and both end up in one flat
 * record. The records are handed out as const and shared.
 */
#include "poker/model/records/Inbox.h"

#include "poker/model/records/Missions.h"
#include "poker/model/records/Notices.h"

namespace poker {

namespace {

// For fields that are plain strings rather than Text: a missing key and an empty text become the
// same.
std::string textOrEmpty(const Value& object, std::string_view key) { return text(object, key).value_or(""); }

Ref<const EventPubVO> parseEventPub(const Value& data) {
    auto vo = std::make_shared<EventPubVO>();
    vo->title = text(data, "title");
    vo->text = text(data, "text");
    vo->textId = text(data, "text_id");
    vo->image = text(data, "image");
    vo->style = integer(data, "style");
    vo->userData = data["userdata"];
    // Not read from the data: for a request the action stands in the attributes, beside this
    // record. Set to empty text so that it counts as present.
    vo->action = "";
    return vo;
}

Ref<const AvatarVO> parseAvatar(const Value& data) {
    auto vo = std::make_shared<AvatarVO>();
    vo->id = text(data, "_id");
    vo->type = text(data, "type");
    vo->bought = flag(data, "bought");
    vo->priceChips = real(data, "price_chips");
    vo->serviceId = integer(data, "serviceId");
    vo->level = integer(data, "level");
    return vo;
}

}  // namespace

Records<RequestVO> parseRequests(const Value& data) {
    Records<RequestVO> requests;
    // The size before the push numbers the requests from 0 in the order of the server: three
    // requests get 0, 1 and 2.
    for (const Value& request : data.items()) requests.push_back(parseRequest(request, int(requests.size())));
    return requests;
}

Ref<const RequestVO> parseRequest(const Value& data, int orderId) {
    auto vo = std::make_shared<RequestVO>();
    vo->id = text(data, "id");
    vo->userId = text(data, "userId");
    vo->type = text(data, "type");
    // A request without attributes is not accepted here, so a record from this parser has them.
    vo->attributesVO = parseRequestAttributes(require(data, "attributes"));
    vo->date = real(data, "date");
    vo->collected = flag(data, "collected");
    vo->orderId = orderId;
    return vo;
}

Ref<const RequestAttributesVO> parseRequestAttributes(const Value& data) {
    auto vo = std::make_shared<RequestAttributesVO>();
    vo->userId = text(data, "userId");
    vo->socId = text(data, "socId");
    vo->first_name = text(data, "first_name");
    vo->amount = real(data, "amount");
    vo->product = text(data, "product");
    const Value& eventPub = data["event_pub"];
    // Without an event publication the pointer stays null.
    if (isThere(eventPub)) vo->eventPubVO = parseEventPub(eventPub);
    vo->action = text(data, "action");
    vo->userdata = data["userdata"];
    vo->place = unsignedInteger(data, "place");
    vo->payload = data["payload"];
    vo->textId = text(data, "textId");
    vo->imageId = text(data, "imageId");
    vo->textVars = data["textVars"];
    return vo;
}

Ref<const UserTableGiftsVO> parseUserTableGifts(const Value& data) {
    // The tabs are kept as raw data, so their number and names may change without a change here.
    return std::make_shared<UserTableGiftsVO>(UserTableGiftsVO{data});
}

Ref<const FbConnectVO> parseFbConnect(const Value& data) {
    auto vo = std::make_shared<FbConnectVO>();
    // The keys are "default" and "extra"; the first is a keyword in C++ and could not name the
    // field.
    vo->defaultPrise = real(data, "default");
    vo->extraPrise = real(data, "extra");
    return vo;
}

Ref<const FriendProfileVO> parseFriendProfile(const Value& data) {
    // Only userId, status, type and yourStatusInFriend are read from the outer object; the rest
    // comes from the profile.
    const Value& profile = data["profile"];
    auto vo = std::make_shared<FriendProfileVO>();
    vo->userId = textOrEmpty(data, "userId");
    vo->from = textOrEmpty(profile, "from");
    vo->statusFriend = integer(data, "status");
    vo->photo = textOrEmpty(profile, "photo");
    vo->lastName = textOrEmpty(profile, "last_name");
    vo->firstName = textOrEmpty(profile, "first_name");
    vo->chips = real(profile, "chips");
    vo->level = real(profile, "level");
    vo->croupier = textOrEmpty(profile, "croupier");
    vo->manager = textOrEmpty(profile, "manager");
    vo->type = textOrEmpty(data, "type");
    vo->yourStatusInFriend = textOrEmpty(data, "yourStatusInFriend");
    vo->online = flag(profile, "online");
    // A missing last game counts as 0, while lastLog below goes through real and can stay unset.
    // Test the two differently.
    vo->lastGame = realOrZero(profile, "last_game");
    vo->lastLog = real(profile, "lastlog");
    vo->numPlayers = integer(profile, "croupiers_user");
    vo->giftNextSend = real(profile, "nextSend");
    vo->socId = textOrEmpty(profile, "socId");
    vo->smStar = integer(profile, "sm_star");
    vo->smStep = integer(profile, "sm_step");
    // Star and step count from 1, and a star has at most 10 steps here. Star 2 with step 10 is on
    // the journey; star 0, step 0 or step 11 is not and yields -1 wins. The check comes first, so
    // getCompletedMissionCount gets only pairs in this range.
    const bool isOnJourney = vo->smStar > 0 && vo->smStep > 0 && vo->smStep <= 10;
    vo->smWins = isOnJourney ? getCompletedMissionCount(vo->smStar, vo->smStep) : -1;
    vo->sitinAllowed = flag(profile, "sitin_allowed");
    // The expiry lies one level deeper, in the payload of the profile, and is 0 when it is
    // missing.
    vo->vipExpiration = realOrZero(profile["payload"], "vipExpiration");
    return vo;
}

Records<AvatarVO> parseAvatars(const Value& data) { return parseAll(data, parseAvatar); }

}  // namespace poker
