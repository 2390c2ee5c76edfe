#include "Allocations.h"
#include "platform/gpu/assets/AssetManager.h"
#include "platform/loop/Loop.h"

namespace {

// One texture among two thousand, by a name as long as those of the game.
void texture(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto manager = make<gpu::AssetManager>();
    const auto picture = gpu::Texture::fromColour(1, 1, 0);
    for (int i = 0; i < 2000; ++i)
        manager->addTexture("popups/_stuff/purple-style/btn-green/" + std::to_string(i), picture);
    const Allocations counted(state);
    for (auto _ : state) benchmark::DoNotOptimize(manager->texture("popups/_stuff/purple-style/btn-green/1234"));
}
BENCHMARK(texture);

}  // namespace
