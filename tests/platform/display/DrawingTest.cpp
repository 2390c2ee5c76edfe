/*
 * Puts small scenes on the stage, draws them and reads single pixels back to check where textures,
 * grids, clips and tints end up. Several tests share the same three stripes, and row turns the
 * colours at chosen places into a short string, so that one comparison covers a whole line. Two
 * tests count draw calls or presentations instead, with drawing switched on and time moved by
 * advance.
 */
#include <SDL.h>

#include "ScreenWorld.h"
#include "platform/display/Slices.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace {

using display::Image;

constexpr gpu::Argb RED = 0xFFFF0000, GREEN = 0xFF00FF00, BLUE = 0xFF0000FF, BLACK = 0xFF000000;

struct DrawingTest : ScreenWorld {
    // Red, green and blue stripes of 10 pixels, 30 high.
    static Ref<gpu::Texture> stripes(double scale = 1) {
        // Green fills everything first, so the two fills leave it standing from x 10 to 19. The
        // scale counts pixels per unit: 30 pixels at 0.5 make a texture 60 wide.
        const auto bitmap = make<gpu::Bitmap>(30, 30, GREEN);
        gpu::fillRectangle(*bitmap, {0, 0, 10, 30}, RED);
        gpu::fillRectangle(*bitmap, {20, 0, 10, 30}, BLUE);
        return gpu::Texture::fromBitmap(bitmap, scale);
    }
    static std::string row(const gpu::Bitmap& picture, std::vector<int> places, int y) {
        std::string colours;
        for (const int x : places) {
            const gpu::Argb colour = picture.at(x, y);
            // Any other colour becomes '?', so a blended edge fails the comparison too.
            colours += colour == RED ? 'r' : colour == GREEN ? 'g' : colour == BLUE ? 'b' : colour == BLACK ? '.' : '?';
        }
        return colours;
    }
};

TEST_F(DrawingTest, PicturesStretchIntoThePlaceOfTheFirst) {
    const auto image = make<Image>(stripes()->region({0, 0, 10, 10}));
    // The new texture is stretched into the 10 units the image already has, until readjustSize
    // takes the texture's own 60. Mirroring keeps the place from 100 to 160: blue up to 120, green
    // up to 140, then red.
    image->setTexture(stripes(0.5));
    EXPECT_EQ(image->width(), 10);
    image->readjustSize();
    EXPECT_EQ(image->width(), 60);
    image->setX(100);
    image->mirror(true, false);
    stage->addChild(image);
    EXPECT_EQ(row(*picture(), {95, 105, 130, 155, 165}, 5), ".bgr.");
}

TEST_F(DrawingTest, SlicesKeepTheirEnds) {
    const auto panel = make<display::Sliced>(stripes(), display::Grid::three(10, 10));
    panel->setWidth(100);
    stage->addChild(panel);
    EXPECT_EQ(row(*picture(), {9, 20, 80, 91}, 5), "rggb");
    // Two ends of 10 no longer fit, so they shrink to 5 each and the middle vanishes: 3 is red, 7
    // is blue.
    panel->setWidth(10);
    EXPECT_EQ(row(*picture(), {3, 7, 12}, 5), "rb.");
    panel->setWidth(100);
    panel->mirror(true, false);
    EXPECT_EQ(row(*picture(), {9, 20, 80, 91}, 5), "bggr");
}

TEST_F(DrawingTest, APictureOfDoubleSizeIsLaidOutAsThePlainOne) {
    const auto bitmap = make<gpu::Bitmap>(90, 60);
    // The plain picture takes x 0 to 29, the double one 30 to 89; its green stripe starts at 30 +
    // 10 * 2 = 50.
    for (const int size : {1, 2})
        for (const auto& [place, colour] : {std::pair{0, RED}, {10, GREEN}, {20, BLUE}})
            gpu::fillRectangle(*bitmap, {30.0 * (size - 1) + place * size, 0, 10.0 * size, 30.0 * size}, colour);
    const auto page = gpu::Texture::fromBitmap(bitmap, 0.5);
    using display::Grid;
    // Both pictures measure 60 units, 30 / 0.5 and 60 / (0.5 * 2), with stripes of 20. The
    // repeated grid lays tiles at 0, 60 and 120 and cuts the third at 130, so 125 is red.
    for (const auto& [grid, expected] : {std::pair{Grid::three(20, 20), "rrggggb."},
                                         {Grid::nine({20, 20, 20, 20}), "rrggggb."},
                                         {Grid::repeated(), "rrgbrgr."}})
        for (const auto& texture : {page->picture({0, 0, 30, 30}), page->picture({30, 0, 60, 60}, 2)}) {
            const auto panel = make<display::Sliced>(texture, grid);
            panel->setWidth(130);
            stage->removeChildren();
            stage->addChild(panel);
            EXPECT_EQ(row(*picture(), {5, 15, 30, 50, 70, 90, 125, 135}, 5), expected) << texture->scale();
        }
}

TEST_F(DrawingTest, ClipsTintsAndOrder) {
    const auto group = make<display::Container>();
    const auto image = make<Image>(stripes());
    // The tint multiplies: red stays, the green at 12 turns black. Places 4 and 16 lie outside the
    // clip from 5 to 15 and show the quad below, which ends at height 20.
    image->setColour(0xFF0000);
    group->addChild(image);
    group->setClipRect(display::Rectangle{5, 0, 10, 30});
    stage->addChild(make<display::Quad>(100, 20, 0x0000FF));
    stage->addChild(group);
    EXPECT_EQ(row(*picture(), {4, 6, 12, 16}, 5), "br.b");
    EXPECT_EQ(row(*picture(), {6}, 25), "r");
}

TEST_F(DrawingTest, EverythingComesBackAfterALoss) {
    stage->addChild(make<Image>(stripes()));
    stage->addChild(make<display::Quad>(5, 5, 0x00FF00));
    const auto before = picture();
    display::Screen::current().context()->loseContext();
    const auto after = picture();
    EXPECT_TRUE(std::equal(before->pixels(), before->pixels() + 400 * 300, after->pixels()));
}

TEST_F(DrawingTest, CapturesAnObjectByItsBounds) {
    const auto group = make<display::Container>();
    const auto quad = make<display::Quad>(50, 40, 0xFF0000);
    quad->setX(-10);
    quad->setY(-20);
    group->addChild(quad);
    // Neither this position nor the alpha may reach the capture: it starts at the quad's own
    // corner and holds 50 by 40 units at scale 2, in full red.
    group->setX(500);
    group->setAlpha(0.5);
    const auto picture = display::capture(*group, 2);
    EXPECT_EQ(picture->width(), 100);
    EXPECT_EQ(picture->height(), 80);
    EXPECT_EQ(row(*picture, {0, 99}, 79), "rr");
}

TEST_F(DrawingTest, OneCallDrawsSixteenTextures) {
    // Each image has a texture of its own; the seventeenth no longer fits into the first call.
    for (int i = 0; i < 17; ++i) stage->addChild(make<Image>(stripes()));
    display::Screen::current().setDrawing(true);
    advance(20);
    EXPECT_EQ(display::Screen::current().drawCalls(), 2);
}

TEST_F(DrawingTest, AStillScreenIsPresentedOnlyWhenTheWindowLostIt) {
    auto& screen = display::Screen::current();
    const auto image = make<Image>(stripes());
    stage->addChild(image);
    screen.setDrawing(true);
    const auto presented = [&] {
        const int before = screen.context()->presented();
        advance(500);
        return screen.context()->presented() - before;
    };
    const auto window = [](SDL_WindowEventID what) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT, event.window.event = static_cast<Uint8>(what);
        return [event]() mutable { SDL_PushEvent(&event); };
    };
    // Uses up the first frame, which would otherwise be counted before the first reason.
    presented();
    const std::pair<const char*, std::function<void()>> reasons[] = {
        {"a change", [&] { image->setX(5); }},
        {"exposed", window(SDL_WINDOWEVENT_EXPOSED)},
        {"shown", window(SDL_WINDOWEVENT_SHOWN)},
        {"restored", window(SDL_WINDOWEVENT_RESTORED)},
        {"a loss", [&] { screen.context()->loseContext(); }},
        {"drawing again", [&] { screen.setDrawing(false), advance(100), screen.setDrawing(true); }},
        {"back from the background",
         [] { device::Application::current().deactivate(), device::Application::current().activate(); }},
    };
    for (const auto& [name, reason] : reasons) {
        // The zero also shows that the previous reason caused no late second frame.
        EXPECT_EQ(presented(), 0) << "before " << name;
        reason();
        EXPECT_EQ(presented(), 1) << name;
    }
}

}  // namespace
