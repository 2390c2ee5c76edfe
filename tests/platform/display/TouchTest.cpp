/*
 * Feeds touches into a TouchProcessor and compares what two nested pads write down about them. The
 * fixture puts a pad of 50 into one of 100, so x 10 meets both and x 70 the outer one alone.
 * Touches are added first and delivered when advance lets time pass; their events rise from the
 * inner pad to the outer.
 */
#include "World.h"
#include "platform/display/TouchProcessor.h"
#include "platform/display/TwoFingers.h"

namespace {

using display::TouchPhase;

struct Pad : display::Container {
    explicit Pad(double size) { setClipRect(display::Rectangle{0, 0, size, size}); }
    void init() override { addEventListener(display::TOUCH, on(this, &Pad::hear)); }
    // Children come first. A point that meets none of them hits the pad itself if it lies within
    // the clip square, so an empty pad can be touched.
    display::DisplayObject* hitTest(display::Point point) override {
        display::DisplayObject* hit = Container::hitTest(point);
        return hit || !clipRect()->contains(point) ? hit : this;
    }
    void hear(display::TouchEvent& event) {
        // The letters follow the numeric order of TouchPhase; a phase inserted there needs a
        // letter at the same place here. The tap count comes behind, as in B1.
        for (const auto& touch : event.touches)
            if (event.touch(this) && touch.phase != TouchPhase::STATIONARY)
                heard += "BM-EHC"[static_cast<int>(touch.phase)] + std::to_string(touch.tapCount);
        if (event.touches.empty()) heard += "out";
        if (removesItself) removeFromParent();
        onTouch();
    }
    std::string heard;
    bool removesItself = false;
    std::function<void()> onTouch = [] {};
};

struct TouchTest : World {
    Ref<display::Stage> stage = make<display::Stage>(1000, 600);
    // Must stay below stage: members are initialised in the order of their declaration.
    Ref<display::TouchProcessor> touches = make<display::TouchProcessor>(std::vector{stage});
    Ref<Pad> outer = make<Pad>(100), inner = make<Pad>(50);
    void SetUp() override {
        stage->addChild(outer);
        outer->addChild(inner);
    }
    void touch(TouchPhase phase, double x, int id = 1) { touches->add({id, phase, {x, 10}}); }
};

TEST_F(TouchTest, AQuickTapLosesNoPhaseAndTheSecondCountsTwo) {
    for (int i = 0; i < 2; ++i) {
        touch(TouchPhase::BEGAN, 10);
        touch(TouchPhase::ENDED, 12);
        advance(100);
    }
    EXPECT_EQ(inner->heard, "B1E1B2E2");
    EXPECT_EQ(outer->heard, inner->heard);
}

TEST_F(TouchTest, TakenOverTouchesAreCancelledForTheOthers) {
    touch(TouchPhase::BEGAN, 10);
    advance(20);
    // From here on the inner pad hears one cancellation and nothing more, though x 30 still lies
    // on it.
    EXPECT_TRUE(touches->takeOver(1, outer));
    touch(TouchPhase::MOVED, 30);
    touch(TouchPhase::ENDED, 30);
    advance(20);
    EXPECT_EQ(inner->heard, "B1C1");
    EXPECT_EQ(outer->heard, "B1M1E1");
    touch(TouchPhase::BEGAN, 10);
    advance(20);
    // A claimed touch can no longer be taken over, not even by a parent of the claimant.
    touches->claim(1, inner);
    EXPECT_FALSE(touches->takeOver(1, outer));
}

TEST_F(TouchTest, ATouchWhoseObjectLeavesNeverEnds) {
    // The inner pad leaves on B1 while the end is already waiting. Both pads then get a
    // cancellation in place of that end.
    inner->removesItself = true;
    touch(TouchPhase::BEGAN, 10);
    touch(TouchPhase::ENDED, 10);
    advance(20);
    EXPECT_EQ(inner->heard, "B1C1");
    EXPECT_EQ(outer->heard, "B1C1");
}

TEST_F(TouchTest, WhoFailsWhenThePointerLeavesTakesNoOtherTouchAlong) {
    touch(TouchPhase::HOVER, 10, 0);
    touch(TouchPhase::BEGAN, 70);
    advance(20);
    // Set after the first turn, so that the throw comes with "out". The outer pad must still hear
    // that, the new hover and the end of touch 1.
    inner->onTouch = [] { throw std::runtime_error("left"); };
    touch(TouchPhase::HOVER, 70, 0);
    touch(TouchPhase::ENDED, 70);
    advance(20);
    EXPECT_EQ(outer->heard, "H0B1outH0E1");
}

TEST_F(TouchTest, AListenerMayEndAllTouches) {
    // Runs while the beginning of touch 1 is still on its way to the outer pad, which then gets
    // one C1 for each touch and no B1.
    inner->onTouch = [this] { touches->cancelAll(); };
    touch(TouchPhase::BEGAN, 10);
    touch(TouchPhase::BEGAN, 70, 2);
    advance(20);
    EXPECT_EQ(outer->heard, "C1C1") << "nothing begins behind its end";
}

TEST_F(TouchTest, TwoFingersZoomOrPanOnce) {
    struct Listener : Object {
        void zoom(double factor) { heard += "zoom " + std::to_string(static_cast<int>(factor)) + " "; }
        void pan(double offset) { heard += "pan " + std::to_string(static_cast<int>(offset)) + " "; }
        std::string heard;
    };
    const auto listener = make<Listener>();
    const auto fingers = make<display::TwoFingers>(*stage);
    fingers->addEventListener(display::ZOOM, on(listener.get(), &Listener::zoom));
    fingers->addEventListener(display::PAN, on(listener.get(), &Listener::pan));
    const auto move = [&](TouchPhase phase, display::Point first, display::Point second) {
        touches->add({1, phase, first});
        touches->add({2, phase, second});
        advance(20);
    };
    // The fingers start 100 apart. The first pair, 300 apart, zooms by 3; the second keeps its
    // distance and rises by 100, a pan. The third, about 117 apart and 20 higher, is too little
    // for either, so the next move, to 900 apart, counts in that round alone.
    for (const auto& [first, second] : {std::pair<display::Point, display::Point>{{200, 300}, {500, 300}},
                                        {{300, 200}, {400, 200}},
                                        {{300, 250}, {400, 310}}}) {
        move(TouchPhase::BEGAN, {300, 300}, {400, 300});
        move(TouchPhase::MOVED, first, second);
        move(TouchPhase::MOVED, {0, 0}, {900, 0});
        move(TouchPhase::ENDED, {0, 0}, {900, 0});
    }
    EXPECT_EQ(listener->heard, "zoom 3 pan -100 zoom 9 ");
}

TEST_F(TouchTest, TheMouseHoversAndLeaves) {
    touch(TouchPhase::HOVER, 10, 0);
    touch(TouchPhase::HOVER, 70, 0);
    advance(20);
    EXPECT_EQ(inner->heard, "H0out");
}

}  // namespace
