/*
 * Checks the text, visibility and size of the two badge kinds on a stage with plain coloured
 * textures. The fixture registers the textures before a badge is made, because the expected
 * smallest widths, 47 and 37, are those of the pictures.
 */
#include "GameWorld.h"
#include "poker/toolkit/controls/Badge.h"

namespace badgesTest {

using namespace poker;

struct BadgesTest : GameWorld {
    BadgesTest() {
        for (const auto& [id, width, height] :
             {std::tuple{"control-panel/iPhone/point", 47, 42}, std::tuple{"control-panel/iPad/point_big", 37, 36}})
            assets->assetManager().addTexture(id,
                                              gpu::Texture::fromBitmap(make<gpu::Bitmap>(width, height, 0xFFFF0000)));
    }
    template <class B> Ref<B> add(std::uint32_t maxValue = 0) {
        const auto badge = make<B>();
        badge->setMaxValue(maxValue);
        stage->addChild(badge);
        return badge;
    }
    static Ref<kit::Label> labelOf(const Badge& badge) {
        return std::dynamic_pointer_cast<kit::Label>(badge.getChildAt(1));
    }
    // validate applies the new value at once, so text and width can be read without waiting for a
    // frame. Bubble and label, children 0 and 1, must appear and vanish together.
    static std::string shown(Badge& badge, std::uint32_t value) {
        badge.setValue(value);
        badge.validate();
        EXPECT_EQ(badge.getChildAt(0)->visible(), labelOf(badge)->visible());
        return labelOf(badge)->visible() ? labelOf(badge)->text() : "";
    }
};

TEST_F(BadgesTest, ABadgeShowsItsCountUpToTheLargest) {
    // One badge goes through all rows, so it must also hide again after a 5. A largest value of 0
    // means no limit: 1500 is then shortened to 1.5K instead of being cut to 999.
    const struct {
        std::uint32_t value, maxValue;
        const char* text;
    } cases[] = {{0, 999, ""}, {5, 999, "5"}, {0, 999, ""}, {1500, 999, "999"}, {1500, 0, "1.5K"}};
    const auto badge = add<Badge>();
    for (const auto& [value, maxValue, text] : cases) {
        badge->setMaxValue(maxValue);
        EXPECT_EQ(shown(*badge, value), text) << value << " of " << maxValue;
    }
}

TEST_F(BadgesTest, ABubbleWidensRoundItsMiddleOrToTheRight) {
    const auto small = add<Badge>();
    const auto big = add<BigBadge>();
    const auto middle = [](const Badge& badge) { return badge.bounds().x + badge.bounds().width / 2; };
    shown(*small, 1), shown(*big, 1);
    EXPECT_EQ(small->width(), 47) << "as wide as its picture";
    EXPECT_EQ(big->width(), 37);
    // Three digits outgrow the pictures, so the width now follows the label, cut to whole pixels.
    // The small badge keeps its middle at 0, the big one its left edge.
    shown(*small, 888), shown(*big, 888);
    EXPECT_EQ(small->width(), std::trunc(labelOf(*small)->width() * 1.75));
    EXPECT_EQ(big->width(), std::trunc(labelOf(*big)->width() * 1.45));
    EXPECT_GT(small->width(), 47);
    EXPECT_NEAR(middle(*small), 0, 0.5);
    EXPECT_EQ(big->bounds().x, 0);
    shown(*small, 1), shown(*big, 99);
    EXPECT_EQ(small->width(), 47) << "and shrinks again";
    EXPECT_EQ(labelOf(*big)->x(), 7) << "short numbers stand at the same place";
}

}  // namespace badgesTest
