/*
 * Checks the two services that turn cards into a strength of 0 to 20 bars, and the meter that
 * draws those bars. Before the flop the two cards alone decide; with a board the bars come from a
 * hand value, unless the hand counts as unbeatable. The meter is drawn into a picture and read
 * back at four heights, so what counts is what the user sees and not only the stored number.
 */
#include "poker/core/GlobalEvents.h"
#include "poker/panel/PanelWorld.h"
#include "poker/panel/strength/CardCombination.h"
#include "poker/panel/strength/HandStrengthLiteView.h"
#include "poker/panel/strength/HandStrengthServices.h"

namespace poker::handStrengthTest {
namespace {

struct HandStrengthTest : PanelWorld {};

TEST_F(HandStrengthTest, RatesEveryStartingHand) {
    Strings::init("de");  // the lists are the same in all languages
    const HandPreFlopStrengthService service;
    for (const auto& [card1, card2, bars] : {std::tuple("As", "Kd", 20),
                                             {"Kd", "As", 20},
                                             {"Ts", "9s", 18},
                                             {"5d", "5c", 16},
                                             {"7h", "2c", 2},
                                             {"4h", "3c", 2},
                                             {"xs", "3c", 0}})
        EXPECT_EQ(service.getHandStrengthByCards(card1, card2), bars) << card1 << card2;

    std::map<int, int> kinds;  // of the 169, how many have these bars
    for (const char row : CardCombination::CARD_INDEXES)
        for (const char column : CardCombination::CARD_INDEXES) {
            // Pairs lie on the diagonal, where both indexes are equal, and get 'd', so the same
            // card never comes twice. Below the diagonal both cards are spades, above it they
            // differ in suit, which gives each of the 169 kinds once.
            const char suit =
                CardCombination::CARD_INDEXES.find(row) > CardCombination::CARD_INDEXES.find(column) ? 's' : 'd';
            ++kinds[service.getHandStrengthByCards(std::string{row, 's'}, std::string{column, suit})];
        }
    EXPECT_EQ(kinds,
              (std::map<int, int>{
                  {2, 11}, {4, 13}, {6, 15}, {8, 16}, {10, 18}, {12, 18}, {14, 19}, {16, 18}, {18, 19}, {20, 22}}));
}

TEST_F(HandStrengthTest, RatesAHandWithTheBoard) {
    const HandPostFlopStrengthService service;
    const struct {
        int player, board;
        double ebh;
        const char* draws;
        int bars;  // 20 as well for what cannot be beaten
    } cases[] = {{1, 1, 1.2, "", 2},     {2, 2, 2.2, "", 3},     {3, 2, 2.2, "", 8},     {5, 4, 5.7, "", 12},
                 {9, 8, 9, "", 0},       {9, 9, 9.1, "", 20},    {1, 1, 6.4, "3fd", 20}, {4, 1, 4.5, "", 20},
                 {4, 1, 4.5, "3fd", 16}, {5, 1, 5.2, "4sd", 20}, {2, 0, 2.2, "", 0},     {2, 99, 2.2, "", 0}};
    // The draws reach only the first call. So 4 on 1 with 4.5 gets its 20 from there, and with
    // "3fd" falls to the 16 of the second call.
    for (const auto& [player, board, ebh, draws, bars] : cases)
        EXPECT_EQ(service.getIsNuts(ebh, board, draws) ? 20 : service.getHandStrengthByEBH(player, board, ebh), bars)
            << player << " on " << board << " with " << ebh << draws;
}

TEST_F(HandStrengthTest, FillsFromBelowAlsoWhileItIsSwitchedOff) {
    addTexture("game/hand-strength/lite/border", 30, 112, 0xFF202020);
    addTexture("game/hand-strength/lite/progress-bar-bg", 20, 104, 0xFFFF0000);
    const auto meter = make<HandStrengthLiteView>();
    stage->addChild(meter);
    const auto column = [&] {
        const auto drawn = picture();
        std::string pixels;
        // Rows 54 and 58 lie on both sides of the middle of the 112 pixels, so 10 of 20 bars must
        // give "..##".
        for (const int y : {6, 54, 58, 106}) pixels += drawn->at(15, y) == 0xFFFF0000 ? '#' : '.';
        return pixels;
    };
    // Values outside 0 to 20 are clamped: 25 is kept as 20 and -3 as 0.
    for (const auto& [bars, kept, filled] :
         {std::tuple(0, 0, "...."), {10, 10, "..##"}, {25, 20, "####"}, {-3, 0, "...."}}) {
        meter->setProgressBars(bars);
        EXPECT_EQ(meter->progressBars(), kept);
        EXPECT_EQ(column(), filled) << bars;
    }
    Context::eventDispatcher().emit(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE, false);
    // The value set while nothing is drawn must be kept, because switching on brings no new one.
    meter->setProgressBars(20);
    EXPECT_EQ(column(), "....");
    Context::eventDispatcher().emit(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE, true);
    EXPECT_EQ(column(), "####");
}

}  // namespace
}  // namespace poker::handStrengthTest
