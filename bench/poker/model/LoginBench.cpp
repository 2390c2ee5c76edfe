/*
 * Times reading and applying a login answer that has been made longer. The wiring comes first: a
 * loop, a context with its injector, the mappings and the tracker, since the processor is injected
 * in the timed loop. Parsing is part of each round, so every round applies a fresh tree.
 */
#include <benchmark/benchmark.h>

#include <fstream>

#include "platform/loop/Loop.h"
#include "poker/model/WireModel.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/shell/Context.h"
#include "poker/shell/FlashVars.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/Tracker.h"

namespace poker {
namespace {

// The answer of a new guest with so many more tables and prices that it has 200 KB.
std::string loginData() {
    std::ifstream file("tests/poker/model/login.json");
    const Value answer = Value::tryParse(std::string(std::istreambuf_iterator(file), {})).value();
    Value response = answer["response"];
    response.erase("info");  // the badges ask for half of the game
    // A copied Value still refers to the same tree, so adding here lengthens the answer that is
    // written below.
    for (Value longer : {response["managers"], response["store_v2"]["prices"]}) {
        // Takes the items before adding any, so both lists end up 1 + 19 = 20 times as long.
        const base::List once = longer.items();
        for (int i = 0; i < 19; ++i)
            for (const Value& item : once) longer.add(item);
    }
    return answer.write();
}

void parseAndApplyLoginData(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto injector = make<Injector>();
    Context::begin(injector, make<EventDispatcher>());
    injector->map<FlashVars>(make<FlashVars>());
    injector->map<IServerTimeModel, ServerTimeModel>();
    injector->map<ITrackingService, TrackingService>();
    injector->map<ServerAnswerProcessor>();
    wireModel(*injector);
    Tracker::init([] { return "lobby"; });

    const std::string json = loginData();
    for (auto _ : state) inject<ServerAnswerProcessor>()->process(*Value::tryParse(json));
    state.counters["KB"] = static_cast<double>(json.size()) / 1024;
}
BENCHMARK(parseAndApplyLoginData)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace poker
