/*
 * Gives lists of stakes to settle and compares the pots, the winners and the chips that go back.
 * Each case is a full account of one hand, so all that was paid in must come out again, either as
 * a gain or as returned chips.
 */
#include "backend/dealer/Pots.h"

namespace backend::potsTest {
namespace {

constexpr bool FOLDED = true;
// The number becomes the value of the hand, and the higher one wins. Where it cannot matter, as
// after a fold, the cases write 0.
Stake stake(int seat, Chips paid, std::uint32_t hand, bool folded = false) { return {seat, paid, folded, {hand}}; }

// In the first case each of four seats can match 100, which makes a pot of 400; three can match
// 200 more, which makes 600; and two another 400, which makes 800, shared by equal hands. A bet
// nobody matches goes back instead: of 1000 against 250, 750 are returned. The odd chip of 301
// goes, also as returned, to the winner who stands first in the list. Chips of a folded player are
// never returned, even those above every other stake.
TEST(Pots, EachGoesToTheBestWhoCanWinIt) {
    const struct {
        const char* name;
        std::vector<Stake> stakes;  // the first one is left of the button
        std::vector<Chips> pots;
        std::vector<Chips> back;  // what each gets, "returned" included
        std::vector<Chips> returned;
    } cases[] = {
        {"three all in",
         {stake(1, 100, 9), stake(2, 300, 8), stake(3, 700, 1), stake(4, 700, 1)},
         {400, 600, 800},
         {400, 600, 400, 400},
         {0, 0, 0, 0}},
        {"folded chips stay in",
         {stake(1, 50, 0, FOLDED), stake(2, 200, 9), stake(3, 500, 8), stake(4, 500, 7)},
         {650, 600},
         {0, 650, 600, 0},
         {0, 0, 0, 0}},
        {"nobody called all of it", {stake(1, 1000, 1), stake(2, 250, 9)}, {500}, {750, 500}, {750, 0}},
        {"all fold to the big blind", {stake(1, 50, 0, FOLDED), stake(2, 100, 0)}, {100}, {0, 150}, {0, 50}},
        {"an odd chip", {stake(5, 150, 9), stake(1, 1, 0, FOLDED), stake(2, 150, 9)}, {301}, {151, 0, 150}, {1, 0, 0}},
        {"who bet most has left",
         {stake(1, 500, 0, FOLDED), stake(2, 300, 9), stake(3, 100, 8)},
         {300, 600},
         {0, 900, 0},
         {0, 0, 0}},
        {"both blinds have left before anybody paid",
         {stake(1, 50, 0, FOLDED), stake(2, 100, 0, FOLDED), stake(3, 0, 0)},
         {150},
         {0, 0, 150},
         {0, 0, 0}},
    };
    // Takes a copy of the case, because settle writes the returned chips into the stakes it is
    // given.
    for (auto [name, stakes, amounts, back, returned] : cases) {
        const std::vector<Pot> pots = settle(stakes);
        ASSERT_EQ(pots.size(), amounts.size()) << name;
        for (std::size_t i = 0; i < pots.size(); ++i) EXPECT_EQ(pots[i].amount, amounts[i]) << name;
        for (std::size_t i = 0; i < stakes.size(); ++i) {
            // What a seat gets is its returned chips plus its gain from each pot it wins, as one
            // seat may win several.
            Chips sum = stakes[i].returned;
            for (const Pot& pot : pots)
                if (std::ranges::count(pot.winners, stakes[i].seat)) sum += pot.gain;
            EXPECT_EQ(sum, back[i]) << name << ", seat " << stakes[i].seat;
            EXPECT_EQ(stakes[i].returned, returned[i]) << name << ", seat " << stakes[i].seat;
        }
    }
}

}  // namespace
}  // namespace backend::potsTest
