/*
 * Times reading and applying a login answer padded with friends' requests. The context begins
 * before the wiring and the injection, and is emptied after the last round. The processor is
 * fetched once, outside the timed loop, while the text is parsed anew in every round.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/model/WireModel.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/strings/Strings.h"
#include "poker/table/WireTable.h"

namespace {

using namespace poker;

// The login data of a player with many friends' requests: 200 KB, read and applied.
void loginData(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    files::setRoot(std::filesystem::temp_directory_path() / "poker-bench");
    base::setLogSink([](auto, auto, auto) {});
    Strings::init("en");
    const auto injector = make<Injector>();
    Context::begin(injector, make<EventDispatcher>());
    wireCore(*injector, make<FlashVars>());
    wireModel(*injector);
    wireServer(*injector, {});
    wireTable(*injector);

    const Value response = Value::tryParse(files::read("backend/data/login.json").value()).value();
    const Value request = Value::tryParse(R"({"id":"1","userId":"2","type":"collect_gift","date":1500000000,
        "attributes":{"amount":500,"product":"chips","payload":{"id":"2","first_name":"Ann"}}})")
                              .value();
    // Adding goes through a copied Value that shares its tree with response; otherwise the loop
    // wouldn't end. A request takes about 150 characters, so a hundred add some 15 KB. The size
    // needs the whole tree written, so it is checked just once per hundred.
    while (response.write().size() < 200'000)
        for (int i = 0; i < 100; ++i) Value(response["requests"]).add(request);
    const std::string body = Value::map({{"response", response}}).write();

    const auto processor = inject<ServerAnswerProcessor>();
    for (auto _ : state) processor->process(*Value::tryParse(body));
    Context::begin(nullptr, nullptr);
}
BENCHMARK(loginData)->Unit(benchmark::kMillisecond);

}  // namespace
