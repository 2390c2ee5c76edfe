/*
 * Measures small parts of the game on their own: a frame with a thousand timers, looking up a
 * string in Danish, building the English string table, and cleaning a log line of secrets.
 */
#include <benchmark/benchmark.h>

#include "platform/device/Application.h"
#include "poker/core/time/DeluxeTimer.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/LogStore.h"
#include "poker/tracking/Secrets.h"

namespace {

using namespace poker;

void frameWithAThousandTimers(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    std::vector<Ref<DeluxeTimer>> timers;
    // Both numbers are far beyond the 17 that a round advances, so the run doesn't come near them.
    for (int i = 0; i < 1000; ++i) timers.push_back(make<DeluxeTimer>(1e12, 1e11));
    for (auto _ : state) clock->advance(17);
}
BENCHMARK(frameWithAThousandTimers)->Unit(benchmark::kMicrosecond);

void text(benchmark::State& state, const char* key) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    Strings::init("da");
    for (auto _ : state) benchmark::DoNotOptimize(Strings::getString(key));
}
BENCHMARK_CAPTURE(text, own, "join");
BENCHMARK_CAPTURE(text, english, "flag_DK");

void loadEnglish(benchmark::State& state) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    for (auto _ : state) benchmark::DoNotOptimize(StringTable(*findLanguage("en")).size());
}
BENCHMARK(loadEnglish)->Unit(benchmark::kMillisecond);

void logLine(benchmark::State& state) {
    // None of the ten secrets holds an x, so the line below matches none of them and is searched
    // in vain.
    for (int i = 0; i < 10; ++i) Secrets::keep("a-session-key-" + std::to_string(i) + "/1234567890abcdef");
    const std::string line(200, 'x');
    for (auto _ : state) benchmark::DoNotOptimize(Secrets::clean(line));
}
BENCHMARK(logLine)->Unit(benchmark::kMicrosecond);

}  // namespace
