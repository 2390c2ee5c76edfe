/*
 * Lets the computer players approach a person without pestering him. greet opens or continues a
 * visit, playHand counts in it the hands shared with each opponent, and turnTo uses it to send a
 * friend request or else an invitation. Gifts need no visit: greet, comeIn and answerGift lead to
 * send, which keeps the daily limits. What must hold for hours or days is noted in the account,
 * and the rest is forgotten with the visit.
 */
#include "backend/api/Company.h"

#include "backend/Casino.h"
#include "backend/api/Rewards.h"
#include "backend/api/Social.h"

namespace backend {

namespace {

constexpr double BREAK = 10 * MINUTE;  // who comes back within this time goes on with his visit
constexpr double INVITATIONS = 20 * MINUTE;
constexpr int HANDS_TO_KNOW = 20, REQUESTS_TO_PERSON = 3, GIFTS = 3;  // a day
constexpr Chips AFFORDABLE = 400;                                     // big blinds that he has

}  // namespace

void Company::greet(const std::string& person) {
    // Must come before try_emplace, which keeps a visit that is still there. Back after 9 minutes,
    // he keeps his hands and his invitation time; after 11 he starts with none and waits 20
    // minutes for an invitation.
    std::erase_if(visits_, [](const auto& visit) { return visit.second.seen + BREAK < now(); });
    visits_.try_emplace(person, Visit{now(), now() + INVITATIONS, {}}).first->second.seen = now();
    // Without an earlier login there is nothing he could have missed, so no gifts are sent.
    const double before = casino_.accounts.get(person).number("prevlog");
    for (const std::string& other : before ? casino_.friends.confirmed(person) : std::vector<std::string>())
        if (casino_.regulars->isHere(other) && casino_.accounts.get(other).number("lastlog") > before)
            send(person, other);
}

void Company::playHand(const std::string& person, const std::string& other) {
    if (const auto visit = visits_.find(person); visit != visits_.end()) ++visit->second.hands[other];
}

bool Company::mayDisturb(const std::string& person) const {
    return casino_.links.isOnline(person) && !casino_.floor.tournamentOf(person);
}

void Company::turnToLobby() {
    // Who sits at a table is left alone here, but his visit is kept from running out.
    for (const std::string& person : casino_.links.online())
        if (casino_.floor.tablesOf(person).empty()) turnTo(person);
        else if (const auto visit = visits_.find(person); visit != visits_.end()) visit->second.seen = now();
}

void Company::turnTo(const std::string& person) {
    const auto found = visits_.find(person);
    if (found == visits_.end() || !mayDisturb(person)) return;
    Visit& visit = found->second;
    visit.seen = now();
    // A friend request ends the turn, so he does not get an invitation along with it.
    if (askToBeFriends(person, visit) || visit.invitation > now()) return;
    Account& account = casino_.accounts.get(person);
    // Nobody hears whether he has refused the last one.
    const double last = account.number("invited_at");
    // invite stands last because it already sends; when it finds nobody, neither time is noted and
    // the next turn tries again.
    if ((last && account.number("last_game") <= last) || !invite(person)) return;
    account.set("invited_at", static_cast<double>(casino_.time()));
    visit.invitation = now() + INVITATIONS;
}

// Nobody asks twice, so who was refused stays away.
bool Company::askToBeFriends(const std::string& person, const Visit& visit) {
    Account& account = casino_.accounts.get(person);
    const auto time = static_cast<double>(casino_.time());
    // At least an hour lies between two requests, and there are no more than 3 a day.
    if (account.number("asked_at") + HOUR > time || !mayToday(casino_, account, "asked", REQUESTS_TO_PERSON))
        return false;
    for (const auto& [other, hands] : visit.hands) {
        if (hands < HANDS_TO_KNOW || !casino_.regulars->isHere(other) ||
            std::ranges::count(account["asked_by"].items(), Value(other)) ||
            casino_.friends.between(person, other) != Friendship::NONE)
            continue;
        noteToday(casino_, account, "asked");
        account.set("asked_at", time);
        account.edit("asked_by", Value::list()).add(other);
        requestFriendship(casino_, casino_.accounts.get(other), person);
        return true;
    }
    return false;
}

bool Company::invite(const std::string& person) {
    const Chips chips = casino_.book.balance(person) + casino_.book.locked(person);
    std::vector<std::string> friends = casino_.friends.confirmed(person);
    casino_.chance.shuffle(friends);
    for (const std::string& other : friends) {
        const Regulars::Regular* regular = casino_.regulars->find(other);
        // With 40,000 chips he is invited to big blinds of up to 100.
        if (!regular || regular->place == Regulars::Place::AWAY || regular->bigBlind * AFFORDABLE > chips) continue;
        // This may change where the regular sits, so his spot is read only afterwards and its
        // blind is checked again.
        if (regular->place == Regulars::Place::LOBBY) casino_.regulars->playElsewhere(other);
        const Floor::Spot spot = casino_.floor.spotOf(other);
        const Croupier* table = casino_.floor.find(spot.table);
        if (!spot.kind || spot.kind->game != Kind::Game::CASH || spot.kind->rules.bigBlind * AFFORDABLE > chips ||
            spot.seated >= spot.kind->rules.seats || (table && table->guests().contains(person)))
            continue;
        casino_.regulars->promise(other);
        inviteTo(casino_, spot, casino_.accounts.get(other), person);
        return true;
    }
    return false;
}

// Gifts

void Company::send(const std::string& person, const std::string& regular) {
    Account& account = casino_.accounts.get(person);
    // True once today's "gift " mark for this regular is used up in the account; such an answer
    // neither needs nor uses one of the 3 gifts a day.
    const bool isAnswer = !mayToday(casino_, account, "gift " + regular);
    const std::string mark = "gift of " + regular;
    if (!mayToday(casino_, account, mark) || !mayDisturb(person)) return;
    if (!isAnswer && !mayToday(casino_, account, "gifts", GIFTS)) return;
    noteToday(casino_, account, mark);
    if (!isAnswer) noteToday(casino_, account, "gifts");
    sendFreeGift(casino_, regular, person);
}

void Company::comeIn(const std::string& regular) {
    for (const std::string& other : casino_.friends.confirmed(regular))
        if (casino_.links.isOnline(other)) send(other, regular);
}

void Company::answerGift(const std::string& person, const std::string& regular) {
    if (casino_.regulars->isHere(regular)) send(person, regular);
}

}  // namespace backend
