/*
 * Keeps the crowd of computer players: each has a place and a loop time, until, at which he moves
 * on. open() loads the known ones, hires what the stakes lack and spreads them out; wake() starts
 * the timer with which onTime() moves on whoever is due, while somebody is online. Later changes
 * of place go through moveTo() or sitDown(), and both use setTable(), which keeps seated_ and the
 * floor's player counts in step with each regular's table. Whoever sits at a table that the floor
 * finds is passed over by the timer. Hirings wait in hired_ for keep() or undo().
 */
#include "backend/accounts/Regulars.h"

#include "backend/Casino.h"
#include "backend/accounts/People.h"
#include "backend/api/Social.h"

namespace backend {

namespace {

constexpr double TICK_MS = 20000;
constexpr std::array<std::size_t, 7> REGULARS{12, 14, 14, 9, 5, 4, 2};  // 60, from the lowest stakes up
constexpr std::size_t ENOUGH = 200, CLOSE_FRIENDS = 3;
constexpr Chips LEAST_BUYIN = 40;  // big blinds; who has fewer is dry
constexpr int HANDS_FOR_HOST = 10;
// Of 60 regulars about 20 are away, 35 at tables (0.88 of 40) and 5 in the lobby.
constexpr double AWAY = 1.0 / 3, AT_TABLES = 0.88;  // of the others

}  // namespace

// Who they are

void Regulars::open() {
    for (const std::string& id : casino_.accounts.computerPlayers()) {
        Account& account = casino_.accounts.get(id);
        // Derived from his chips only once: the stored value keeps him at the same stakes however
        // his balance moves later.
        if (!account.number("big_blind")) account.set("big_blind", suitableStakes(casino_, casino_.book.balance(id)));
        all_.emplace(id, Regular{static_cast<Chips>(account.number("big_blind")), account.text("first_name"),
                                 account.text("avatar")});
    }
    const std::vector<Chips> stakes = casino_.floor.stakes();
    for (std::size_t i = 0; i < stakes.size(); ++i) {
        const auto likes = [&](const auto& one) { return one.second.bigBlind == stakes[i]; };
        const auto known = static_cast<std::size_t>(std::ranges::count_if(all_, likes));
        // Stakes beyond the seventh use the last entry, so each of them gets 2 regulars. The count
        // in known is taken before the hiring, which makes all_ grow.
        for (std::size_t missing = known; missing < REGULARS[std::min(i, REGULARS.size() - 1)]; ++missing)
            hire(stakes[i]);
    }
    for (auto& [id, regular] : all_) settle(id, regular);
}

// Below ENOUGH regulars, the names of all are barred, and so are their faces unless atTable gives
// a narrower set. From 200 on no name is barred, and faces only by atTable.
std::string Regulars::hire(Chips bigBlind, const std::set<std::string>& atTable) {
    std::set<std::string> names, faces;
    if (all_.size() < ENOUGH)  // more of them have all that there are
        for (const auto& [id, regular] : all_) names.insert(regular.name), faces.insert(regular.face);
    Account& account = newComputerPlayer(casino_, bigBlind, names);
    chooseFace(casino_, account, atTable.empty() ? faces : atTable);
    // Drawn before the newcomer is in all_, so he can't become his own friend. The very first one
    // gets no friends.
    const std::vector<std::string> others = some(std::min(CLOSE_FRIENDS, all_.size()));
    for (const std::string& other : others) casino_.friends.confirm(account.id, other);
    all_.emplace(account.id, Regular{.bigBlind = bigBlind,
                                     .name = account.text("first_name"),
                                     .face = account.text("avatar"),
                                     .place = Place::LOBBY,
                                     .until = after(2 * MINUTE, 5 * MINUTE)});
    return hired_.emplace_back(account.id);
}

// The list is emptied first, then each leaves his table before he is erased; otherwise seated_ and
// the floor would go on counting somebody who is no longer in all_.
void Regulars::undo() {
    for (const std::string& id : std::exchange(hired_, {})) {
        setTable(id, all_.at(id), "");
        all_.erase(id);
    }
}

const Regulars::Regular* Regulars::find(const std::string& player) const {
    const auto found = all_.find(player);
    return found == all_.end() ? nullptr : &found->second;
}

bool Regulars::isHere(const std::string& player) const {
    const Regular* regular = find(player);
    return regular && regular->place != Place::AWAY;
}

std::set<std::string> Regulars::at(const std::string& table) const {
    const auto players = seated_.find(table);
    return players == seated_.end() ? std::set<std::string>() : players->second;
}

// The pointers lead into the nodes of the map: hiring leaves them valid, erasing a regular does
// not.
std::vector<const Regulars::All::value_type*> Regulars::shuffled() const {
    std::vector<const All::value_type*> list;
    list.reserve(all_.size());
    for (const auto& one : all_) list.push_back(&one);
    casino_.chance.shuffle(list);
    return list;
}

std::vector<std::string> Regulars::some(std::size_t count) const {
    std::vector<std::string> ids;
    for (const auto* one : shuffled())
        if (ids.size() < count) ids.push_back(one->first);
    return ids;
}

// Looks in the lobby first, then among those at tables that the floor doesn't find. A new face
// wins; failing that, the first free one serves as twin, and only when nobody is free is somebody
// hired.
std::string Regulars::freeFor(Chips bigBlind, Chips price, const Table& table) {
    std::set<std::string> faces;
    for (const Seat& seat : table.seats())
        if (!seat.player.empty()) faces.insert(casino_.accounts.get(seat.player).text("avatar"));
    std::string twin;  // of somebody there
    const std::vector<Chips> stakes = casino_.floor.stakes();
    const auto likely = std::ranges::lower_bound(stakes, bigBlind);
    // The next stakes from bigBlind up, or the highest: with stakes of 10, 50 and 200, a wish for
    // 60 becomes 200, and so does one for 500. The list must be sorted and not empty.
    const Chips wanted = likely == stakes.end() ? stakes.back() : *likely;
    for (const Place place : {Place::LOBBY, Place::TABLE}) {
        std::vector<std::string> free;
        for (const auto& [id, regular] : all_)
            if (regular.place == place && regular.bigBlind == wanted && !regular.promised &&
                !casino_.floor.find(regular.table) && casino_.book.balance(id) >= price)
                free.push_back(id);
        casino_.chance.shuffle(free);
        for (const std::string& id : free)
            if (!faces.contains(casino_.accounts.get(id).text("avatar"))) return id;
        if (twin.empty() && !free.empty()) twin = free[0];
    }
    return twin.empty() ? hire(wanted, faces) : twin;
}

// One sits at a table that he can pay for, one is in the lobby, one away. Each stands on a place of his own.
std::vector<std::string> Regulars::friendsFor(Chips chips, std::size_t count) {
    constexpr std::array PLACES{Place::TABLE, Place::LOBBY, Place::AWAY};
    const Chips most = suitableStakes(casino_, chips);
    std::vector<std::string> friends;
    std::set<int> steps;
    while (friends.size() < count) {
        // The places take turns: the fourth friend is looked for at a table again.
        const Place place = PLACES[friends.size() % PLACES.size()];
        std::string best;
        int least = std::numeric_limits<int>::max();
        for (const auto* one : shuffled()) {
            const auto& [id, regular] = *one;
            if (regular.bigBlind > most || std::ranges::count(friends, id)) continue;
            // A wrong place costs 2 and a step that is already taken costs 1, so the right place
            // on a shared step (1) beats the wrong place on a free one (2).
            const int faults = 2 * (regular.place != place) + steps.contains(journeyStep(casino_.accounts.get(id)));
            if (faults < least) least = faults, best = id;
            if (!faults) break;
        }
        // Without a faultless candidate a new one is hired; once the house has ENOUGH, the one
        // with the fewest faults will do. If there is none at all, the list stays shorter than
        // count.
        if (least && all_.size() < ENOUGH) best = hire(most);
        if (best.empty()) break;
        Regular& regular = all_.at(best);
        // Who sits at a table that the floor finds is not pulled away from it, even if his place
        // is the wrong one.
        if (regular.place != place && !casino_.floor.find(regular.table)) moveTo(place, best, regular);
        // Cuts the 2 to 10 hours from moveTo(), so that this friend turns up while the newcomer
        // may still be there.
        if (place == Place::AWAY) regular.until = std::min(regular.until, after(20 * MINUTE, HOUR));
        steps.insert(journeyStep(casino_.accounts.get(best)));
        friends.push_back(best);
    }
    return friends;
}

// Their day

double Regulars::speed() const { return std::max(0.01, casino_.settings.number("computer_players.day_speed")); }

// At a day speed of 2, a stay of 2 to 5 minutes lasts 1 to 2.5. The lower bound in speed() keeps a
// setting of 0 from dividing by zero.
double Regulars::after(double least, double most) const {
    return now() + casino_.chance.between(least, most) / speed();
}

bool Regulars::mayPlay() const { return casino_.settings.number("computer_players.filled") > 0; }

// May be called again and again: a running timer is left alone. After a pause, those whose time
// ran out are placed by chance instead of moving one step on, as if the day had continued.
void Regulars::wake() {
    if (timer_.running()) return;
    for (auto& [id, regular] : all_)
        if (regular.until <= now() && !casino_.floor.find(regular.table)) settle(id, regular);
    timer_ = loop::after(TICK_MS / speed(), on(this, &Regulars::onTime));
}

void Regulars::onTime() {
    // The timer isn't set again, so their day stands still until the next wake().
    if (casino_.links.online().empty()) return;
    // Planned before act(), so the next tick is already set if something in there throws.
    timer_ = loop::after(TICK_MS / speed(), on(this, &Regulars::onTime));
    casino_.act([&] {
        for (auto& [id, regular] : all_)
            if (regular.until <= now() && !casino_.floor.find(regular.table)) moveOn(id, regular);
        casino_.floor.clearEmpty();
        casino_.company.turnToLobby();
    });
}

void Regulars::settle(const std::string& player, Regular& regular) {
    const bool isAway = casino_.chance.happens(AWAY);
    if (regular.place == Place::AWAY && !isAway) refresh(casino_, casino_.accounts.get(player));
    moveTo(isAway ? Place::AWAY : casino_.chance.happens(AT_TABLES) ? Place::TABLE : Place::LOBBY, player, regular);
    // Has to follow moveTo(), which sets the full stay. Keeping a random share of it prevents all
    // who were settled together from leaving together.
    regular.until = now() + (regular.until - now()) * casino_.chance.unit();  // he has been there for a while
    if (!isAway) return;
    Account& account = casino_.accounts.get(player);
    const double left = static_cast<double>(casino_.time()) - std::floor(casino_.chance.between(0.2, 8) * HOUR);
    // The later time wins, so a sign-in that is already noted never moves back.
    account.set("lastlog", std::max(left, account.number("lastlog")));  // his friends have seen him then
}

// Leaves the old table before taking the new one, while regular.table still names the old. An
// empty name means no table and never becomes a key of seated_; a table that loses its last
// regular is dropped from it.
void Regulars::setTable(const std::string& player, Regular& regular, const std::string& table) {
    if (const auto old = seated_.find(regular.table); old != seated_.end()) {
        old->second.erase(player);
        casino_.floor.setPlayers(old->first, old->second.size());
        if (old->second.empty()) seated_.erase(old);
    }
    regular.table = table;
    if (table.empty()) return;
    seated_[table].insert(player);
    casino_.floor.setPlayers(table, seated_[table].size());
}

void Regulars::moveTo(Place place, const std::string& player, Regular& regular) {
    if (place == Place::TABLE && !mayPlay()) place = Place::LOBBY;
    regular.place = place;
    // He gets up before quietTable() chooses, so his old table no longer counts him. A move also
    // ends any promise.
    setTable(player, regular, "");
    regular.promised = 0;
    if (place == Place::AWAY) regular.until = after(2 * HOUR, 10 * HOUR);
    if (place == Place::LOBBY) regular.until = after(2 * MINUTE, 5 * MINUTE);
    if (place == Place::TABLE) sitDown(player, casino_.floor.quietTable(regular.bigBlind));
}

// From away or from a table the way leads to the lobby. From there he plays if he can pay and a
// third of all are away, otherwise he goes home: of 60, with 20 away he sits down, with 19 he
// becomes the twentieth.
void Regulars::moveOn(const std::string& player, Regular& regular) {
    if (regular.place == Place::AWAY) return comeIn(player, regular);
    if (regular.place == Place::TABLE) return moveTo(Place::LOBBY, player, regular);
    const auto isAway = [](const auto& one) { return one.second.place == Place::AWAY; };
    const auto away = static_cast<double>(std::ranges::count_if(all_, isAway));
    const bool isDry = casino_.book.balance(player) < LEAST_BUYIN * regular.bigBlind;
    if (!isDry && away >= AWAY * static_cast<double>(all_.size())) return moveTo(Place::TABLE, player, regular);
    goHome(player, regular);
    // Must come after goHome(), whose moveTo() sets a shorter absence.
    if (isDry) regular.until = after(12 * HOUR, 24 * HOUR);  // tomorrow he has new chips
}

void Regulars::goHome(const std::string& player, Regular& regular) {
    moveTo(Place::AWAY, player, regular);
    casino_.accounts.get(player).set("lastlog", casino_.time());
    tellFriends(casino_, player, false);
}

void Regulars::comeIn(const std::string& player, Regular& regular) {
    moveTo(Place::LOBBY, player, regular);
    refresh(casino_, casino_.accounts.get(player));
    tellFriends(casino_, player, true);
    casino_.company.comeIn(player);
    // Taken out before he joins, so one invitation brings him to the host only once.
    const std::string host = std::exchange(regular.host, {});
    if (!host.empty()) casino_.floor.join(player, host);
}

// At the tables

void Regulars::sitDown(const std::string& player, const std::string& table) {
    // Throws for a person, as playElsewhere() and promise() do; standUp(), playHand() and call()
    // pass over people.
    Regular& regular = all_.at(player);
    regular.place = Place::TABLE;
    setTable(player, regular, table);
    regular.until = after(15 * MINUTE, 40 * MINUTE);
}

void Regulars::standUp(const std::string& player) {
    if (const auto found = all_.find(player); found != all_.end()) moveTo(Place::LOBBY, player, found->second);
}

void Regulars::playElsewhere(const std::string& player) { moveTo(Place::TABLE, player, all_.at(player)); }

void Regulars::clear(const std::string& table) {
    // at() gives a copy, which is needed here: each standUp() takes a player out of the set in
    // seated_ and the last one removes it.
    for (const std::string& player : at(table)) standUp(player);
}

void Regulars::promise(const std::string& player) {
    Regular& regular = all_.at(player);
    regular.promised = HANDS_FOR_HOST;
    // Only ever lengthens his stay. The hands count on their own: he isn't tired before both the
    // ten hands and the time are over.
    regular.until = std::max(regular.until, after(15 * MINUTE, 40 * MINUTE));
}

void Regulars::playHand(const std::string& player) {
    if (const auto found = all_.find(player); found != all_.end() && found->second.promised) --found->second.promised;
}

// onTime() doesn't move those at a table that the floor finds, so for them the end of their stay
// shows only here.
bool Regulars::isTired(const std::string& player) const {
    const Regular* regular = find(player);
    return regular && !regular->promised && regular->until <= now();
}

void Regulars::call(const std::string& player, const std::string& host) {
    const auto found = all_.find(player);
    if (found == all_.end()) return;
    if (found->second.place != Place::AWAY) return casino_.floor.join(player, host);
    // An away player follows the first host who gets a yes, with even odds at each call; later
    // hosts are ignored until he has come.
    if (!found->second.host.empty() || casino_.chance.happens(0.5)) return;
    found->second.host = host;
    // Seconds of the loop, not divided by speed(). He comes with the first tick after that, so up
    // to 20 s later at normal speed.
    found->second.until = now() + casino_.chance.between(5, 35);
}

}  // namespace backend
