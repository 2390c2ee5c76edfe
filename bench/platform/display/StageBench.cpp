/*
 * Measures drawing a stage of 360 pictures in two ways. The first renders into a batch by hand and
 * times the walk over the tree alone; the second opens an offscreen screen and lets the loop drive
 * whole frames. Both use the same table and make a jumping loop before anything else.
 */
#include <chrono>

#include "Allocations.h"
#include "platform/display/Image.h"
#include "platform/display/Screen.h"

namespace {

using display::Container;

// As much as a full table shows: nine players of 40 pictures each, from two atlases.
Ref<display::Stage> table() {
    const auto stage = make<display::Stage>(1136, 640);
    const Ref<gpu::Texture> atlases[] = {gpu::Texture::fromBitmap(make<gpu::Bitmap>(256, 256, 0xFFFF8000)),
                                         gpu::Texture::fromBitmap(make<gpu::Bitmap>(256, 256, 0x80FF0080))};
    for (int player = 0; player < 9; ++player) {
        const auto seat = make<Container>();
        seat->setX(100 * player);
        stage->addChild(seat);
        for (int i = 0; i < 40; ++i) {
            // Neighbours alternate between the atlases, so the texture changes with every picture.
            // The region moves 4 pixels a picture: for i = 39 it starts at 156 and ends at 188,
            // inside the 256 of the atlas.
            const auto image = make<display::Image>(atlases[i % 2]->region({8.0 * i / 2, 0, 32, 32}));
            image->setY(12 * i);
            image->setAlpha(i % 5 ? 1 : 0.5);
            seat->addChild(image);
        }
    }
    return stage;
}

// What the tree costs besides the GPU's driver: everything up to the finished batch.
void walk(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto context = make<gpu::Context>(gpu::ContextSettings{.offscreen = true});
    const auto stage = table();
    gpu::Batch batch;
    const auto draw = [&] {
        batch.begin(1136, 640, 0xFF000000);
        // The clock runs around render() alone, so the batch's begin() and end() stay out of the
        // time that is reported.
        const auto start = std::chrono::steady_clock::now();
        stage->render({batch, display::Matrix()});
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        batch.end();
    };
    for (int i = 0; i < 3; ++i) draw();
    const Allocations counted(state);
    for (auto _ : state) draw();
    state.counters["drawCalls"] = batch.drawCalls();
}
BENCHMARK(walk)->Unit(benchmark::kMicrosecond)->UseManualTime();

struct Listener : Object {
    void hear() { ++heard; }
    int heard = 0;
};

// Everything of a frame in which nothing moves, the window included. One object listens for frames.
void stillFrame(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    auto& screen = display::Screen::current();
    screen.open({.offscreen = true});
    const auto stage = table();
    const auto listener = make<Listener>();
    stage->getChildAt(4)->addEventListener(display::ENTER_FRAME, on(listener.get(), &Listener::hear));
    screen.setStage(stage);
    screen.setDrawing(true);
    // Gets the first drawing of the new stage over with, so that the counter below shows what
    // still frames present.
    clock->advance(100);
    const int before = screen.context()->presented();
    {
        const Allocations counted(state);
        for (auto _ : state) clock->advance(17);
    }
    state.counters["presented"] = screen.context()->presented() - before;
}
BENCHMARK(stillFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
