/*
 * Builds the views of a player and handles what he may change himself, such as his name, avatar
 * and flags, or a tip he gives. The functions after the path table only read the account and
 * catalogue, and their pictures come from pictureAddress. Buying and changing an avatar share
 * priceOf, which decides whether he can have it, and own, which adds it to his list. Changes of
 * looks end with tellTables, so that the tables where he plays show them.
 */
#include "backend/api/Profile.h"

#include "backend/api/Bonuses.h"
#include "backend/api/Device.h"
#include "backend/api/Events.h"
#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend {

namespace {

constexpr std::string_view OWN_PICTURE = "sn_photo";  // the one of the social network
constexpr std::size_t LONGEST_NAME = 8;
constexpr double TIP_TIME = 10;
constexpr int TIP_TEXTS = 8;
constexpr std::size_t MOST_FLAGS = 1 << 16;  // bytes

// Empty for who is not there.
std::string ownPicture(const Casino& casino, const Account& account) {
    return base::text(socialPerson(casino, account.text("socId"))["picture"]["data"], "url").value_or("");
}

// The social network's picture is looked up anew at each call and can be empty; other ids become
// part of a file name, such as pka_7.png for avatar 7.
std::string pictureAddress(const Casino& casino, const Account& account, std::string_view avatar) {
    if (avatar == OWN_PICTURE) return ownPicture(casino, account);
    return casino.address("cdn/poker-global/avatar/pka_" + std::string(avatar) + ".png");
}

bool owns(const Account& account, const Value& avatar) {
    return std::ranges::count(account["avatars"].items(), avatar) > 0;
}

void getUser(Call& call) {
    call.tellUser({"chips", "goldbars", "bracelets", "bracelet_tickets", "vipExpiration", "status_points"});
    call.answer.set("cardProfile", profileCard(call.casino, call.me));
}

void getPoints(Call& call) {
    call.tellUser({"points", "level", "status_points", "chips"});
    helpTheBroke(call.casino, call.me);
    if (takeEventNews(call.me)) tellStore(call);
}

// He looks different now.
void tellTables(const Call& call) {
    // The empty map means that no gift or tip goes along with the profile.
    for (const Croupier* table : call.casino.floor.tablesOf(call.me.id)) table->showProfile(call.me.id, Value::map());
}

void rename(Call& call) {
    const std::string name = base::trim(call.text("newNameString"));
    const auto isSign = [](char letter) {
        // Unsigned, so that UTF-8 bytes above 127 do not count as control signs.
        return static_cast<unsigned char>(letter) < ' ' ||
               std::string_view("<>&\"'\\\x7F").find(letter) != std::string::npos;
    };
    // A name that breaks the rules is not refused: the old one stays, and the answer tells it. The
    // length counts UTF-16 units, so a sign outside the basic plane takes two of the eight.
    if (!name.empty() && base::utf16Length(name) <= LONGEST_NAME && std::ranges::none_of(name, isSign))
        call.me.set("first_name", name);
    call.tellUser({"first_name"});
    tellTables(call);
}

void setPush(Call& call) { call.me.set("pushOn", base::flag(call.fields, "on")); }

void setFlashParams(Call& call) {
    // Works on a copy, so that a refusal leaves the stored flags as they were. The limit is for
    // old and new flags together, not for one request; exactly 65536 bytes still pass.
    Value flags = call.me["flash_params"].deepCopy();
    flags.merge(call.fields["values"]);
    if (flags.write().size() > MOST_FLAGS) throw Refusal("Too many flags.");
    call.me.set("flash_params", flags);
}

void tip(Call& call) {
    for (const Croupier* table : call.casino.floor.tablesOf(call.me.id)) {
        // He may play at several tables, so the amount he names picks one: the first whose tip
        // equals it. When none fits, nothing is taken and the call is refused.
        const Chips amount = table->tip();
        if (static_cast<double>(amount) != call.number("amount")) continue;
        if (!call.casino.take(call.me.id, amount)) throw Refusal("Not enough chips.");
        // The texts are numbered from 1, dealer_tip_1 to dealer_tip_8, hence the 1 added to the
        // random number.
        const std::size_t text = 1 + call.casino.chance.below(TIP_TEXTS);
        table->showProfile(call.me.id,
                           Value::map({{"tip", Value::map({{"amount", amount},
                                                           {"lifeTime", call.casino.time() + TIP_TIME},
                                                           {"uniqid", call.casino.newId("t")},
                                                           {"textId", "dealer_tip_" + std::to_string(text)}})}}));
        return call.tellUser({"chips"});
    }
    throw Refusal("That is not the tip of his table.");
}

void getAvatars(Call& call) {
    call.answer.set("allAvatars", allAvatars(call.casino, call.me));
    call.answer.set("userAvatars", userAvatars(call.casino, call.me));
}

// What he pays in chips. Refuses what he cannot have for chips at all.
Chips priceOf(const Call& call, const Value& id) {
    // These checks serve both buying and changing. With the split at 1, avatars that have a
    // serviceId are refused and the rest are free; otherwise price_chips applies.
    const auto& avatars = call.casino.catalogue["allAvatars"].items();
    const auto avatar = std::ranges::find_if(avatars, [&](const Value& row) { return row["_id"] == id; });
    if (avatar == avatars.end() || owns(call.me, id)) throw Refusal("This is not for sale.");
    if (call.me.number("level") < base::real(*avatar, "level")) throw Refusal("His level is too low.");
    const bool isForMoney = call.casino.settings.number("split.two_split_50_50") == 1;
    if (isForMoney && base::integer(*avatar, "serviceId")) throw Refusal("This costs money.");
    return isForMoney ? 0 : static_cast<Chips>(base::real(*avatar, "price_chips"));
}

void own(Account& account, const Value& avatar) { account.edit("avatars", Value::list()).add(avatar); }

void buyAvatar(Call& call) {
    const Value& id = call.fields["avatarId"];
    // priceOf throws before any chips move.
    if (!call.casino.take(call.me.id, priceOf(call, id))) throw Refusal("Not enough chips.");
    own(call.me, id);
    call.tellUser({"chips"});
}

void changeAvatar(Call& call) {
    const Value& id = call.fields["avatarId"];
    const bool isOwnPicture = id == Value(OWN_PICTURE) && !ownPicture(call.casino, call.me).empty();
    // An avatar he does not own is accepted here only when its price is 0, and then becomes his.
    // Since priceOf refuses ids that the catalogue lacks, such an id cannot be stored unless it is
    // already in his list or is his own picture.
    if (!owns(call.me, id) && !isOwnPicture) {
        if (priceOf(call, id) > 0) throw Refusal("This avatar is not his.");
        own(call.me, id);
    }
    call.me.set("avatar", id);
    tellTables(call);
    call.answer.set("profile", Value::map({{"photo", photoOf(call.casino, call.me)}}));
}

void showBracelets(Call& call) { call.me.set("display_bracelets", base::flag(call.fields, "display_bracelets")); }

}  // namespace

Paths profilePaths() {
    static constexpr Path PATHS[]{
        {"user/getUser", getUser},
        {"user/getPoints", getPoints},
        {"user/reName", rename, true},
        {"user/push", setPush},
        {"user/setFlashParams", setFlashParams},
        {"user/tip", tip, true},
        {"avatar/getAllAvatarIds", getAvatars},
        {"avatar/buy", buyAvatar, true},
        {"avatar/changeAvatar", changeAvatar},
        {"avatar/setDisplayBracelets", showBracelets},
    };
    return PATHS;
}

std::string photoOf(const Casino& casino, const Account& account) {
    return pictureAddress(casino, account, account.text("avatar"));
}

Value userAvatars(const Casino& casino, const Account& account) {
    Value avatars = Value::map();
    // Relies on each id in the list being text.
    for (const Value& id : account["avatars"].items())
        avatars.set(*id.asText(), pictureAddress(casino, account, *id.asText()));
    if (const std::string own = ownPicture(casino, account); !own.empty()) avatars.set(OWN_PICTURE, own);
    return avatars;
}

Value allAvatars(const Casino& casino, const Account& account) {
    Value avatars = Value::list();
    for (const Value& avatar : casino.catalogue["allAvatars"].items()) {
        const bool isBought = owns(account, avatar["_id"]);
        // The catalogue's row is used as it is when its flag already fits. A differing one is
        // copied first, so that one player's purchases do not mark the catalogue that all share.
        avatars.add(avatar["bought"] == Value(isBought) ? avatar : avatar.deepCopy().set("bought", isBought));
    }
    return avatars;
}

Value publicProfile(const Casino& casino, const Account& account) {
    Value profile = Value::map({{"id", account.id}, {"photo", photoOf(casino, account)}});
    for (const std::string_view key : {"first_name", "level", "vipExpiration", "display_bracelets", "bracelets"})
        profile.set(key, account[key]);
    const Value& gift = account["table_gift"];
    // An expired gift stays in the account and is just left out here: with a lifeTime of 1060 it
    // is shown at 1059 and no longer at 1060.
    if (base::real(gift, "lifeTime") > static_cast<double>(casino.time())) profile.set("gift", gift);
    return profile.set("socId", account.text("socId"));
}

Value profileCard(const Casino& casino, const Account& account) {
    constexpr std::array KEYS{"first_name",      "level",         "points",      "likes",     "biggest_win",
                              "hands_played",    "win_ratio",     "max_bb",      "best_hand", "hand_id",
                              "tournaments_won", "created",       "bracelets",   "goldbars",  "display_bracelets",
                              "status_points",   "vipExpiration", "vipNextBonus"};
    const Chips chips = casino.book.balance(account.id);
    Value card = Value::map({{"userId", account.id}, {"photo", photoOf(casino, account)}, {"chips", chips}});
    card.set("country", account["country"].isText() ? account["country"] : Value("US"));
    // Fields he does not have yet are sent as 0, so the card has all the keys.
    for (const std::string_view key : KEYS) card.set(key, account[key].isMissing() ? Value(0) : account[key]);
    // The stored maximum is raised only when a hand is credited, and the balance may have grown
    // since.
    card.set("max_chips", std::max(account.number("max_chips"), static_cast<double>(chips)));
    card.set("friends_count", casino.friends.confirmed(account.id).size());

    const auto& wins = account["recent_wins"].items();
    double sum = 0;
    for (const Value& win : wins) sum += base::real(win);
    // With 40 hands on record the card says that 60 are left; from 100 on it gives the average.
    // The sum is divided by 100 and not by the size, so the list must not grow longer than that.
    const bool isEnough = wins.size() >= 100;
    card.set("last_wins", isEnough ? Value::map({{"average_win", std::round(sum / 100)}})
                                   : Value::map({{"hands_left", 100 - wins.size()}}));
    return card;
}

}  // namespace backend
