#include "World.h"
#include "platform/motion/Clock.h"

namespace {

struct Ball : Object {
    double place() const { return x; }
    void setPlace(double value) { x = std::clamp(value, 0.0, 1.0); }
    void bounce() { calls += "!"; }
    void hit(Ref<motion::Clock> clock) { clock->purge(); }
    void addAnother() { again = &motion::animate(this, 0.2).to(PLACE, 0); }
    static constexpr std::pair PLACE{&Ball::place, &Ball::setPlace};
    double x = 0;
    std::string calls;
    motion::Tween* again = nullptr;
};

struct ClockTest : World {
    Ref<Ball> ball = make<Ball>(), other = make<Ball>();
    Ref<motion::Clock> clock = make<motion::Clock>();
    Ref<motion::Tween> tween(double seconds, double end) {
        const auto made = clock->add(make<motion::Tween>(ball, seconds));
        made->to(Ball::PLACE, end);
        return made;
    }
};

TEST_F(ClockTest, EndsExactlyAndReadsItsStartAfterTheDelay) {
    tween(0.5, 0.75)->delay(0.25).onComplete(on(ball.get(), &Ball::bounce));
    clock->advance(0.1);
    ball->x = 0.25;
    clock->advance(0.4);
    EXPECT_NEAR(ball->x, 0.5, 1e-9);
    for (int i = 0; i < 15; ++i) clock->advance(1.0 / 60);
    EXPECT_EQ(ball->x, 0.75);
    EXPECT_EQ(ball->calls, "!");
}

TEST_F(ClockTest, WhatACompletionAddsMovesAtTheNextAdvance) {
    motion::animate(ball, 1).to(Ball::PLACE, 1).onComplete(on(ball.get(), &Ball::addAnother));
    advance(1005);
    EXPECT_TRUE(ball->again);
    EXPECT_EQ(ball->x, 1);
    advance(100);
    EXPECT_NEAR(ball->x, 0.5, 0.01);
    advance(105);
    EXPECT_EQ(ball->x, 0);
}

TEST_F(ClockTest, RemovedTweensDoNotComplete) {
    const auto mover = clock->add(make<motion::Tween>(other, 1.0));
    mover->onUpdate(on(other.get(), &Ball::hit).with(clock)).onComplete(on(other.get(), &Ball::bounce));
    tween(0, 1)->onComplete(on(ball.get(), &Ball::bounce));
    clock->delayCall(on(ball.get(), &Ball::bounce), 0);
    clock->advance(0.1);
    clock->advance(2);
    EXPECT_EQ(ball->calls + other->calls, "");
    tween(1, 1);
    ball->release();
    clock->advance(0.5);
    EXPECT_EQ(ball->x, 0);
}

TEST_F(ClockTest, TransitionsBeginAtNothingAndEndAtAll) {
    for (const char* name :
         {"linear", "easeIn", "easeOut", "easeInOut", "easeOutBack", "easeInOutBack", "easeOutBounce"}) {
        const motion::Transition move = motion::transition(name);
        EXPECT_NEAR(move(0), 0, 1e-9) << name;
        EXPECT_NEAR(move(1), 1, 1e-9) << name;
    }
    EXPECT_GT(motion::transition("easeOutBack")(0.7), 1);
}

}  // namespace
