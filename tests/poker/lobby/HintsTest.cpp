/*
 * Follows the hint markers from their start at the toggle button to their places, through an
 * interrupted flight, and checks that each marker explains itself in one bubble at a time.
 */
#include "poker/toolkit/controls/HintsContainer.h"

#include "GameWorld.h"

namespace poker::hintsTest {
namespace {

using HintsTest = GameWorld;

TEST_F(HintsTest, SendsItsMarkersOutAndExplains) {
    const auto hints = make<HintsContainer>(HintsDataVO{20, 30, {{270, 338, "Respect"}, {270, 480, "Name"}}});
    stage->addChild(hints);
    advance(20);
    const auto buttons = find<MCustomHitAreaButton>();
    const auto items = find<HintsItem>();
    // The container's own button comes last in the search, after those of the markers.
    const auto& toggle = buttons.back();
    ASSERT_EQ(items.size(), 2u);
    EXPECT_FALSE(items[0]->visible());

    toggle->trigger();
    EXPECT_EQ(items[1]->x(), 20);
    EXPECT_FALSE(items[1]->hintButton()->isEnabled());
    // A tap during the flight hides the markers at once. The broken flight must not disturb the
    // next one, which has to end at the full position and opacity.
    toggle->trigger();  // while they fly
    EXPECT_FALSE(items[1]->visible());
    toggle->trigger();
    advance(600);
    EXPECT_EQ(items[1]->x(), 270);
    EXPECT_EQ(items[1]->y(), 480);
    EXPECT_EQ(items[1]->alpha(), 1);
    EXPECT_TRUE(items[1]->hintButton()->isEnabled());

    // Two taps in a row must leave a single bubble, and the second round shows that a closed one
    // can be opened again.
    for (int i = 0; i < 2; ++i) {
        items[1]->hintButton()->trigger();
        items[1]->hintButton()->trigger();
        const auto bubbles = find<kit::Callout>();
        ASSERT_EQ(bubbles.size(), 1u);
        bubbles[0]->close();
    }

    const auto none = make<HintsContainer>(HintsDataVO{});
    stage->addChild(none);
    EXPECT_FALSE(find<MCustomHitAreaButton>().back()->visible());
}

}  // namespace
}  // namespace poker::hintsTest
