/*
 * Times three stages of theming: reading the looks from the package folder, finding one look by
 * class and style name, and putting a list of styled controls on the stage. The last two work on a
 * Game, which is set up before the timed loop.
 */
#include "../Game.h"
#include "platform/files/Files.h"
#include "platform/kit/Validator.h"
#include "poker/theme/LookReader.h"
#include "poker/toolkit/controls/Factories.h"

namespace {

using namespace poker;

constexpr std::string_view TITLE = "HoldemTablesGridColumn.TITLE_LABEL_STYLE", BUTTON = "BUTTON_GREEN_165_54_STYLE";

// All layers of a theme: base, device and language.
void readAll(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const std::string folder = files::inside(files::Folder::PACKAGE, "assets/looks");
    for (auto _ : state) benchmark::DoNotOptimize(readLooks(folder, false, "de").looks.size());
}
BENCHMARK(readAll)->Unit(benchmark::kMillisecond);

void find(benchmark::State& state) {
    const Game game;
    const Looks& looks = inject<PokerTheme>()->looks();
    const Allocations counted(state);
    // DoNotOptimize keeps the compiler from dropping a lookup whose result nobody reads.
    for (auto _ : state) benchmark::DoNotOptimize(looks.find("MLabel", TITLE));
}
BENCHMARK(find);

// A hundred rows of a list, whose texts have been shown before.
void styleRows(benchmark::State& state) {
    Game game;
    // Builds a new container on each call: 100 labels and 100 buttons, not yet on the stage.
    const auto rows = [&] {
        const auto list = make<display::Container>();
        for (int i = 0; i < 100; ++i) {
            list->addChild(LabelFactory::createMLabel("Player " + std::to_string(i), TITLE));
            list->addChild(ButtonFactory::create({}, "Join", BUTTON));
        }
        return list;
    };
    const auto show = [&](const Ref<display::Container>& list) {
        game.stage->addChild(list);
        // Run by hand, so that the validation falls into the measured time and does not wait for a
        // later frame.
        kit::Validator::current().run();
    };
    show(rows());
    for (auto _ : state) {
        // Clearing the stage and building the controls stay outside the clock; only show() is
        // timed. Without the clearing, each iteration would add 200 more controls to the stage.
        state.PauseTiming();
        game.stage->removeChildren(true);
        const auto list = rows();
        state.ResumeTiming();
        show(list);
    }
}
BENCHMARK(styleRows)->Unit(benchmark::kMillisecond);

}  // namespace
