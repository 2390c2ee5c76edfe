#include "platform/loop/Loop.h"

#include "Allocations.h"

namespace {

struct Listener : Object {
    void hear() { ++heard; }
    int heard = 0;
};

void frameWithAHundredTimers(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto listener = make<Listener>();
    for (int i = 0; i < 100; ++i) loop::every(17, on(listener.get(), &Listener::hear));
    clock->advance(100);
    const Allocations counted(state);
    for (auto _ : state) clock->advance(17);
}
BENCHMARK(frameWithAHundredTimers)->Unit(benchmark::kMicrosecond);

// A tenth of a second with nothing to do but frames: the processor's time against the clock's.
void idle(benchmark::State& state) {
    const auto clock = make<loop::Loop>();
    for (auto _ : state) {
        loop::after(100, on(clock.get(), &loop::Loop::quit));
        clock->run();
    }
}
BENCHMARK(idle)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(10);

}  // namespace
