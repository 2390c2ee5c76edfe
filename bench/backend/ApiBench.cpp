/*
 * Measures the backend within the process, with no network between. One benchmark signs requests
 * as a client does and hands them to the Api, the other lets a table play while a guest watches.
 * Both move a jumping loop forward by hand, so play does not wait for real time.
 */
#include <benchmark/benchmark.h>

#include "backend/Doors.h"
#include "platform/base/Codecs.h"

namespace backend {
namespace {

// The biggest answer: all catalogues, and what one player owns of them.
void answerLoginData(benchmark::State& state) {
    const auto loop = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto casino = make<Casino>(Value::map({{"data", ""}}));
    Api api(*casino, "salt");
    int calls = 0;
    const auto call = [&](const std::string& path, Value fields) {
        // The signature covers the encoded text, and the growing number makes each request differ
        // from the last.
        const std::string params = base::base64(fields.set("method", path).set("r", ++calls).write());
        loop->advance(1000);
        return api.request(path, net::encodeForm({{"params", params}, {"snsig", signatureOf(params, "salt")}})).body;
    };
    const Value login = (*Value::tryParse(call("auth/login", Value::map())))["response"];
    for (auto _ : state) {
        state.PauseTiming();
        Value fields = Value::map({{"userId", login["userId"]}, {"sessionkey", login["sessionkey"]}});
        state.ResumeTiming();
        // The measured time includes encoding, signing and the second by which the loop advances.
        const std::string answer = call("user/getLoginData", fields);
        benchmark::DoNotOptimize(answer);
        state.counters["bytes"] = static_cast<double>(answer.size());
    }
}
BENCHMARK(answerLoginData)->Unit(benchmark::kMicrosecond);

// A table of computer players with a person who watches, message by message.
void playHandsBeforeAWatcher(benchmark::State& state) {
    const auto loop = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto casino = make<Casino>(Value::map({{"data", ""}, {"seed", 7}}));
    std::string guest;
    casino->act([&] { guest = casino->regulars->hire(100); });
    const Kind& kind = *casino->floor.kind("cash_9_9_100");
    casino->act([&] { casino->floor.findPlace(guest, kind)->watch(guest); });
    // One iteration is a minute at the table.
    for (auto _ : state) loop->advance(60000);
}
BENCHMARK(playHandsBeforeAWatcher)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace backend
