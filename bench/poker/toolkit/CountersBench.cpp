/*
 * Times a tick of nine running stack counters whose shown numbers hardly move, and the cropping of
 * a large picture to a small square. The counters run on the simulated clock of a Game.
 */
#include "../Game.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/counters/CounterTexts.h"
#include "poker/toolkit/pictures/ImageUtils.h"

namespace {

using namespace poker;

// Nine stacks that count so slowly that their texts stay the same.
void quietTick(benchmark::State& state) {
    Game game;
    std::vector<Ref<PlayerStackCounterController>> stacks;
    for (int i = 0; i < 9; ++i) {
        const auto label = make<MLabel>();
        game.stage->addChild(label);
        const auto counter = make<PokerCounter>();
        counter->setCurrentValue(1000000);
        // The value has 1 to climb over a duration of 1e6, so one frame moves it by a tiny
        // fraction.
        counter->setDuration(1e6);
        stacks.push_back(make<PlayerStackCounterController>(counter, label));
        stacks.back()->setValue(1000001);
    }
    // Lets the counters get going first, so their start is not counted.
    game.advance(100);
    const Allocations counted(state);
    for (auto _ : state) game.advance(1000 / 60.0);
}
BENCHMARK(quietTick)->Unit(benchmark::kMicrosecond);

void reducePhoto(benchmark::State& state) {
    const auto photo = make<gpu::Bitmap>(2048, 1536, 0xFF336699);
    // The source is 4:3 and the target square, so the two shapes differ and CROP has something to
    // cut.
    for (auto _ : state) benchmark::DoNotOptimize(resizeImage(*photo, 100, 100, ResizeStyle::CROP));
}
BENCHMARK(reducePhoto)->Unit(benchmark::kMillisecond);

}  // namespace
