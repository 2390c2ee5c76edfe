/*
 * Draws frames of many small turned pictures through a batch into an offscreen context and
 * presents them, for 200, 2000 and 10000 pictures. Neighbours use different textures.
 */
#include <benchmark/benchmark.h>

#include "platform/gpu/Batch.h"
#include "platform/gpu/Context.h"

namespace {

// One frame with that many turning pictures of 32 x 32 pixels, from eight textures.
void turningPictures(benchmark::State& state) {
    constexpr int WIDTH = 1136, HEIGHT = 640;
    const auto context = make<gpu::Context>(gpu::ContextSettings{.width = WIDTH, .height = HEIGHT, .offscreen = true});
    std::vector<Ref<gpu::Texture>> textures;
    for (gpu::Argb i = 0; i < 8; ++i)
        textures.push_back(gpu::Texture::fromBitmap(make<gpu::Bitmap>(32, 32, 0xC0FF8000 + 16 * i)));
    constexpr gpu::Point PLACES[] = {{0, 0}, {1, 0}, {0, 1}, {1, 1}};

    gpu::Batch batch;
    double frame = 0;
    for (auto _ : state) {
        batch.begin(WIDTH, HEIGHT, 0xFF000000);
        for (int i = 0; i < state.range(0); ++i) {
            gpu::Matrix matrix;
            // Moves the middle of the picture to the origin before the turn, so that it spins in
            // place. Picture 31 lands at 31 * 37 % 1136 = 11 and 31 * 53 % 640 = 363.
            matrix.translate(-16, -16).rotate(frame + i).translate(i * 37 % WIDTH, i * 53 % HEIGHT);
            gpu::Corners corners;
            // The unit square serves twice: times 32 as the picture's pixels, and as it is for the
            // place in the texture.
            for (std::size_t c = 0; c < 4; ++c)
                corners[c] = {matrix.apply(gpu::Point{32 * PLACES[c].x, 32 * PLACES[c].y}), PLACES[c]};
            batch.add(*textures[static_cast<std::size_t>(i) % textures.size()], corners, {});
        }
        batch.end();
        context->present();
        frame += 0.02;
    }
    state.counters["drawCalls"] = batch.drawCalls();
}
BENCHMARK(turningPictures)->Arg(200)->Arg(2000)->Arg(10000)->Unit(benchmark::kMillisecond);

}  // namespace
