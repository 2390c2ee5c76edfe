/*
 * Runs the animation queue with commands that write a sign and their letter into one shared
 * string, so that a whole course of events is compared as text. Commands from add() take turns,
 * while executeNow() starts one beside them. update() moves time on in seconds, and clear() and
 * dispose() end things early, each with its own rule for the commands that still wait.
 */
#include "GameWorld.h"
#include "poker/tableview/commands/AnimationCommandQueue.h"
#include "poker/tableview/commands/GenericCommands.h"
#include "poker/tracking/CcLoggerService.h"

namespace poker::queueTest {
namespace {

// Writes down what happens to it: + it begins, - it completes, = it has its end state, x it is cut short.
struct Told : AnimationCommand {
    Told(std::string& text, std::string_view letter, double time = 0, bool outlives = false)
        : story(text), name(letter), seconds(time), isLast(outlives) {}
    void execute() override { story += "=" + name; }
    void executeWithAnimation() override {
        story += "+" + name;
        // With no time to wait the second step follows at once, so such a command begins and ends
        // in the same call.
        play({[this] {
                  if (seconds > 0) wait(seconds);
              },
              [this] { story += "-" + name; }});
    }
    void clear() override {
        // Ends the running steps first, so that no - can follow the x.
        stop();
        story += "x" + name;
    }
    bool outlivesTable() const override { return isLast; }

    std::string& story;
    std::string name;
    double seconds;
    bool isLast;
};

struct QueueTest : GameWorld {
    QueueTest() {
        injector->map<ILoggerService, CcLoggerService>();
        queue = make<AnimationCommandQueue>();
    }
    Ref<Told> told(std::string_view name, double seconds = 0, bool outlives = false) {
        return make<Told>(story, name, seconds, outlives);
    }
    // Empties the story too, so the next check sees just what happened since.
    std::string read() { return std::exchange(story, {}); }
    std::string after(double seconds) {
        queue->update(seconds);
        return read();
    }

    // Declared before the queue and so destroyed after it, as queued commands hold a reference to
    // this string.
    std::string story;
    Ref<AnimationCommandQueue> queue;
};

TEST_F(QueueTest, RunsOneAfterTheOtherHoweverFastTheyCome) {
    const auto first = told("A", 1);
    // An id is given when a command is made, not when it is queued: this one uses up a number, so
    // B gets A's id plus 2.
    told("never queued");
    EXPECT_EQ(queue->add(first), first->id());
    EXPECT_EQ(queue->add(told("B")), first->id() + 2);
    queue->add(told("C"));
    queue->add(told("D", 1));
    queue->executeNow(told("O", 0.5));
    EXPECT_EQ(read(), "+A+O");
    EXPECT_EQ(after(0.5), "-O");
    // A single update ends A, runs B and C, which take no time, and begins D.
    EXPECT_EQ(after(0.5), "-A+B-B+C-C+D");
    EXPECT_EQ(after(1), "-D");
    queue->add(told("E"));
    EXPECT_EQ(read(), "+E-E");
}

TEST_F(QueueTest, EndsHalfWay) {
    const auto begin = [this] {
        for (const auto& command : {told("A", 1), told("B", 1), told("last", 1, true)}) queue->add(command);
        queue->executeNow(told("O", 1));
        queue->update(0.5);
        read();
    };
    begin();
    queue->clear();
    // What runs is cut short; what waits jumps to its end state.
    EXPECT_EQ(read(), "xA=B=lastxO");
    queue->add(told("C", 0.5));
    EXPECT_EQ(read() + after(0.5), "+C-C");
    begin();
    queue->dispose();
    // Here B is passed over: of the waiting commands just the one that outlives the table gets its
    // end state.
    EXPECT_EQ(read() + after(5), "xA=lastxO");
}

// A popup that opens may bring the next event of the table.
TEST_F(QueueTest, WhatAnEndStateBringsIsShown) {
    struct Bringer : AnimationCommand {
        explicit Bringer(QueueTest& test) : world(test) {}
        void execute() override { world.queue->add(world.told("B", 1)); }
        QueueTest& world;
    };
    queue->add(told("A", 1));
    queue->add(make<Bringer>(*this));
    // The Bringer calls add() from within clear(). B must then run as a new command, with + and -,
    // and not be ended along with the old ones.
    queue->clear();
    EXPECT_EQ(read() + after(1), "+AxA+B-B");
}

TEST_F(QueueTest, AFailedCommandGivesWayToTheNext) {
    struct Broken : AnimationCommand {
        void executeWithAnimation() override { throw std::runtime_error("Nothing to show"); }
    };
    // Two failures in a row must not stop the queue either.
    for (int i = 0; i < 2; ++i) queue->add(make<Broken>());
    queue->add(told("A", 1));
    queue->add(make<Broken>());
    queue->add(told("B"));
    EXPECT_EQ(read() + after(1), "+A-A+B-B");
}

TEST_F(QueueTest, TakesAWaitingCommandOutOfTheOrder) {
    queue->add(told("A", 1));
    const std::uint32_t id = queue->add(told("B", 2));
    queue->add(told("C"));
    read();
    // B leaves its place and runs beside A; the second call finds it already started and does
    // nothing. C follows when A ends after 1, and B ends after its own 2.
    for (int i = 0; i < 2; ++i) queue->forceExecute(id);
    EXPECT_EQ(read(), "+B");
    EXPECT_EQ(after(1) + after(1) + after(5), "-A+C-C-B");
}

TEST_F(QueueTest, AGroupIsOverWithItsLastMember) {
    // The last member is the last in the list, not the slowest: B ends the group at 0.2, the empty
    // group takes no time, and the pause lets C begin at 0.7. A still runs on until 1.
    queue->add(make<MacroAnimationCommand>(std::vector<Ref<AnimationCommand>>{told("A", 1), told("B", 0.2)}));
    queue->add(make<MacroAnimationCommand>(std::vector<Ref<AnimationCommand>>{}));
    queue->add(make<PauseAnimationCommand>(0.5));
    queue->add(told("C"));
    EXPECT_EQ(read(), "+A+B");
    EXPECT_EQ(after(0.2), "-B");
    EXPECT_EQ(after(0.5), "+C-C");
    EXPECT_EQ(after(0.3), "-A");
}

TEST_F(QueueTest, ASkippedSoundIsNotHeard) {
    queue->add(make<SoundAnimationCommand>("first", 0.5, 0.5));
    queue->add(make<SoundAnimationCommand>("second"));
    queue->update(0.5);
    EXPECT_EQ(sounds->names, std::vector<std::string>{"first"});
    // The second sound still waits here, and its end state must be silent.
    queue->clear();
    queue->update(5);
    EXPECT_EQ(sounds->names.size(), 1);
}

}  // namespace
}  // namespace poker::queueTest
