#include "Allocations.h"
#include "platform/files/Files.h"
#include "platform/sound/Library.h"

namespace {

// All sounds of the game, loaded by its start and played for the first time: how long the one thread is held up.
void firstPlay(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const std::string folder = files::inside(files::Folder::PACKAGE, "assets/sounds/");
    const std::vector<std::string> names = files::list(folder);
    for (auto _ : state) {
        const auto library = make<sound::Library>();
        for (const std::string& name : names) library->load(folder + name, name);
        for (const std::string& name : names) library->play(name);
        state.PauseTiming();
        clock->advance(1);  // decodes
        library->removeAll();
        state.ResumeTiming();
    }
    state.counters["files"] = static_cast<double>(names.size());
}
BENCHMARK(firstPlay)->Unit(benchmark::kMillisecond)->Iterations(3);

}  // namespace
