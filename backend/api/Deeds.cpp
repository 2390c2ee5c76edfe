/*
 * Turns a deed into progress of a mission. COUNTS maps the mission's name to a function that takes
 * the deed and the total so far and returns the new total, so a counter may add, replace or start
 * again. No total is stored here and no goal is checked.
 */
#include "backend/api/Deeds.h"

namespace backend {

namespace {

using enum Deed::Type;
using Count = double (*)(const Deed& deed, double before);

// Makes a counter of a yes-or-no test: the bool adds 1 or 0.
template <bool (*does)(const Deed&)> double each(const Deed& deed, double before) { return before + does(deed); }

// Exactly this hand, so two pair does not count for PAIR. A pot won without showing leaves NOTHING
// in made and counts for none of them.
template <Made made> bool winsWith(const Deed& deed) { return deed.won && deed.made == made; }
template <Chips least> bool winsPot(const Deed& deed) { return deed.won && deed.pot >= least; }
template <int first, int second> bool winsHolding(const Deed& deed) {
    // With greater, minmax puts the higher rank first, so 7 and 14 become 14 and 7 in whatever
    // order they were dealt. The template needs its higher rank first too.
    const auto [high, low] = std::minmax(deed.hole[0].rank, deed.hole[1].rank, std::greater());
    return deed.won && high == first && low == second;
}
bool plays(const Deed& deed) { return deed.type == HAND; }
bool playsDash(const Deed& deed) { return deed.type == HAND && deed.game == Kind::Game::DASH; }
bool wins(const Deed& deed) { return deed.won; }
bool winsWithPair(const Deed& deed) { return deed.won && deed.hole[0].rank == deed.hole[1].rank; }
bool winsAllIn(const Deed& deed) { return deed.won && deed.wentAllIn; }
// Better hands count too, unlike in winsWith.
bool winsFullHouse(const Deed& deed) { return deed.won && deed.made >= Made::FULL_HOUSE; }
bool playsTournament(const Deed& deed) { return deed.type == TOURNAMENT; }
bool winsPrize(const Deed& deed) { return deed.prize > 0; }
// The place stays 0 unless a tournament sets it, so other deeds do not count.
bool winsTournament(const Deed& deed) { return deed.place == 1; }
bool spins(const Deed& deed) { return deed.type == SPIN; }

double points(const Deed& deed, double before) { return before + deed.points; }
// Deeds other than hands leave the row as it is, and a lost hand ends it: win, win, loss, win
// gives 1, 2, 0, 1.
double row(const Deed& deed, double before) { return deed.type != HAND ? before : deed.won ? before + 1 : 0; }
double knockedOut(const Deed& deed, double before) { return before + deed.knockedOut; }
double chips(const Deed& deed, double before) { return before + static_cast<double>(deed.gain); }
double cashChips(const Deed& deed, double before) {
    return before + (deed.game == Kind::Game::CASH ? static_cast<double>(deed.gain) : 0);
}
double dashChips(const Deed& deed, double before) {
    return before + (deed.game == Kind::Game::DASH ? static_cast<double>(deed.gain) : 0);
}
double prizes(const Deed& deed, double before) { return before + static_cast<double>(deed.prize); }
// Replaces the total, as the visit already brings the length of the row: after 5, a visit with 1
// gives 1.
double daysInARow(const Deed& deed, double before) { return deed.type == VISIT ? deed.count : before; }
double friends(const Deed& deed, double before) { return before + (deed.type == INVITATION ? deed.count : 0); }

// Missions that differ only in their goal can share a counter. The number in wins_100000 is a
// least pot, but the one in win_chips_1000000 is not looked at here.
const std::map<std::string_view, Count> COUNTS{
    {"games", each<plays>},
    {"wins", each<wins>},
    {"points", points},
    {"pair", each<winsWith<Made::PAIR>>},
    {"two_pair", each<winsWith<Made::TWO_PAIR>>},
    {"three", each<winsWith<Made::THREE>>},
    {"straight", each<winsWith<Made::STRAIGHT>>},
    {"flush", each<winsWith<Made::FLUSH>>},
    {"full_house", each<winsFullHouse>},
    {"hands_10", each<winsHolding<12, 12>>},
    {"hands_11", each<winsHolding<13, 13>>},
    {"hands_12", each<winsHolding<14, 14>>},
    {"win_AK", each<winsHolding<14, 13>>},
    {"win_27", each<winsHolding<7, 2>>},
    {"win_pairs", each<winsWithPair>},
    {"win_allin", each<winsAllIn>},
    {"win_row", row},
    {"wins_100000", each<winsPot<100'000>>},
    {"wins_10000000", each<winsPot<10'000'000>>},
    {"wins_100000000", each<winsPot<100'000'000>>},
    {"opponent_stack_off", knockedOut},
    {"win_all_chip_in_opponent", knockedOut},
    {"manager_dash", each<playsDash>},
    {"win_chips", chips},
    {"cash_chips", cashChips},
    {"wins_chips_100000", chips},
    {"win_chips_1000000", chips},
    {"win_chips_5000000", chips},
    {"dash_win_chips_1000000", dashChips},
    {"dash_win_chips_5000000", dashChips},
    {"tournaments", each<playsTournament>},
    {"tournament_wins", each<winsPrize>},
    {"tournament_first_place_wins", each<winsTournament>},
    {"tournament_wins_chips_1000000", prizes},
    {"tournament_wins_chips_5000000", prizes},
    {"days_row", daysInARow},
    {"friends_in", friends},
    {"spins", each<spins>},
};

}  // namespace

// A mission that is not in the table keeps its total.
double countDeed(std::string_view mission, const Deed& deed, double before) {
    const auto count = COUNTS.find(mission);
    return count == COUNTS.end() ? before : count->second(deed, before);
}

}  // namespace backend
