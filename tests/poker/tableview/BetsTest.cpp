/*
 * Checks how bets and pots look on the table: the colour of the chips, the reuse of their
 * pictures, the place of the amount and the row of pots. BetViewFactory makes the pictures and
 * takes them back, a BetView arranges one of them with its text, and PotViewsManager builds the
 * row from the pots of a table model. The views are put on the stage of TableViewWorld, and
 * advance() drives their animations.
 */
#include "poker/table/PokerModel.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tableview/bets/PotViewsManager.h"

namespace poker::betsTest {
namespace {

using BetsTest = TableViewWorld;

TEST_F(BetsTest, ChipsTellTheAmountByTheirColour) {
    const double nan = std::numeric_limits<double>::quiet_NaN(), infinity = std::numeric_limits<double>::infinity();
    // From 1000 on the colours repeat with each factor of a thousand: 7.5e6 is red like 5000 and
    // 5. Only the lowest step differs, white for 1 but yellow for 1000 and 1e6. Amounts below 1
    // and those that are no finite number get yellow as well.
    const std::pair<std::string, std::vector<double>> COLOURS[] = {
        {"yellow", {0, 0.5, -5, 1000, 4999, 1e6, 1e9, nan, infinity}},
        {"white", {1, 4}},
        {"red", {5, 5000, 7.5e6}},
        {"blue", {10, 24, 10000}},
        {"green", {25, 99, 99999}},
        {"black", {100, 100000}},
        {"purple", {500, 999, 999999}}};
    for (const auto& [colour, amounts] : COLOURS)
        for (const double amount : amounts)
            EXPECT_EQ(BetViewFactory::chipFor(amount).textureId, "game/chips/chips_" + colour) << amount;
    EXPECT_FALSE(BetViewFactory::chipFor(1e300).textureId.empty()) << "the search ends";
}

TEST_F(BetsTest, APictureOfChipsRestsOnceAndComesBackAsNew) {
    const auto factory = inject<BetViewFactory>();
    const auto bet = show(factory->createBetView());
    bet->setView(factory->createChipsView(50));
    const Ref<display::Image> chips = bet->view();
    stage->addChild(chips);
    // Traces of the last use, which must be gone when the picture is given out again.
    chips->setAlpha(0.3), chips->setX(77);
    bet->setValue("50");
    bet->showBG();
    bet->clear();
    // clear() has given the picture back already. Were it taken in twice, the two calls below
    // would hand out one picture for two bets.
    factory->removeChipsView(chips);  // a second time

    EXPECT_FALSE(bet->view() || bet->bg()->visible() || chips->parent());
    const auto again = factory->createChipsView(5), other = factory->createChipsView(5);
    EXPECT_EQ(again, chips);
    EXPECT_NE(other, chips);
    EXPECT_EQ(again->alpha(), 1);
    EXPECT_EQ(again->x(), 0);
}

TEST_F(BetsTest, TheAmountStandsBesideTheChips) {
    const auto bet = show(inject<BetViewFactory>()->createBetView());
    const auto layout = [&](std::string_view side, std::string_view amount) {
        bet->setTextPosition(side);
        bet->setValue(amount);
        bet->layout();
        // The bounds are measured in the coordinates of the bet, where the chips are the reference
        // for both sides.
        return bet->getChildAt(1)->getBounds(bet.get());
    };
    EXPECT_EQ(layout(BetView::LEFT, "5").x, 0) << "nothing moves without chips";
    bet->setView(inject<BetViewFactory>()->createChipsView(5));
    for (const char* amount : {"5", "25,000"}) {
        // The text must grow away from the chips: on the right its near edge stays beyond 12, on
        // the left beyond -12, for a short amount as for a long one. The background is turned for
        // the left side only.
        EXPECT_GT(layout(BetView::RIGHT, amount).x, 12);
        EXPECT_EQ(bet->bg()->rotation(), 0);
        EXPECT_LT(layout(BetView::LEFT, amount).right(), -12);
        EXPECT_NE(bet->bg()->rotation(), 0);
    }
}

TEST_F(BetsTest, TheRowShowsThePotsOfThePhase) {
    const auto model = inject<PokerModel>();
    const auto table = make<TableEntity>("m1", nullptr, *model);
    const auto layer = show(make<display::Container>());
    const auto manager = make<PotViewsManager>(layer);
    table->pots->setPots({{1, 100, {}}, {2, 5000, {}}, {3, 25000, {}}});
    manager->setPots(*table);
    // The row is centred: with three pots the second stands in the middle and the others 104 * 1.2
    // = 124.8 to each side.
    const double middle = manager->potsPosX(), step = 104 * 1.2;
    for (int id = 1; id <= 3; ++id)
        EXPECT_NEAR(manager->potsView()->getPotViewById(id)->x(), middle + (id - 2) * step, 1e-9);

    manager->potsView()->removePotViewById(2);
    // Removing a pot that is no longer there must do nothing.
    manager->potsView()->removePotViewById(2);
    EXPECT_FALSE(manager->potsView()->getPotViewById(2));
    manager->clear();
    EXPECT_EQ(layer->numChildren(), 1U) << "the name of the winning hand stays";

    const auto& name = manager->potsView()->winCombination()->info();
    for (const char* text : {"PAIR", "FLUSH"}) {  // the second one begins anew
        manager->potsView()->winCombination()->setText(text);
        EXPECT_EQ(name->scaleX(), 0.3);
        advance(150);
    }
    // Together with the last 150 ms this makes 400 ms since the second text, by which time it has
    // its full size.
    advance(250);
    EXPECT_EQ(name->scaleX(), 1);
    EXPECT_EQ(name->alpha(), 1);
}

}  // namespace
}  // namespace poker::betsTest
