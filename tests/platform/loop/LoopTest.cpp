#include <thread>

#include "World.h"
#include "platform/base/Log.h"

namespace {

struct Counter : Object {
    std::string calls;
    loop::Timer victim;
    void count(std::string name) { calls += name; }
    void cancelVictim() { victim.cancel(); }
    void fail() { throw std::runtime_error("broken"); }
    void heardError(std::string, std::string text) { calls += text; }
    void quit() { loop::Loop::current().quit(); }
    void again() {
        calls += "+";
        loop::after(0, on(this, &Counter::count).with("0"));
    }
};

struct LoopTest : World {
    Ref<Counter> counter = make<Counter>();
    Handler counts(const char* name) { return on(counter.get(), &Counter::count).with(name); }
};

TEST_F(LoopTest, TimersFireInOrderOnALaterTurn) {
    loop::after(0.3, counts("a"));
    loop::after(0.1, counts("b"));
    loop::after(0.1, counts("c"));
    loop::after(0, on(counter.get(), &Counter::again));
    EXPECT_EQ(counter->calls, "");
    advance(1);
    EXPECT_EQ(counter->calls, "+0bca");
}

TEST_F(LoopTest, CancelledTimersLetGoOfWhatTheyHold) {
    loop::after(700000, counts("!"));
    const auto held = std::make_shared<int>();
    for (int i = 0; i < 10000; ++i) loop::after(660000, base::later([held] {})).cancel();
    EXPECT_LT(held.use_count(), 200);
    advance(700000);
    EXPECT_EQ(counter->calls, "!");
}

TEST_F(LoopTest, RepeatsWithoutDriftOrBurst) {
    loop::every(100, counts("."));
    advance(600000);
    EXPECT_EQ(counter->calls.size(), 6000u);
}

TEST_F(LoopTest, AFailureIsToldOnceAndStopsNobody) {
    clock->onError().add(on(counter.get(), &Counter::heardError));
    loop::after(5, on(counter.get(), &Counter::fail));
    loop::after(5, counts("!"));
    advance(5);
    EXPECT_EQ(counter->calls, "broken!");
}

TEST_F(LoopTest, ATimerWaitsForItsLatestCallAlone) {
    loop::Timer timer;
    timer.after(5, counts("a"));
    timer.every(4, counts("b"));
    advance(9);
    timer.after(2, counts("c"));
    advance(20);
    EXPECT_EQ(counter->calls, "bbc");
}

TEST_F(LoopTest, CancelStopsACallThatIsAlreadyDue) {
    loop::after(5, on(counter.get(), &Counter::cancelVictim));
    counter->victim = loop::after(5, counts("x"));
    advance(10);
    EXPECT_EQ(counter->calls, "");
    counter->victim.restart();
    advance(5);
    EXPECT_EQ(counter->calls, "x");
    EXPECT_FALSE(counter->victim.running());
}

TEST_F(LoopTest, SlowWorkEndsOnALaterTurnAlsoWhenItFails) {
    struct Asker : Object {
        void hear(Any result, std::string name) {
            heard[name] = result.isEmpty() ? "nothing" : result.as<std::string>();
        }
        std::map<std::string, std::string> heard;
    };
    for (const auto kind : {loop::ClockKind::JUMPING, loop::ClockKind::REAL}) {
        const auto own = make<loop::Loop>(kind);
        own->onError().add(on(counter.get(), &Counter::heardError));
        const auto asker = make<Asker>();
        const auto ask = [&](const char* name, std::function<Any()> work) {
            own->beside(std::move(work), on(asker.get(), &Asker::hear).with(name));
        };
        ask("failing", []() -> Any { throw std::runtime_error("broken "); });
        ask("logging", []() -> Any { return base::log("Test", LogLevel::INFO, "beside"), "written"; });
        for (const char* name : {"a", "b", "c"}) ask(name, [] { return Any("done"); });
        EXPECT_TRUE(asker->heard.empty());
        EXPECT_TRUE(own->runUntil([&] { return asker->heard.size() == 5; }));
        const std::map<std::string, std::string> expected{
            {"failing", "nothing"}, {"logging", "nothing"}, {"a", "done"}, {"b", "done"}, {"c", "done"}};
        EXPECT_EQ(asker->heard, expected);
        EXPECT_NE(counter->calls.find("broken "), std::string::npos);
    }
}

// What is still running or waiting goes with the loop, on its thread.
TEST_F(LoopTest, ALoopThatEndsLeavesNoWorkBehind) {
    const auto thread = std::make_shared<std::thread::id>();
    struct Leaver {
        std::shared_ptr<std::thread::id> last;
        ~Leaver() { *last = std::this_thread::get_id(); }
    };
    {
        const auto own = make<loop::Loop>();
        for (int i = 0; i < 5; ++i)
            own->beside(
                [held = std::make_shared<Leaver>(thread)] {
                    std::this_thread::sleep_for(std::chrono::milliseconds(5));
                    return Any();
                },
                {});
    }
    EXPECT_EQ(*thread, std::this_thread::get_id());
}

TEST_F(LoopTest, SixtyFramesASecondInTheirSteps) {
    loop::atFrame(loop::FrameStep::DRAWING).add(counts("d"));
    loop::frame().add(counts("f"));
    advance(1000);
    EXPECT_EQ(counter->calls.size(), 120u);
    EXPECT_EQ(counter->calls.substr(0, 4), "fdfd");
    clock->setInBackground(true);
    counter->calls.clear();
    advance(1000);
    EXPECT_NEAR(static_cast<double>(counter->calls.size()), 10, 1);
}

// A window that closes while the game still loads.
TEST_F(LoopTest, WhoQuitsBeforeTheLoopRunsIsHeard) {
    const auto own = make<loop::Loop>();
    const double start = own->now();
    own->after(3000, on(counter.get(), &Counter::quit));
    own->quit();
    own->run();
    EXPECT_LT(own->now(), start + 3000);
}

// Asks its neighbour while it goes, as views do that leave with the screen.
struct Neighbour : Object {
    int visits = 0;
};
struct Leaver : Object {
    ~Leaver() override {
        loop::after(loop::now(), Handler()).cancel();
        ++loop::shared<Neighbour>().visits;
    }
};

TEST_F(LoopTest, WhoGoesWithTheLoopMayStillAskIt) {
    clock = nullptr;
    for (const bool isFirst : {true, false}) {
        const auto own = make<loop::Loop>(loop::ClockKind::JUMPING);
        if (isFirst) loop::shared<Leaver>();
        loop::shared<Neighbour>();
        if (!isFirst) loop::shared<Leaver>();
        own->keepUntilTurnEnds(make<Leaver>());
        loop::after(5, base::later([kept = make<Leaver>()] {}));
    }
    EXPECT_FALSE(loop::Loop::exists());
}

}  // namespace
