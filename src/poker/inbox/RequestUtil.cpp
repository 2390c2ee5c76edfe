/*
 * Turns a request into what its row shows and what tracking reports: title, amount, picture,
 * sender and type. Most answers come from two tables, KINDS by request type and DEEDS by the
 * action of a share_system request. A matching deed goes before the kind, and what neither table
 * knows falls back to OTHER. The functions keep no state and accept requests without attributes,
 * so they can be called in any order.
 */
#include "poker/inbox/RequestUtil.h"

#include "poker/assets/UrlFactory.h"
#include "poker/model/records/Notices.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/table/hand/PokerCombinationCalculator.h"

namespace poker::RequestUtil {

namespace {

constexpr std::string_view SILHOUETTE = "popups/_stuff/icon/avatar", GAME = "popups/_stuff/icon/zr",
                           REELS = "popups/_stuff/icon/free-speen", DOOR = "popups/_stuff/icon/welcome-back";
constexpr int AUTORECHARGE = 1500;

struct Kind {
    std::string_view type, title;  // without one it asks for a bonus
    std::string_view picture, trackerType;
    bool hidesSender = false;
};
// An empty title is not always the bonus text: getTitle deals with CUSTOM_GIFT and the first three
// leaderboard places before it reads this table. SHARE_SYSTEM has no entry, so without a matching
// deed it is treated as OTHER.
constexpr Kind KINDS[] = {
    {RequestType::LEADERBOARD, "", GAME, "leaderboard"},
    {RequestType::COLLECT_GIFT, "inbox_collect_gift", SILHOUETTE, "friend_gift"},
    {RequestType::COLLECT_SYSTEM_GIFT, "inbox_collect_gift", SILHOUETTE, "other"},
    {RequestType::COLLECT_ACTIONLINK, "inbox_collect_action_link", GAME, "other"},
    {RequestType::COLLECT_GIFTCODE, "inbox_collect_gift_code", GAME, "fanpage_gift", true},
    {RequestType::BONUS_BY_INVITE, "inbox_bonus_by_invite", SILHOUETTE, "invite_friends_install"},
    {RequestType::MERGE_ACCOUNT, "", GAME, "other"},
    {RequestType::BONUS_AUTORECHARGE, "inbox_bonus_autorecharge", GAME, "other"},
    {RequestType::SM_NEW_STAR, "inbox_sm_new", GAME, "sm_new_star"},
    {RequestType::COLLECT_DAYLI_BONUS, "inbox_collect_dayli_bonus", GAME, "daily_bonus"},
    {RequestType::COLLECT_FREESPINS, "inbox_collect_freespins", REELS, "other", true},
    {RequestType::VELTO_USER_GIFT, "inbox_velto_user_gift", DOOR, "other", true},
    {RequestType::CUSTOM_GIFT, "", GAME, "other", true},
};
constexpr Kind OTHER{"", "", SILHOUETTE, "other"};

// What a "share_system" request rewards.
struct Deed {
    std::string_view action, title, trackerType;
};
// The title of a won tournament is only the start of a key, as titleOf appends the place to it.
constexpr Deed DEEDS[] = {
    {RequestAttributesVO::SHARE_SYSTEM_ACTION_LEVEL_UP, "inbox_share_system_level_up", "level_up"},
    {RequestAttributesVO::SHARE_SYSTEM_ACTION_WIN_WITH_COMBINATION, "inbox_share_system_win_with_combination", "combo"},
    {RequestAttributesVO::SHARE_SYSTEM_ACTION_WIN_SNG, "inbox_share_system_win_sng_", "tournament_win"},
    {RequestAttributesVO::SHARE_SYSTEM_ACTION_BIG_WIN, "inbox_share_system_big_win", "big_win"},
    {RequestAttributesVO::SHARE_SYSTEM_ACTION_MISSION_COMPLETE, "inbox_sm_new", "sm_new_step"},
};

// Falls back to OTHER for an unknown type, so callers need no check. The reference points into a
// constant table and stays valid.
const Kind& kindOf(const RequestVO& request) {
    const auto kind = std::ranges::find(KINDS, request.type.value_or(""), &Kind::type);
    return kind == std::end(KINDS) ? OTHER : *kind;
}

// Gives one shared empty object when the request has no attributes, so callers read defaults
// instead of testing for null.
const RequestAttributesVO& attributesOf(const RequestVO& request) {
    static const RequestAttributesVO none;
    return request.attributesVO ? *request.attributesVO : none;
}

// Null means that the request is no share_system one or that its action is not in the table.
// getTitle and getTrackerType then go on with the kind.
const Deed* deedOf(const RequestVO& request) {
    if (request.type != RequestType::SHARE_SYSTEM) return nullptr;
    const auto deed = std::ranges::find(DEEDS, attributesOf(request).action.value_or(""), &Deed::action);
    return deed == std::end(DEEDS) ? nullptr : deed;
}

std::string titleOf(const Deed& deed, const Value& userdata) {
    const std::string key(deed.title);
    // Each place has its own text: place 2 reads "inbox_share_system_win_sng_2".
    if (deed.action == RequestAttributesVO::SHARE_SYSTEM_ACTION_WIN_SNG)
        return Strings::getString(key + base::linkText(userdata, "place"));
    if (deed.action == RequestAttributesVO::SHARE_SYSTEM_ACTION_LEVEL_UP)
        return fill(Strings::getString(key), base::linkText(userdata, "level"));
    if (deed.action != RequestAttributesVO::SHARE_SYSTEM_ACTION_WIN_WITH_COMBINATION) return Strings::getString(key);
    const auto& hands = PokerCombinationCalculator::COMBINATION_NAMES;
    // The hand comes with the request and is used as an index, so it is checked against the table
    // first. One beyond the end gives the bonus text.
    const auto hand = base::unsignedInteger(userdata, "hand_id");
    return hand < hands.size() ? fill(Strings::getString(key), Strings::getString(hands[hand]))
                               : Strings::getInboxSendBonus();
}

// The request itself names the text and brings the values for it, which are passed on in the order
// they came.
std::string titleOfCustomGift(const RequestAttributesVO& attributes) {
    std::vector<std::string> values;
    for (const Value& value : attributes.textVars.items()) values.push_back(base::linkText(value));
    return fillAll(Strings::getString(attributes.textId.value_or("")), values);
}

}  // namespace

bool isCollectable(const RequestVO& request) {
    const auto isIn = [&](const auto& types) { return std::ranges::count(types, request.type.value_or("")) > 0; };
    return isIn(RequestType::collectOnlyTypes) || isIn(RequestType::collectAndShareTypes);
}

// Goes from the special cases to the general one: a deed, a custom gift, a leaderboard place, then
// the title in KINDS. A new special case belongs above the table lookup.
std::string getTitle(const RequestVO& request) {
    const RequestAttributesVO& attributes = attributesOf(request);
    if (const Deed* deed = deedOf(request)) return titleOf(*deed, attributes.userdata);
    if (request.type == RequestType::CUSTOM_GIFT) return titleOfCustomGift(attributes);
    // Place 2 gives "inbox_invite_leaderboard_2". Place 4 or 0 goes on to the empty title in KINDS
    // and ends as the bonus text.
    if (request.type == RequestType::LEADERBOARD && attributes.place >= 1 && attributes.place <= 3)
        return Strings::getString("inbox_invite_leaderboard_" + std::to_string(attributes.place));
    std::string key(kindOf(request).title);
    // Tests the raw product, not getProduct, which would also turn a missing one into chips. So
    // "chips" gives "inbox_collect_gift_chips", while a gift without a product keeps the plain
    // key.
    if (key == "inbox_collect_gift" && attributes.product == "chips") key += "_chips";
    if (key.empty()) return Strings::getInboxSendBonus();
    return fill(Strings::getString(key), AUTORECHARGE);  // only its own title has a place for it
}

double getAmount(const RequestVO& request) {
    const double amount = attributesOf(request).amount;
    // Negative amounts become 0, and so does NaN, because no comparison with it is true.
    // getAmountText can therefore test for 0 alone.
    return amount > 0 ? amount : 0;
}

// The result is also the start of a text key in getAmountText, as in "spins_plural", so a new
// product needs such a text too.
std::string getProduct(const RequestVO& request) {
    const std::string product = attributesOf(request).product.value_or("");
    return product == "spins" || product == "vip" ? product : "chips";
}

std::string getAmountText(const RequestVO& request) {
    const double amount = getAmount(request);
    if (amount == 0) return {};
    const std::string product = getProduct(request);
    // The number is followed by the word in the form that fits it. For 5 spins that is "5" and the
    // "spins_plural" form for 5, while vip is counted in days.
    return base::numberText(amount) + " " +
           (product == "vip" ? Strings::getDayPlural(amount, false)
                             : Strings::getPluralString(product + "_plural", amount));
}

// Tries the sender's photo first, then a picture that belongs to the type, and last the plain icon
// of the kind with an empty url.
Picture getPicture(const RequestVO& request) {
    const RequestAttributesVO& attributes = attributesOf(request);
    const Kind& kind = kindOf(request);
    const std::string sender = getSenderId(request), photo = base::text(attributes.payload, "photo").value_or("");
    // The photo needs both a url and a sender who is not the user himself. With sender "7" and
    // user "9" it is shown, with "9" and "9" it is not. Kinds that hide the sender skip it even if
    // the payload has a photo.
    if (!kind.hidesSender && !photo.empty() && !sender.empty() && sender != request.userId)
        return {SILHOUETTE, photo, true};
    const auto urls = inject<UrlFactory>();
    if (request.type == RequestType::CUSTOM_GIFT)
        return {kind.picture, urls->getInboxCustomGiftUrl(attributes.imageId.value_or(""))};
    if (request.type == RequestType::SM_NEW_STAR)
        return {kind.picture, urls->getNotificationSmImageUrl(base::integer(attributes.payload, "sm_star"),
                                                              base::integer(attributes.payload, "sm_step"))};
    // Names GAME itself, because kindOf gives OTHER here, whose icon is the silhouette.
    if (request.type == RequestType::SHARE_SYSTEM && attributes.eventPubVO)
        return {GAME, urls->getNotificationEventImageUrl(attributes.eventPubVO->image.value_or(""))};
    return {kind.picture, ""};
}

std::string_view getTrackerType(const RequestVO& request) {
    const Deed* deed = deedOf(request);
    return deed ? deed->trackerType : kindOf(request).trackerType;
}

std::string getSenderId(const RequestVO& request) {
    return base::text(attributesOf(request).payload, "id").value_or("");
}

}  // namespace poker::RequestUtil
