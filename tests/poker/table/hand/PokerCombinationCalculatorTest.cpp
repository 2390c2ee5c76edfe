/*
 * Runs the calculator over one example or more for each of its ten hands and then over cards that
 * do not hold the hand asked for. The id and the name are found from the cards alone, whereas
 * run() is told the id and picks the cards that make the hand; getAdditions() then gives the
 * kickers from what is left.
 */
#include "poker/table/hand/PokerCombinationCalculator.h"

#include "platform/base/Texts.h"

namespace poker::pokerCombinationCalculatorTest {

TEST(PokerCombinationCalculatorTest, namesEveryHandAndShowsItsCards) {
    struct Case {
        const char *cards, *name, *made, *kickers;
        int id;
    };
    // The order of the made cards counts too: groups come before pairs, high before low, and an
    // ace that serves as one stands last, as in 5 4 3 2 A. Of three pairs the two highest count,
    // and of two triples the lower one gives the pair.
    const Case cases[]{
        {"Ks 7h 9d", "High card", "Ks", "9d 7h", 1},
        {"7s 7h", "One pair", "7s 7h", "", 2},
        {"2s 2h 9d 9c 4s 4h Kd", "Two pair", "9d 9c 4s 4h", "Kd", 3},
        {"2s 2h 9d 9c As Ah 5d", "Two pair", "As Ah 9d 9c", "5d", 3},
        {"8s 8h 8d Kc 2s", "Three of a kind", "8s 8h 8d", "Kc 2s", 4},
        {"2s 3h As 5d 4c 9h 9d", "Straight", "As 5d 4c 3h 2s", "", 5},
        {"Ts Jh Qs Kd Ac", "Straight", "Ac Kd Qs Jh Ts", "", 5},
        {"2s 9s Ks 4s 7s 8h Td", "Flush", "Ks 9s 7s 4s 2s", "", 6},
        {"3s 3h 3d 9c 9s 9h 2d", "Full house", "9c 9s 9h 3s 3h", "", 7},
        {"Ks Kh Kd Kc 2s 9h", "Four of a kind", "Ks Kh Kd Kc", "9h", 8},
        {"5s 6s 7s 8s 9s Th Jd", "Straight flush", "9s 8s 7s 6s 5s", "", 9},
        {"Ah Kh Qh Jh Th 9h 2s", "Royal flush", "Ah Kh Qh Jh Th", "", 10},
        {"7s 1x  7 Zs", "High card", "7s", "", 1},  // what is no card is left out
    };
    const PokerCombinationCalculator calculator;
    for (const Case& test : cases) {
        SCOPED_TRACE(test.cards);
        const Cards cards = base::split(test.cards, " ");
        EXPECT_EQ(PokerCombinationCalculator::findCombinationId(cards), test.id);
        EXPECT_EQ(PokerCombinationCalculator::findCombinationString(cards), test.name);
        const auto combination = calculator.run(test.id, cards);
        // An assertion, since the next lines read through the result and would fail hard on null.
        ASSERT_TRUE(combination);
        EXPECT_EQ(base::join(combination->cards, " "), test.made);
        EXPECT_EQ(base::join(calculator.getAdditions(cards, combination->cards), " "), test.kickers);
    }
}

// Made hands and their ids come from the server.
TEST(PokerCombinationCalculatorTest, findsNothingWhereTheCardsDoNotHoldTheHand) {
    const Cards cards{"Ks", "Kh", "3d", "9c", "2s"};
    // The ids 1 and 2 are left out because these cards do hold a high card and a pair. The ids -1,
    // 0 and 11 name no hand at all.
    for (const int id : {-1, 0, 3, 4, 5, 6, 7, 8, 9, 10, 11})
        EXPECT_FALSE(PokerCombinationCalculator().run(id, cards)) << id;
    EXPECT_FALSE(PokerCombinationCalculator().run(1, {}));
}

}  // namespace poker::pokerCombinationCalculatorTest
