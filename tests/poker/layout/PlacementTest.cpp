/*
 * Checks the arithmetic that puts views on the screen: the scale for a screen size, rounded places
 * and sizes, pictures that must cover the screen, and boxes in a row. The expected numbers can be
 * worked out by hand from the inputs, and several are chosen to land on a half or just miss an
 * edge.
 */
#include "World.h"
#include "platform/kit/Control.h"
#include "poker/core/screen/Scale.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/BoxLayout.h"

namespace poker::placementTest {

// A phone of 1024 by 768 would give 1024 / 960 = 1.067, and the small fraction is dropped; 720 /
// 640 = 1.125 is kept. At 119 by 79 nothing remains, and the scale is 0.
TEST(Scaler, DropsSmallFractionsAndChoosesThePictures) {
    struct {
        double width, height, scale, textures;
        bool isTablet = false;
    } const cases[] = {
        {1024, 768, 1, 1},        {1280, 720, 1.125, 1},      {1920, 1080, 1.6875, 1},
        {1024, 768, 1, 1, true},  {800, 480, 0.75, 1},        {480, 320, 0.5, 0},
        {2160, 1620, 2, 1, true}, {1280, 960, 1.25, 1, true}, {119, 79, 0, 0},
    };
    for (const auto& [width, height, scale, textures, isTablet] : cases) {
        const Scaler scaler(width, height, isTablet);
        EXPECT_DOUBLE_EQ(scaler.scaleFactor(), scale) << width;
        EXPECT_EQ(scaler.texturesScaleFactor(), textures) << width;
    }
}

// Halves go upwards, also below zero: 10.5 becomes 11 and -7.5 becomes -7. A false turns rounding
// off in scaleValue(), but in fromPercentWidth() it measures from the far edge: 1920 - 192 = 1728.
TEST(RelativePlacer, Rounds) {
    const RelativePlacer table(960, 640, 1.5), ui(1920, 1080);
    EXPECT_EQ(table.scaleValue(7), 11);
    EXPECT_EQ(table.scaleValue(-5), -7);
    EXPECT_EQ(table.scaleValue(7, false), 10.5);
    EXPECT_EQ(table.fromPercentWidth(110), 1584);
    EXPECT_EQ(ui.fromPercentWidth(10, false), 1728);
    // The 760 left over are shared among three gaps, before, between and after the items.
    EXPECT_EQ(RelativePlacer(960, 640).fitItemsToWidth({100, 100}), std::vector({760 / 3.0, 100 + 2 * (760 / 3.0)}));
}

struct Placers : World {};

TEST_F(Placers, PutAViewsCornerMiddleOrFarEdgeWhereTheyShould) {
    const auto view = make<kit::Control>();
    const RelativePlacer table(960, 640, 2);
    table.size(*view, 50.25, 20);
    EXPECT_EQ(view->width(), 101);
    // The two false values put the view's far edges on the point, so its width and height are
    // taken off.
    table.place(*view, 50, 100, false, false);
    EXPECT_EQ(view->x(), 960 - 101);
    EXPECT_EQ(view->y(), 1280 - 40);
    table.center(*view);
    // (1920 - 101) / 2 = 909.5, rounded up.
    EXPECT_EQ(view->x(), 910);
    table.pivotToCenter(*view);
    EXPECT_EQ(view->pivotX(), 51);
}

// Centring with whole numbers can leave a gap on one side only: a picture 639 wide on a screen of
// 640 starts at 0 and ends one pixel short. The last case is too wide but not high enough, so both
// directions count.
TEST_F(Placers, APictureGrowsUntilItReachesAllEdges) {
    struct {
        double width, height, screenWidth, screenHeight;
    } const cases[] = {
        {1917, 1080, 1920, 1080}, {639, 360, 640, 360}, {1917, 1080, 2400, 1080}, {1440, 768, 1080, 810}};
    for (const auto& [width, height, screenWidth, screenHeight] : cases) {
        const auto picture = make<kit::Control>();
        picture->setWidth(width), picture->setHeight(height);
        setPosition(*picture, std::trunc((screenWidth - width) / 2), std::trunc((screenHeight - height) / 2));
        cover(*picture, screenWidth, screenHeight);
        EXPECT_TRUE(picture->x() <= 0 && picture->x() + picture->width() >= screenWidth) << width;
        EXPECT_TRUE(picture->y() <= 0 && picture->y() + picture->height() >= screenHeight) << width;
    }
}

// The padding of one side replaces the general one, so an empty row measures 4 + 10 by 10 + 10.
// With two boxes the second starts at 4 + 100 + 25 = 129, and the height follows the taller box.
// Laying out again starts afresh.
TEST(BoxLayout, LaysOutARow) {
    boxes::Container row;
    boxes::HorizontalLayoutStrategy strategy;
    strategy.padding = 10;
    strategy.paddingLeft = 4;
    row.layout(strategy);
    EXPECT_EQ(row.width, 14);
    EXPECT_EQ(row.height, 20);

    strategy.margin = 25;
    row.createAndAdd(100, 40);
    row.createAndAdd(100, 60);
    row.layout(strategy);
    EXPECT_EQ(row.find(0)->x, 4);
    EXPECT_EQ(row.find(1)->x, 129);
    EXPECT_EQ(row.width, 239);
    EXPECT_EQ(row.height, 80);
}

}  // namespace poker::placementTest
