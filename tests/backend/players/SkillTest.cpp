/*
 * Judges the computer players by many hands and whole tournaments instead of single answers. One
 * test deals hands directly and lets decide play eight seats against a man who calls everything,
 * once without skill and once with full skill. Another runs nine tournaments on the table's own
 * clock and looks at their length. The last puts the same question to decide with two different
 * records of the opponent. Fixed seeds make every run give the same numbers.
 */
#include "backend/dealer/Tournament.h"
#include "backend/players/ComputerPlayers.h"

namespace backend {
namespace {

constexpr Chips BIG_BLIND = 100, STACK = 20 * BIG_BLIND;

// Big blinds a hand that somebody loses who calls whatever comes, against eight of this skill.
double lossOfACaller(double skill, int hands) {
    Chance chance(11);
    Chips lost = 0;
    for (int i = 0; i < hands; ++i) {
        std::vector<Hand::Entrant> entrants{{1, STACK}};
        // The others have five times his 20 big blinds, so his own stack limits what he can lose
        // in a hand.
        for (int seat = 2; seat <= 9; ++seat) entrants.push_back({seat, 100 * BIG_BLIND});
        // Moves the caller through all nine positions in turn, so that the blinds weigh equally on
        // both measurements.
        std::ranges::rotate(entrants, entrants.begin() + i % 9);
        Hand hand(Deck(chance), entrants, BIG_BLIND / 2, BIG_BLIND);
        while (!hand.isOver()) {
            const auto seat = hand.turn();
            // Nobody has the turn between two streets, and the hand goes on when the next one is
            // dealt.
            if (!seat) {
                hand.dealStreet();
                continue;
            }
            const auto choices = hand.choices();
            const Hand::Player& player = *hand.player(*seat);
            const auto folded = std::ranges::count(hand.players(), true, &Hand::Player::folded);
            // Eight others less those who have folded: after three folds, five opponents are left.
            const Outlook outlook{player.hole,  hand.board(), choices,  8 - static_cast<int>(folded),
                                  hand.total(), player.stack, BIG_BLIND};
            const Temper temper{chance.unit(), chance.unit(), skill};
            const Answer answer = *seat == 1 ? Answer{Act::CALL} : decide(outlook, temper, chance);
            // A refused act returns false and the next is tried. So the caller checks where there
            // is nothing to call, and goes all in where neither call nor check is possible.
            if (!hand.act(answer.act, answer.amount) && !hand.act(Act::CHECK)) hand.act(Act::ALLIN);
        }
        hand.finish();
        // Negative in a hand that he wins, so the sum is his loss on balance.
        lost += STACK - hand.player(1)->stack;
    }
    // A loss of 300000 chips in 1000 hands is 3000 big blinds, or 3 a hand.
    return static_cast<double>(lost) / BIG_BLIND / hands;
}

TEST(Skill, BeginnersForgiveWhatMastersPunish) {
    const double amongBeginners = lossOfACaller(0, 1000), amongMasters = lossOfACaller(1, 1000);
    EXPECT_LT(amongBeginners, 4);
    EXPECT_GT(amongMasters, 1.5 * amongBeginners);
}

// The whole tournament is played in the constructor, after all members are ready. What remains to
// be read is the time at the table.
struct Played : Tournament::Listener {
    explicit Played(std::uint64_t seed) : chance(seed) {
        table.add(players);
        for (int seat = 1; seat <= 5; ++seat) {
            const std::string player(1, static_cast<char>('a' + seat));
            players.add(player, {chance.unit(), chance.unit()});
            tournament.enter(player, seat);
        }
        while (!isOver) {
            players.advance(std::min(table.nextMoment(), players.nextMoment()));
        }
    }
    // Place 1 goes to the winner, so his report ends the loop.
    void onOut(const std::string&, int place) override { isOver = place == 1; }

    Chance chance;
    Table table{Tournament::rules(5, 15), chance};
    Tournament tournament{table, 2, *this};
    ComputerPlayers players{table, chance};
    bool isOver = false;
};

TEST(Skill, ATournamentOfFiveEndsWithinAQuarterOfAnHour) {
    std::vector<double> minutes;
    for (std::uint64_t seed = 1; seed <= 9; ++seed) minutes.push_back(Played(seed).table.now() / 60);
    std::ranges::sort(minutes);
    // Sorted, the fifth of nine is the median and the ninth the longest.
    EXPECT_GT(minutes[4], 8);
    EXPECT_LT(minutes[4], 15);
    EXPECT_LT(minutes[8], 25);
}

TEST(Skill, WhoGoesAllInEveryTimeIsCalledWithLess) {
    Chance chance(5);
    const std::array<Choice, 2> choices{{{Act::FOLD}, {Act::CALL, 1400, 1400}}};
    // Cards, price and pot stay the same, and just the share of all-ins changes. Of 200 answers,
    // more than three quarters must be calls against 0.8 and fewer than a quarter against 0.15.
    const auto callsOf = [&](double allIns) {
        Outlook outlook{{Card{11, 0}, Card{10, 0}}, {}, choices, 1, 1600, 3000, 100, true};
        outlook.allIns = allIns;
        int calls = 0;
        for (int i = 0; i < 200; ++i) calls += decide(outlook, {chance.unit(), chance.unit()}, chance).act == Act::CALL;
        return calls;
    };
    EXPECT_GT(callsOf(0.8), 150);
    EXPECT_LT(callsOf(0.15), 50);
}

}  // namespace
}  // namespace backend
