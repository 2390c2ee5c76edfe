/*
 * Plays mouse presses and window sizes against a stage of 400 by 300, to check that a touch lands
 * on what is drawn there. Events go through SDL's queue and are taken up when advance lets time
 * pass. A counter on the quads tells how many touches began, and the last test follows how the
 * stage itself is resized.
 */
#include <SDL.h>

#include "ScreenWorld.h"
#include "platform/display/Image.h"

namespace windowTest {

struct WindowTest : ScreenWorld {
    struct Counter : Object {
        void count(display::TouchEvent& event) {
            // Counts beginnings alone, so a press with its release makes one tap.
            for (const auto& touch : event.touches) taps += touch.phase == display::TouchPhase::BEGAN;
        }
        int taps = 0;
    };
    static Ref<display::Quad> quad(display::Rectangle place) {
        const auto quad = make<display::Quad>(place.width, place.height);
        quad->setX(place.x), quad->setY(place.y);
        return quad;
    }
    void resize(int width, int height) {
        SDL_SetWindowSize(display::Screen::current().context()->window(), width, height);
        // Gives the screen a turn to notice the new size before anything is pressed.
        advance(20);
    }
    // Where the mouse presses the window.
    int tapsAt(int x, int y) {
        counter->taps = 0;
        for (const std::uint32_t type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
            SDL_Event event{};
            event.type = type;
            event.button.x = x, event.button.y = y;
            SDL_PushEvent(&event);
            advance(20);
        }
        return counter->taps;
    }
    Ref<Counter> counter = make<Counter>();
};

// The button lies in the lower right corner; beyond the edge waits something that nobody should see or touch.
TEST_F(WindowTest, WhatIsDrawnIsWhereItIsTapped) {
    // The second and third quad start exactly at the stage's right and lower edge, where the
    // margin points would hit them.
    for (const auto& view : {quad({360, 280, 40, 20}), quad({400, 0, 300, 300}), quad({0, 300, 400, 300})}) {
        view->addEventListener(display::TOUCH, on(counter.get(), &Counter::count));
        stage->addChild(view);
    }
    const auto expect = [&](int width, int height, display::Point hit, display::Point missed, display::Point margin) {
        resize(width, height);
        EXPECT_EQ(tapsAt(int(hit.x), int(hit.y)), 1) << width;
        EXPECT_EQ(tapsAt(int(missed.x), int(missed.y)), 0) << width;
        EXPECT_EQ(tapsAt(int(margin.x), int(margin.y)), 0) << width;
    };
    expect(400, 300, {361, 281}, {359, 279}, {401, 10});
    expect(800, 600, {722, 562}, {718, 558}, {801, 20});
    // The smaller ratio counts: 600 / 300 = 2 makes the picture 800 wide, so 361 is found at 100 +
    // 722 = 822. The margin point 910 would be 405 on the stage, on the second quad.
    expect(1000, 600, {822, 562}, {818, 558}, {910, 20});  // margins of 100 at both sides
    expect(400, 800, {361, 531}, {359, 529}, {20, 560});   // and of 250 above and below
    expect(200, 150, {181, 141}, {179, 139}, {201, 10});
}

TEST_F(WindowTest, TheStageTakesTheNewSizeWhenItIsTold) {
    auto& screen = display::Screen::current();
    const auto size = [&] { return std::pair(screen.overlay()->width(), screen.overlay()->height()); };
    // Resizing the window scales the picture but leaves the stage at 400 by 300 until fit is
    // called.
    resize(1280, 720);
    EXPECT_EQ(size(), std::pair(400.0, 300.0));
    EXPECT_FALSE(screen.isFitted());
    screen.fit();
    EXPECT_EQ(size(), std::pair(1280.0, 720.0));
    EXPECT_EQ(device::Application::current().screenWidth(), 1280);
    resize(1001, 1000);  // no tablet is higher than this
    screen.fit();
    EXPECT_EQ(size(), std::pair(1000.0, 750.0));
    EXPECT_TRUE(screen.isFitted());
}

}  // namespace windowTest
