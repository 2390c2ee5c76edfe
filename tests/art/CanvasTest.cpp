#include "art/drawing/Canvas.h"

namespace art {

namespace {

// Every pixel of a straight edge is in or out, at both scales and wherever the edge lies.
TEST(CanvasTest, straightEdgesFallOnWholePixels) {
    for (const double scale : {1.0, 0.5})
        for (const double x : {3.0, 4.5, 5.0}) {
            Canvas canvas(40, 40, scale);
            canvas.fill(box({x, x, 21, 17}), WHITE);
            std::set<std::uint32_t> found;
            for (int y = 0; y < canvas.picture().height(); ++y)
                for (const std::uint32_t pixel : canvas.picture().row(y)) found.insert(pixel);
            EXPECT_EQ(found, (std::set<std::uint32_t>{0, 0xFFFFFFFF})) << scale << ' ' << x;
        }
}

TEST(CanvasTest, aShadowFallsDownAndKeepsItsStrength) {
    Canvas canvas(100, 100, 1);
    canvas.shadow(box({30, 30, 40, 40}), {10, 4, 0.5});
    const auto alpha = [&](int x, int y) { return canvas.picture().row(y)[x] >> 24; };
    EXPECT_NEAR(alpha(50, 60), 127, 2);                  // full in the middle, ten lower than the box
    EXPECT_NEAR(alpha(50, 39) + alpha(50, 40), 127, 2);  // half at its edge
    EXPECT_NEAR(alpha(29, 60), alpha(70, 60), 1);        // the same on both sides
    EXPECT_EQ(alpha(50, 20), 0u);
}

// A hollow that reaches to the picture's edge is as dark there as any other.
TEST(CanvasTest, aHollowIsDarkAlongItsEdgeAndOnlyInside) {
    Canvas canvas(100, 100, 1);
    canvas.hollow(box({0, 20, 80, 80}), {0, 3, 1});
    const auto alpha = [&](int x, int y) { return canvas.picture().row(y)[x] >> 24; };
    for (const auto& [x, y] : {std::pair(0, 60), {79, 60}, {40, 20}, {40, 99}}) EXPECT_NEAR(alpha(x, y), 110, 12);
    EXPECT_EQ(alpha(40, 60), 0u);
    EXPECT_EQ(alpha(80, 60), 0u);
    EXPECT_EQ(alpha(40, 19), 0u);
}

TEST(CanvasTest, aRimIsSoftOnBothSidesOfItsLine) {
    Canvas canvas(100, 100, 1);
    canvas.rim(box({30, 30, 40, 40}), 6, {0, 2, 1});
    const auto alpha = [&](int x, int y) { return canvas.picture().row(y)[x] >> 24; };
    EXPECT_GT(alpha(30, 50), 200u);
    EXPECT_NEAR(alpha(26, 50), alpha(33, 50), 2);
    EXPECT_EQ(alpha(50, 50), 0u);
    EXPECT_EQ(alpha(20, 50), 0u);
}

}  // namespace

}  // namespace art
