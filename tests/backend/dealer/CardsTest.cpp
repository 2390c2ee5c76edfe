/*
 * Checks the dealing of a deck, the ranking of poker hands and the figures that describe a hand
 * together with its board. Cards are written as short names and turned into values by one helper,
 * so each case can be read as a line of text. The tests need no server and no table.
 */
#include "backend/dealer/HandFigures.h"
#include "platform/base/Texts.h"

namespace backend::cardsTest {
namespace {

// An unknown name makes value() throw, so a slip in a case ends the test instead of quietly
// leaving out a card.
std::vector<Card> cards(std::string_view list) {
    std::vector<Card> result;
    for (const std::string& name : base::split(list, " ")) result.push_back(cardOf(name).value());
    return result;
}

TEST(Cards, ADeckHasEveryCardOnceBelowTheWantedOnes) {
    Chance chance;
    // The wanted cards come first, in the given order. They must not come again later: 52 deals
    // fill a set of 52 only if no card appears twice.
    Deck deck(chance, cards("Ah Kd"));
    CardSet seen;
    std::string first;
    for (int i = 0; i < 52; ++i) {
        const Card card = deck.deal();
        seen.add(card);
        if (i < 2) first += text(card);
    }
    EXPECT_EQ(first, "AhKd");
    EXPECT_EQ(seen.size(), 52);
}

TEST(Cards, HandsAreRankedAsInPoker) {
    const struct {
        const char* cards;
        int id;
        const char* bestFive;
    } rising[] = {
        {"7h 5c 4d 3s 2h", 1, "7h 5c 4d 3s 2h"},
        {"Ah Kd Jc 9s 7h 3c 2d", 1, "Ah Kd Jc 9s 7h"},
        {"2h 2c 5d 4s 3h 9c 7d", 2, "2h 2c 9c 7d 5d"},
        {"9h 9c Ac Ts 7s 2d 3c", 2, "9h 9c Ac Ts 7s"},
        {"3h 3c 2d 2s Kh 7c 9d", 3, "3h 3c 2d 2s Kh"},
        {"Kh Kc 3d 3s 2h 2c Ad", 3, "Kh Kc 3d 3s Ad"},  // three pairs
        {"Qh Qc Qd 7s 5h 3c 2d", 4, "Qd Qh Qc 7s 5h"},
        {"Ah 2c 3d 4s 5h 9c Jd", 5, "Ah 5h 4s 3d 2c"},  // the ace as a one
        {"6h 2c 3d 4s 5h Ac Ad", 5, "6h 5h 4s 3d 2c"},
        {"9h 7h 5h 3h 2h Ac As", 6, "9h 7h 5h 3h 2h"},
        {"4h 4c 4d 3s 3h 3c Kd", 7, "4d 4h 4c 3h 3c"},  // two threes
        {"7h 7c 7d 7s Kh Kc Kd", 8, "7d 7h 7c 7s Kd"},
        {"Ah 2h 3h 4h 5h 6c 7c", 9, "Ah 5h 4h 3h 2h"},
        {"Td 9d 8d 7d 6d Ad Kd", 9, "Td 9d 8d 7d 6d"},
        {"Ts Js Qs Ks As 9s 8s", 10, "As Ks Qs Js Ts"},
    };
    // An empty value has to be lower than any hand, as the first row is compared with it.
    HandValue before;
    for (const auto& hand : rising) {
        const CardSet set(cards(hand.cards));
        EXPECT_EQ(valueOf(set).id(), hand.id) << hand.cards;
        EXPECT_GT(valueOf(set), before) << hand.cards;
        // The cards that make the rank come first, then the side cards from high to low. Cards of
        // equal rank are ordered by suit as d, h, c, s, which is why 4h 4c 4d comes back as 4d 4h
        // 4c.
        EXPECT_EQ(text(bestFive(set), " "), hand.bestFive);
        before = valueOf(set);
    }
    // Both best fives are A K Q J 9, so the hands tie; the two lower cards of each, 3 2 and 5 4,
    // do not count.
    EXPECT_EQ(valueOf(CardSet(cards("Ah Kd Qc Js 9h 2c 3d"))), valueOf(CardSet(cards("Ad Kc Qh Jh 9c 4c 5d"))));
}

// Board and hand use the ids of the ranking above: A A 5 5 on the board is 3, two pairs. The level
// rates the hand within its kind, and it depends on the board: three jacks have level 5 on 2 7 J
// but 4 on 2 3 J 4, where a straight is possible.
TEST(Cards, FiguresOfAHandDependOnWhatTheBoardAllows) {
    const struct {
        const char *hole, *board;
        int boardId;
        const char* draw;
        int hand, level;
    } cases[] = {
        {"Ah Kd", "2c 7s 9h", 1, "", 1, 4},       {"3h 4d", "2c 7s Jh", 1, "", 1, 1},
        {"Jd Js", "2c 7s Jh", 1, "", 4, 5},       {"7d 7h", "2c 7s Jh", 1, "", 4, 2},
        {"Jd Js", "2c 3s Jh 4d", 1, "3sd", 4, 4}, {"9d 8h", "7s 6s 5s 4s", 1, "4fd", 5, 2},
        {"As 2h", "7s 6s 5s 4s", 1, "4fd", 6, 3}, {"Ah Kd", "Ac As 5s 5d", 3, "", 7, 2},
        {"Ah 5h", "2h 3h 4h", 1, "3fd", 9, 0},    {"2h 3h", "Ac As Ad Ah", 8, "", 8, 1},
    };
    for (const auto& [hole, board, boardId, draw, hand, level] : cases) {
        const std::vector<Card> pocket = cards(hole);
        const HandFigures figures = figuresOf({pocket[0], pocket[1]}, cards(board));
        EXPECT_EQ(figures.board, boardId) << hole;
        EXPECT_EQ(figures.draw, draw) << hole;
        EXPECT_EQ(figures.hand, hand) << hole;
        EXPECT_EQ(figures.level, level) << hole;
    }
}

}  // namespace
}  // namespace backend::cardsTest
