/*
 * Measures one step of a motion clock with no tween and with a hundred running ones, each moving
 * its own card.
 */
#include "platform/motion/Clock.h"

#include "Allocations.h"
#include "platform/loop/Loop.h"

namespace {

struct Card : Object {
    double x() const { return x_; }
    void setX(double x) { x_ = x; }
    double x_ = 0;
};

void advance(benchmark::State& state) {
    const auto loop = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto clock = make<motion::Clock>();
    std::vector<Ref<Card>> cards;
    for (int i = 0; i < state.range(0); ++i) {
        cards.push_back(make<Card>());
        // The duration of 1e9 against steps of 0.01 keeps the tweens from ending during the run.
        clock->add(make<motion::Tween>(cards.back(), 1e9, "easeOut"))->to(std::pair(&Card::x, &Card::setX), 100);
    }
    clock->advance(0.01);
    const Allocations counted(state);
    for (auto _ : state) clock->advance(0.01);
}
BENCHMARK(advance)->Arg(0)->Arg(100);

}  // namespace
