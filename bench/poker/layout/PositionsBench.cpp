/*
 * Times working out the positions of a phone's layout for a screen of 1136 x 640, with texts
 * looked up through Strings.
 */
#include "../Game.h"

namespace {

using namespace poker;

void fillPositions(benchmark::State& state) {
    const Game game;
    const LayoutInput screen{1136, 640, 640 / 720.0, "en",
                             [](std::string_view key) { return Strings::getString(key); }};
    for (auto _ : state) benchmark::DoNotOptimize(phonePositions(screen).seats9.size());
}
BENCHMARK(fillPositions)->Unit(benchmark::kMicrosecond);

}  // namespace
