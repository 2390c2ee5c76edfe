/*
 * Decides which account a sign-in belongs to and gathers what the game loads at its start.
 * whoSignsIn tries the social network's account first, then the guest of the device, and makes a
 * new guest last. signIn stamps the account and gives out a session key, and getLoginData fills
 * one answer from the catalogue, the account and the features. Two more handlers take over the
 * name and the friends that the device reports from the network.
 */
#include "backend/api/Login.h"

#include "backend/accounts/People.h"
#include "backend/api/Bonuses.h"
#include "backend/api/Device.h"
#include "backend/api/Notices.h"
#include "backend/api/Paths.h"
#include "backend/api/Profile.h"
#include "backend/api/Requests.h"
#include "backend/api/Rewards.h"
#include "backend/api/Slot.h"
#include "backend/api/Social.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend {

namespace {

constexpr std::size_t LONGEST_SOCIAL_NAME = 30;

void signIn(Call& call) {
    call.casino.regulars->wake();
    call.me.add("login_count", 1);
    // The old lastlog must be saved before the next line overwrites it.
    call.me.set("prevlog", call.me.number("lastlog"));
    call.me.set("lastlog", call.casino.time());
    call.me.set("isDev", call.casino.settings.flag("developer"));
    call.answer.set("userId", call.me.id).set("sessionkey", call.casino.sessions.newKey(call.me.id));
    call.tellUser({"id", "login_count"});
}

void addAccount(Call& call) {
    Casino& casino = call.casino;
    const Account& me = call.me;
    const std::string key = call.text("sessionkey");
    Value user = Value::map(), profile = Value::map();
    // The catalogue's entries serve as the list of names: only fields named there are copied from
    // the account, apart from those set one by one below.
    for (const auto& [name, value] : casino.catalogue["user"].entries()) user.set(name, me[name]);
    for (const auto& [name, value] : casino.catalogue["profile"].entries()) profile.set(name, me[name]);
    user.set("chips", casino.book.balance(me.id)).set("password", casino.sessions.newPassword(me.id));
    if (!me.text("socId").empty()) user.set("socId", me["socId"]);
    call.answer.set("userId", me.id);
    // A key that is still valid is kept, so loading again does not change the session.
    call.answer.set("sessionkey", casino.sessions.isValid(me.id, key) ? key : casino.sessions.newKey(me.id));
    call.answer.set("user", user).set("profile", profile.set("photo", photoOf(casino, me)));
}

void addFeatures(Call& call) {
    Casino& casino = call.casino;
    call.answer.set("split", casino.settings["split"]);
    call.answer.set("support", casino.address("support?form=1"));
    call.answer.set("banChatTime", call.me.number("banChatTime"));
    call.answer.set("likesLeft", LIKES_A_DAY - countToday(casino, call.me, "likes"));
    call.answer.set("reportsLeft", REPORTS_A_DAY - countToday(casino, call.me, "reports"));
    call.answer.set("bonuses", bonusesOf(casino, call.me));
    call.answer.set("mission", call.me["mission"]);
    letOthersWin(casino);  // while the house was closed, too
    call.answer.set("jackpot", jackpotOf(casino));
    call.answer.set("allAvatars", allAvatars(casino, call.me));
    call.answer.set("userAvatars", userAvatars(casino, call.me));
    tellStore(call);
    call.answer.set("slotEvent", slotEventOf(casino));
}

void getLoginData(Call& call) {
    // While chat_ban_s is not zero, each load starts the ban anew: at time 1000 with 60 seconds it
    // ends at 1060. This stands before addFeatures, which reports banChatTime.
    if (const double seconds = call.casino.settings.number("chat_ban_s"))
        call.me.set("banChatTime", static_cast<double>(call.casino.time()) + seconds);
    // Both calls come before addAccount, so that chips they bring are in the balance it reports.
    payDailyBonus(call.casino, call.me);
    helpTheBroke(call.casino, call.me);
    call.answer.merge(call.casino.catalogue);  // what is the player's own is put in its place
    addAccount(call);
    addFeatures(call);
    addTasks(call);
    addRequests(call);
    addNotices(call);
}

void hearOfInstall(Call& call) {
    call.casino.heard.write("install", Value::map({{"user_id", call.me.id},
                                                   {"deviceInfo", call.fields["deviceInfo"]},
                                                   {"trackingInfo", call.fields["trackingInfo"]}}));
}

std::string plainName(const Value& data, std::string_view key) {
    std::string name = base::utf16Cut(base::text(data, key).value_or(""), LONGEST_SOCIAL_NAME);
    // The cast keeps letters outside ASCII: in a signed char their UTF-8 bytes would be negative,
    // thus below a space, and be erased. The cut comes first, so the name can end up shorter than
    // the limit.
    std::erase_if(name, [](char c) { return static_cast<unsigned char>(c) < ' ' || c == '<' || c == '>' || c == '&'; });
    return name;
}

// What the social network says about him, as the device passes it on. Who has chosen a name keeps it.
void setSocialData(Call& call) {
    const Value data = base::mapInText(call.fields, "userData");
    if (call.me.flag("guest") || !(data["socId"] == call.me["socId"])) throw Refusal("He is somebody else.");
    // Compared once, before the loop, so that setting first_name does not keep last_name from
    // being set. An empty name is passed over.
    if (call.me["first_name"] == call.casino.catalogue["user"]["first_name"])
        for (const std::string_view key : {"first_name", "last_name"})
            if (const std::string name = plainName(data, key); !name.empty()) call.me.set(key, name);
    call.tellUser({"first_name", "last_name"});
}

void setSocialFriends(Call& call) {
    // Ids without an account here are skipped; the others become confirmed friends at once, with
    // no request to answer.
    for (const std::string& id : idsIn(call.fields["getFriendList"]))
        if (Account* friendAccount = findSocialPlayer(call.casino, id))
            call.casino.friends.confirm(call.me.id, friendAccount->id);
    addRequests(call);
}

void payInviters(Casino& casino, const std::string& socialId) {
    for (const std::string& inviter : casino.friends.invitersOf(socialId))
        give(casino, inviter,
             {.type = "bonus_by_invite", .amount = base::real(casino.catalogue, "bonusUserInviteConfirm")});
}

// The guest of this device. In a home it is the same one when the game or the device has forgotten who he is.
Account* guestOf(Casino& casino, const Value& fields, Account* signedIn, const std::string& device) {
    // A signed-in guest, or a named guest whose stored device matches, is taken as he is.
    // Otherwise the last guest is taken, but only in a home, with nobody signed in, and when the
    // request names a guest or no id at all. An id that is unknown or belongs to no guest gives
    // null, and so leads to a new guest.
    const std::string id = base::text(fields, "userId").value_or("");
    Account* named = signedIn ? signedIn : casino.accounts.find(id);
    const bool isGuest = named && named->flag("guest");
    if (isGuest && (signedIn || (!device.empty() && named->text("device") == device))) return named;
    Account* last = casino.isHome && !signedIn && (isGuest || id.empty()) ? casino.accounts.lastGuest() : nullptr;
    if (last) last->set("device", device);
    return last;
}

Account& admit(Casino& casino, std::string_view device, const std::string& address) {
    if (!casino.newcomers.admit(address)) throw Refusal("Too many new players at once.");
    return newGuest(casino, device);
}

// The first time that this person of the social network comes, maybe with the account that he had as a guest.
Account& join(Casino& casino, Account& account, const std::string& socialId) {
    // whoSignsIn comes here only when no account was found for this socialId. Once it is set, the
    // next sign-in finds the account and returns early, so the inviters are not paid again.
    account.set("guest", false);
    account.set("socId", socialId);
    payInviters(casino, socialId);
    return account;
}

}  // namespace

Account& whoSignsIn(Casino& casino, const Value& fields, Account* signedIn, const std::string& address) {
    const std::string device = deviceKey(base::text(base::mapInText(fields, "deviceInfo"), "UID").value_or(""));
    const std::string socialId = socialIdOf(casino, base::text(fields, "access_token").value_or(""));
    // An account already joined to the network wins even over a signed-in guest, whose chips then
    // stay on the guest account.
    if (Account* known = socialId.empty() ? nullptr : casino.accounts.findSocial(socialId)) return *known;
    Account* guest = guestOf(casino, fields, signedIn, device);
    Account& account = guest ? *guest : admit(casino, device, address);
    return socialId.empty() ? account : join(casino, account, socialId);
}

Paths loginPaths() {
    static constexpr Path PATHS[]{
        {"auth/login", signIn, true},
        {"user/getLoginData", getLoginData},
        {"user/updateKTRInfo", hearOfInstall},
        {"user/setActualSNData", setSocialData},
        {"user/setActualFriendsList", setSocialFriends},
    };
    return PATHS;
}

}  // namespace backend
