/*
 * Measures what one 60 Hz frame of a full poker table costs, at rest and during a player's turn.
 * FullTable brings a session and its view to the flop by feeding in messages, then lets simulated
 * time pass. Each measured iteration calls step(), which moves the clock, the session and the view
 * by one frame.
 */
#include <gtest/gtest.h>

#include "Allocations.h"
#include "poker/tableview/TableScreenWorld.h"
#include "poker/tableview/TableView.h"

namespace {

using namespace poker;

// Nine players with their cards and bets on the flop, one of them at his turn.
struct FullTable : TableScreenWorld {
    FullTable() {
        using namespace frames;
        session->restoreTable("m1", "c1");
        stage->addChild(view);
        view->setTableEntity(session->currentCroupier()->table());
        std::string seats;
        for (int i = 1; i <= 9; ++i)
            seats += (i > 1 ? "," : "") + seat(i == 4 ? "you" : "p" + std::to_string(i), i, 5000);
        say("c1", snapshot("wait", seats));
        say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[{"id":1,"pot_gross":900}])"));
        for (int i = 5; i <= 9; ++i) say("c1", move("bet", "p" + std::to_string(i), 100 * i, 4000));
        // Ten simulated seconds, about 600 frames, pass here, so what the messages set off in that
        // time stays out of the measurement.
        run(10000);
    }
    // GoogleTest leaves this pure virtual; without a body no FullTable could be created as a plain
    // local object.
    void TestBody() override {}
    void run(double ms) {
        for (; ms > 0; ms -= FRAME) step();
    }
    void step() {
        advance(FRAME);
        session->update();
        // The view takes seconds, advance() milliseconds: 0.0167 here against 16.67 there.
        view->update(FRAME / 1000);
    }
    static constexpr double FRAME = 1000 / 60.0;
    const Ref<TableView> view = make<TableView>();
};

void quietTable(benchmark::State& state) {
    FullTable table;
    const Allocations counted(state);
    for (auto _ : state) table.step();
}
BENCHMARK(quietTable)->Unit(benchmark::kMicrosecond);

void runningTimer(benchmark::State& state) {
    FullTable table;
    table.say("c1", frames::turn("p2"));
    const Allocations counted(state);
    for (auto _ : state) table.step();
}
// The fixed count makes every run cover the same ten simulated seconds; otherwise the library
// would choose it by the speed of the machine.
BENCHMARK(runningTimer)->Unit(benchmark::kMicrosecond)->Iterations(600);

}  // namespace
