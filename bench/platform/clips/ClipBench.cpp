/*
 * Times two stages in the life of a packed clip: turning the zip bytes into a bundle, and stepping
 * a playing clip by a sixtieth of a second. The benchmark's argument picks the name, which also
 * becomes the label. A loop has to be made before the conversion, which moves the current one
 * forward.
 */
#include "Allocations.h"
#include "platform/clips/Clip.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace {

// The bundles that the art tool has made.
constexpr const char* NAMES[] = {"bling",          "change-chest-ani", "gacha-machine-ani",    "get-bracelet-ani",
                                 "get-status-ani", "halloween",        "slot-button-blink-ani"};

std::string read(benchmark::State& state) {
    const char* name = NAMES[state.range(0)];
    state.SetLabel(name);
    return files::read(files::inside(files::Folder::PACKAGE, std::string("assets/gaf/") + name + ".zip")).value_or("");
}

Ref<clips::Bundle> converted(const std::string& bytes) {
    const auto bundle = make<clips::Bundle>();
    bundle->convert(bytes);
    loop::Loop::current().advance(1);
    return bundle;
}

void convert(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const std::string bytes = read(state);
    for (auto _ : state)
        if (converted(bytes)->numTimelines() == 0) state.SkipWithError("no bundle");
}
// DenseRange includes its upper end, so seven names need 0 to 6.
BENCHMARK(convert)->DenseRange(0, std::size(NAMES) - 1)->Unit(benchmark::kMillisecond);

void playFrame(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto clip = make<clips::Clip>(converted(read(state))->timeline(0));
    clip->playAll();
    // Plays 1000 / 60, about 16.7 seconds, beforehand, so that what is set up early on stays out
    // of the count.
    for (int i = 0; i < 1000; ++i) clip->advance(1 / 60.0);
    const Allocations counted(state);
    for (auto _ : state) clip->advance(1 / 60.0);
}
BENCHMARK(playFrame)->DenseRange(0, std::size(NAMES) - 1)->Unit(benchmark::kMicrosecond);

}  // namespace
