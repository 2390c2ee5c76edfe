#include "Allocations.h"
#include "platform/files/Files.h"
#include "platform/sound/Library.h"

namespace {

// All sounds of the game, as its start loads them: how long the one thread is held up.
void loadAll(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const std::string folder = files::inside(files::Folder::PACKAGE, "assets/sounds/");
    const std::vector<std::string> names = files::list(folder);
    for (auto _ : state) {
        const auto library = make<sound::Library>();
        for (const std::string& name : names) library->load(folder + name, name);
        state.PauseTiming();
        for (const std::string& name : names) library->play(name);  // waits for each
        library->removeAll();
        state.ResumeTiming();
    }
    state.counters["files"] = static_cast<double>(names.size());
}
BENCHMARK(loadAll)->Unit(benchmark::kMillisecond)->Iterations(3);

}  // namespace
