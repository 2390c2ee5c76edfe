/*
 * Scrolls a list of a thousand names by setting its position and advancing a jumping loop by one
 * frame, and counts how many row objects that took. A first pass over the whole list comes before
 * the measuring.
 */
#include "Allocations.h"
#include "Fonts.h"
#include "platform/display/Stage.h"
#include "platform/kit/Label.h"
#include "platform/kit/List.h"
#include "platform/loop/Loop.h"

namespace {

int rowsMade;

struct NameRow : kit::Row {
    NameRow() { ++rowsMade; }
    void initialize() override { addChild(label); }
    void draw() override {
        label->setText("Player " + data().as<std::string>());
        label->validate();
        setMeasuredSize(300, 40);
    }
    Ref<kit::Label> label = make<kit::Label>();
};

// A thousand rows in a window for ten, moved by a few pixels in every frame.
void scroll(benchmark::State& state) {
    // The framework may call the function several times, and the count must not add up over the
    // calls.
    rowsMade = 0;
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    loadFonts();
    const auto list = make<kit::List>();
    list->setRowFactory([] { return make<NameRow>(); });
    std::vector<Any> names;
    for (int i = 0; i < 1000; ++i) names.emplace_back(std::to_string(i));
    list->setDataProvider(make<kit::ListData>(std::move(names)));
    list->setWidth(300), list->setHeight(400);
    const auto stage = make<display::Stage>(1136, 640);
    stage->addChild(list);
    // 1000 rows of 40 pixels less the window of 400: 40000 - 400 = 39600.
    const double end = 39600;
    const auto move = [&](double y) {
        list->setVerticalScrollPosition(y);
        clock->advance(17);
    };
    for (double y = 0; y < end; y += 40) move(y);  // every text is known from here on
    double y = 0;
    const Allocations counted(state);
    // Goes back to the top after 39600 / 5 = 7920 frames; that jump is measured too.
    for (auto _ : state) move(y = y < end ? y + 5 : 0);
    state.counters["rows"] = rowsMade;
}
BENCHMARK(scroll)->Unit(benchmark::kMicrosecond);

}  // namespace
