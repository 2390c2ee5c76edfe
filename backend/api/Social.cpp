/*
 * Handles what players do with each other: friendships, likes, reports and invitations. Each
 * action finds the other player through otherOf, checks the friendship or the limits of the day,
 * changes the state and then pushes word to whoever is concerned. A friendship is asked for, then
 * confirmed or ended, and each side sees it from its own end: what is SENT for the asker is
 * RECEIVED for the other. Computer players take part too, but accept by a timer and are called to
 * tables through the regulars.
 */
#include "backend/api/Social.h"

#include "backend/api/Bonuses.h"
#include "backend/api/Device.h"
#include "backend/api/Paths.h"
#include "backend/api/Profile.h"
#include "backend/api/Requests.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

constexpr std::size_t PAGE = 50;
// The wait before a computer player accepts, in the unit of loop::after.
constexpr double TIME_TO_ACCEPT = 5000;

// People are online through their links, computer players when the regulars say that they are
// here.
bool isOnline(const Casino& casino, const Account& account) {
    return account.isPerson() ? casino.links.isOnline(account.id) : casino.regulars->isHere(account.id);
}

// Refuses a missing or unknown id and the player's own, so the callers can rely on a second
// account.
Account& otherOf(const Call& call) {
    Account* other = call.casino.accounts.find(base::text(call.fields, "friendId").value_or(""));
    if (!other || other == &call.me) throw Refusal("There is no such player.");
    return *other;
}

// Zero if a gift may be sent now, else the start of the next day: at 2.4 days the floor gives 2,
// and the answer is 3 * DAY. The mark has to be spelled as it is where gifts are noted.
double nextSend(const Casino& casino, const Account& me, const std::string& other) {
    const bool mayNow = mayToday(casino, me, "gift " + other);
    return mayNow ? 0 : (std::floor(static_cast<double>(casino.time()) / DAY) + 1) * DAY;
}

Value friendOf(Call& call, const std::string& id, Friendship friendship) {
    const Account& other = call.casino.accounts.get(id);
    const bool isHere = isOnline(call.casino, other);
    // Someone offline gets an empty spot, so kind and table may be null from here on.
    const Floor::Spot spot = isHere ? call.casino.floor.spotOf(id) : Floor::Spot();
    const Croupier* table = call.casino.floor.find(spot.table);
    const bool isDash = spot.kind && spot.kind->game == Kind::Game::DASH;  // with his next fold he is elsewhere
    // What the list shows of one friend. For someone online, lastlog is the present moment.
    // Sitting in is ruled out at a dash table and where the asking player already plays at the
    // same table; without a table it stays allowed.
    Value profile = Value::map({{"first_name", other["first_name"]},
                                {"last_name", other["last_name"]},
                                {"photo", photoOf(call.casino, other)},
                                {"chips", call.casino.book.balance(id)},
                                {"level", other["level"]},
                                {"croupier", spot.table},
                                {"manager", spot.kind ? spot.kind->id : ""},
                                {"online", isHere},
                                {"last_game", other.number("last_game")},
                                {"lastlog", isHere ? static_cast<double>(call.casino.time()) : other.number("lastlog")},
                                {"croupiers_user", spot.seated},
                                {"nextSend", nextSend(call.casino, call.me, id)},
                                {"socId", other.text("socId")},
                                {"from", ""},
                                {"sm_star", base::integer(other["mission"], "starId")},
                                {"sm_step", base::integer(other["mission"], "stepId")},
                                {"sitin_allowed", !isDash && (!table || !table->isPlaying(call.me.id))},
                                {"payload", Value::map({{"vipExpiration", other["vipExpiration"]}})}});
    return Value::map({{"userId", id},
                       {"status", static_cast<int>(friendship)},
                       {"type", other.text("socId").empty() ? "yg" : "fb"},  // those of the network are ended there
                       {"yourStatusInFriend", 1},
                       {"profile", profile}});
}

void getFriends(Call& call) {
    const auto friends = call.casino.friends.of(call.me.id);
    const double page = call.number("page");
    // Pages count from 0. The bounds keep a negative or huge number out of the cast, and such a
    // page begins at the end of the list and so is empty.
    const std::size_t first = page >= 0 && page < 1e6 ? static_cast<std::size_t>(page) * PAGE : friends.size();
    Value profiles = Value::list();
    // With 120 friends, page 2 shows numbers 100 to 119, and the answer tells (120 + 49) / 50 = 3
    // pages.
    for (std::size_t i = first; i < std::min(first + PAGE, friends.size()); ++i)
        profiles.add(friendOf(call, friends[i].first, friends[i].second));
    call.answer.set("pages", (friends.size() + PAGE - 1) / PAGE).set("profiles", profiles);
}

void countOnline(Call& call) { call.answer.set("friends_online", friendsOnline(call.casino, call.me.id)); }

void getProfile(Call& call) {
    const Account& other = otherOf(call);
    Value card = profileCard(call.casino, other);
    card.set("isFriend", call.casino.friends.between(call.me.id, other.id) == Friendship::CONFIRMED);
    // The marks must be spelled as in like and report, which note them; a changed word there would
    // leave these flags false.
    card.set("isLiked", !mayToday(call.casino, call.me, "like " + other.id));
    card.set("isReportedToday", !mayToday(call.casino, call.me, "report " + other.id));
    card.set("nextSend", nextSend(call.casino, call.me, other.id));
    call.answer.set("profiles", Value::list({card}));
}

// The account is the one who gets the message, and other is the new friend it speaks of.
void tellOfFriend(Casino& casino, const std::string& account, const Account& other) {
    push(casino, account, Action::SYS_NOTIFICATION_PUB,
         Value::map({{"type", "confirm_you"},
                     {"friendId", other.id},
                     {"socId", other.text("socId")},
                     {"payload", publicProfile(casino, other)}}));
}

// Adding someone who has already asked confirms at once; otherwise a request goes out, within the
// limits of the day.
void addFriend(Call& call) {
    Account& other = otherOf(call);
    const Friendship friendship = call.casino.friends.between(call.me.id, other.id);
    if (friendship == Friendship::RECEIVED) {  // so both want it
        call.casino.inbox.withdraw(call.me.id, other.id);
        // The other one is the asker here, and becomeFriends tells only him, so this player is
        // told in the next step.
        becomeFriends(call.casino, other.id, call.me.id);
        tellOfFriend(call.casino, call.me.id, other);
        return addRequests(call);
    }
    // A request still open or a friendship that exists is no error: nothing is sent and nothing
    // counted.
    if (friendship != Friendship::NONE) return;
    const std::string mark = "request " + other.id;
    // Both limits, two a day to one player and fifty in all, are checked before either is noted,
    // so a refused request uses up neither.
    if (!mayToday(call.casino, call.me, mark, REQUESTS_TO_ONE) ||
        !mayToday(call.casino, call.me, "requests", REQUESTS_A_DAY))
        throw Refusal("Enough for today.");
    noteToday(call.casino, call.me, mark);
    noteToday(call.casino, call.me, "requests");
    requestFriendship(call.casino, call.me, other.id);
    // The timer gets ids and not references, as it fires long after this call has ended.
    if (!other.isPerson())
        loop::after(TIME_TO_ACCEPT, on(&call.casino, &Casino::acceptFriend).with(call.me.id, other.id));
}

// Also takes back a request that was never answered, in which case the other one hears nothing.
void deleteFriend(Call& call) {
    const Account& other = otherOf(call);
    // Has to be asked before the friendship ends, since afterwards it would be false for
    // everybody.
    const bool wereFriends = call.casino.friends.between(call.me.id, other.id) == Friendship::CONFIRMED;
    call.casino.friends.end(call.me.id, other.id);
    call.casino.inbox.withdraw(call.me.id, other.id);
    if (wereFriends)  // he has one friend fewer who is online
        push(call.casino, other.id, Action::USER_DELETE_PUB,
             Value::map({{"friendId", call.me.id}, {"status", isOnline(call.casino, call.me)}}));
}

void like(Call& call) {
    Account& other = otherOf(call);
    const std::string mark = "like " + other.id;
    // Two limits again: the mark for this player and five likes a day in all. Nothing is noted
    // until both have passed.
    if (!mayToday(call.casino, call.me, mark) || !mayToday(call.casino, call.me, "likes", LIKES_A_DAY))
        throw Refusal("Enough for today.");
    noteToday(call.casino, call.me, mark);
    noteToday(call.casino, call.me, "likes");
    other.add("likes", 1);
    const Value sign = Value::map({{"like", Value::map({{"from", call.me.id}, {"sendTime", call.casino.time()}})}});
    // Shows the like only at tables where both of them play.
    for (const Croupier* table : call.casino.floor.tablesOf(other.id))
        if (table->isPlaying(call.me.id)) table->showProfile(other.id, sign);
    // Counted after this like was noted: the second one of the day leaves 3 of 5.
    call.answer.set("likesLeft", LIKES_A_DAY - countToday(call.casino, call.me, "likes")).set("likesMax", LIKES_A_DAY);
}

// Changes nothing in the account of the one reported; it notes marks for the reporting player and
// answers how many reports he has left.
void report(Call& call) {
    const Account& other = otherOf(call);
    const std::string mark = "report " + other.id;
    if (!mayToday(call.casino, call.me, mark) || !mayToday(call.casino, call.me, "reports", REPORTS_A_DAY))
        throw Refusal("Enough for today.");
    noteToday(call.casino, call.me, mark);
    noteToday(call.casino, call.me, "reports");
    call.answer.set("reportsLeft", REPORTS_A_DAY - countToday(call.casino, call.me, "reports"))
        .set("reportsMax", REPORTS_A_DAY);
}

void inviteToTable(Call& call) {
    const Account& other = otherOf(call);
    Croupier* table = call.casino.floor.find(call.text("croupier"));
    // The table must exist, be of the kind the game names, and have the inviting player in it.
    const bool isHere = table && table->kind.id == call.text("manager") && table->isPlaying(call.me.id);
    // Computer players can be called to a table without being friends, so this comes before the
    // check of friendship.
    if (isHere && !other.isPerson()) return call.casino.regulars->call(other.id, call.me.id);
    if (!isHere || call.casino.friends.between(call.me.id, other.id) != Friendship::CONFIRMED)
        throw Refusal("Only friends, and to one's own table.");
    inviteTo(call.casino, {table->id, &table->kind, table->seated()}, call.me, other.id);
}

// Needs no table, but friendship even with a computer player. A person gets a message on his
// device instead of a push into the game.
void inviteToGame(Call& call) {
    const Account& other = otherOf(call);
    if (call.casino.friends.between(call.me.id, other.id) != Friendship::CONFIRMED) throw Refusal("Only friends.");
    if (!other.isPerson()) return call.casino.regulars->call(other.id, call.me.id);
    notifyDevice(call.casino, other.id, "Come and play!",
                 call.me.text("first_name") + " is waiting for you at the table.");
}

void setInvited(Call& call) {
    Value invited = call.me.edit("invited", Value::list());
    // Taken before the loop, since the difference is what counts as newly invited: three ids of
    // which one is known count as two.
    const std::size_t before = invited.size();
    // Ids of 40 characters or more, repeated ones and those beyond 500 entries are passed over
    // silently, which keeps the list in the account small.
    for (const std::string& id : idsIn(call.fields["socIds"]))
        if (id.size() < 40 && invited.size() < 500 && !std::ranges::count(invited.items(), Value(id)))
            invited.add(id), call.casino.friends.invite(call.me.id, id);
    if (invited.size() == before) return;
    countInvited(call, static_cast<int>(invited.size() - before));
}

}  // namespace

Paths socialPaths() {
    static constexpr Path PATHS[]{
        {"friendsV2/getFriendProfiles", getFriends},
        {"friendsV2/countFriendsOnline", countOnline},
        {"friendsV2/getProfile", getProfile},
        {"friendsV2/add", addFriend, true},
        {"friendsV2/delete", deleteFriend, true},
        {"friendsV2/like", like, true},
        {"friendsV2/report", report, true},
        {"user/inviteFriend", inviteToTable, true},
        {"user/inviteFriendInGame", inviteToGame, true},
        {"user/setUserInvite", setInvited, true},
    };
    return PATHS;
}

// Counts only confirmed friends, so open requests do not show up in the number.
int friendsOnline(Casino& casino, const std::string& account) {
    const std::vector<std::string> friends = casino.friends.confirmed(account);
    return static_cast<int>(
        std::ranges::count_if(friends, [&](const auto& id) { return isOnline(casino, casino.accounts.get(id)); }));
}

void tellFriends(Casino& casino, const std::string& account, bool isOnline) {
    for (const std::string& id : casino.friends.confirmed(account))
        push(casino, id, Action::FRIEND_PUB, Value::map({{"userId", account}, {"online", isOnline}}));
}

// Notes the request, lays it in the other one's inbox and announces it by a push that carries the
// id from the inbox. The limits of the day are not checked here; addFriend does that before.
void requestFriendship(Casino& casino, const Account& asker, const std::string& other) {
    casino.friends.ask(asker.id, other);
    const Value names = Value::map({{"userId", asker.id}, {"friendId", other}, {"first_name", asker["first_name"]}});
    const std::string id = give(casino, other, {.type = FRIEND_REQUEST, .more = names, .sender = asker.id});
    // The profile goes into a copy, so the request in the inbox is kept without it.
    Value attributes = names.deepCopy();
    attributes.set("payload", publicProfile(casino, asker));
    push(casino, other, Action::INBOX_PUB,
         Value::map({{"type", FRIEND_REQUEST}, {"id", id}, {"attributes", attributes}}));
}

// The spot must have a kind, as it is read without a check. The data travel as written text inside
// the message, not as a nested map.
void inviteTo(Casino& casino, const Floor::Spot& spot, const Account& host, const std::string& guest) {
    const Value data = Value::map({{"socId", host.text("socId")},
                                   {"manager", spot.kind->id},
                                   {"croupier", spot.table},
                                   {"croupiers_user", spot.seated},
                                   {"payload", publicProfile(casino, host)}});
    push(casino, guest, Action::INVITE_PUB, Value::map({{"data", data.write()}}));
}

void becomeFriends(Casino& casino, const std::string& asker, const std::string& other) {
    // Only an open request of the asker can be confirmed. If it was withdrawn or answered in the
    // meantime, a late call does nothing.
    if (casino.friends.between(asker, other) != Friendship::SENT) return;
    casino.friends.confirm(asker, other);
    tellOfFriend(casino, asker, casino.accounts.get(other));
}

}  // namespace backend
