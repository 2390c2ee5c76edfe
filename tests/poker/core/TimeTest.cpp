/*
 * Checks timers, the server clock and the frame signal against simulated time. Timers fire on
 * frames, so the tests advance the clock and then look at what the listeners wrote down. Listeners
 * are bound to objects the test keeps, which lets it count calls and compare the times passed to
 * them.
 */
#include "World.h"
#include "poker/core/time/EnterFrameManager.h"
#include "poker/core/time/ServerTimeModel.h"

namespace poker::timeTest {
namespace {

using TimeTest = World;

struct Diary : Object {
    void tick(double elapsed, double remaining) { ticks.emplace_back(elapsed, remaining); }
    void end(double elapsed) { ends.push_back(elapsed); }
    std::vector<std::pair<double, double>> ticks;
    std::vector<double> ends;
};

TEST_F(TimeTest, TimersFollowTheFrames) {
    clock->setFrameRate(10);
    advance(17);  // the next frame is still one of the old rate
    const auto diary = make<Diary>();
    // Frames come every 100 ms here, so 150 ms is first reached at 200 and the timer then ticks at
    // 400, 600, 800 and 1000. The timeout of 250 ends at 300 in the same way.
    const auto interval = DeluxeTimer::setInterval(150, on(diary.get(), &Diary::tick));
    const auto timeout = DeluxeTimer::setTimeout(250, on(diary.get(), &Diary::end));
    advance(1000);
    ASSERT_EQ(diary->ticks.size(), 5u);  // each second frame
    EXPECT_NEAR(diary->ticks[0].first, 200, 1);
    // An interval has no end, so its remaining time is the constant NEVER.
    EXPECT_EQ(diary->ticks[0].second, DeluxeTimer::NEVER);
    ASSERT_EQ(diary->ends.size(), 1u);
    EXPECT_NEAR(diary->ends[0], 300, 1);
    EXPECT_FALSE(timeout->isRunning());
}

TEST_F(TimeTest, APausedTimerGoesOnFromWhereItWas) {
    const auto diary = make<Diary>();
    const auto timer = DeluxeTimer::setTimeout(1000, on(diary.get(), &Diary::end));
    advance(400);
    timer->pause();
    advance(5000);
    timer->resume();
    // Only running time counts: 400 + 590 is 990, still short of 1000, and 30 more passes it. The
    // 5000 ms of the pause add nothing.
    advance(590);
    EXPECT_TRUE(diary->ends.empty());
    advance(30);
    EXPECT_EQ(diary->ends.size(), 1u);
}

// Stops itself and its neighbour in its first tick, and makes another timer.
struct Meddler : Object {
    void tick() {
        ++ticks;
        neighbour->stop();
        // Drops the reference while the timer is still calling this listener, so the timer has to
        // survive until the call returns.
        own = nullptr;
        made = make<DeluxeTimer>();
        made->tickSignal.add(on(this, &Meddler::other));
    }
    void other() { ++others; }
    Ref<DeluxeTimer> neighbour, own, made;
    int ticks = 0, others = 0;
};

TEST_F(TimeTest, ListenersMayStopFreeAndMakeTimers) {
    const auto meddler = make<Meddler>();
    const auto last = make<Diary>(), never = make<Diary>();
    const auto served = DeluxeTimer::setInterval(0, on(last.get(), &Diary::tick));  // newer ones come first
    meddler->neighbour = DeluxeTimer::setInterval(0, on(never.get(), &Diary::tick));
    // Made last, so it ticks first and stops the neighbour before its turn in the same frame. The
    // oldest timer must still get its tick, and the timer made during the frame waits for the next
    // one.
    meddler->own = DeluxeTimer::setInterval(0, on(meddler.get(), &Meddler::tick));
    advance(17);
    EXPECT_EQ(meddler->ticks, 1);
    EXPECT_EQ(meddler->others, 0);
    EXPECT_EQ(last->ticks.size(), 1u);
    advance(17);
    EXPECT_EQ(meddler->ticks, 1);
    EXPECT_EQ(meddler->others, 1);
    EXPECT_EQ(last->ticks.size(), 2u);
    EXPECT_TRUE(never->ticks.empty());
}

TEST_F(TimeTest, TheServersClockGoesOn) {
    using enum ServerTimeFormat;
    const auto time = make<ServerTimeModel>();
    EXPECT_TRUE(std::isnan(time->getServerTime()) && std::isnan(time->getServerTime(MILLISECONDS)));
    time->setServerTime(1.5);
    EXPECT_EQ(time->getServerTime(MILLISECONDS), 1500);
    // The default format rounds to whole seconds, 1.5 to 2 and 2.4 to 2, while milliseconds keep
    // the fraction.
    EXPECT_EQ(time->getServerTime(), 2);
    time->setServerTime(2.4);
    EXPECT_EQ(time->getServerTime(), 2);
    // A refused NaN leaves the earlier 2.4 in place, which is why the clock reads about 12400
    // after ten seconds.
    EXPECT_THROW(time->setServerTime(std::nan("")), std::invalid_argument);
    advance(10000);
    EXPECT_NEAR(time->getServerTime(MILLISECONDS), 12400, 67);
    // The clock may lag a little but must not run ahead of the real time.
    EXPECT_LE(time->getServerTime(MILLISECONDS), 12400);
}

TEST_F(TimeTest, NobodyClearsTheFrameSignal) {
    // Other listeners share this signal, so clearing it for everyone is an error, and so is making
    // a second manager beside the instance.
    EXPECT_THROW(EnterFrameManager::getInstance().enterFrameSignal().removeAll(), std::logic_error);
    EXPECT_THROW(make<EnterFrameManager>(), std::logic_error);
}

}  // namespace
}  // namespace poker::timeTest
