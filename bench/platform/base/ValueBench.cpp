#include "platform/base/Value.h"

#include <fstream>
#include <nlohmann/json.hpp>

#include "Allocations.h"

namespace {

// The login data of a guest, so often that it has 200 KB.
std::string json() {
    std::ifstream file("backend/data/login.json");
    const std::string once(std::istreambuf_iterator<char>(file), {});
    std::string all = "[" + once;
    while (all.size() < 200'000) all += "," + once;
    return all + "]";
}

void parse(benchmark::State& state) {
    const std::string text = json();
    const Allocations counted(state);
    for (auto _ : state) benchmark::DoNotOptimize(Value::tryParse(text));
}
BENCHMARK(parse)->Unit(benchmark::kMillisecond);

// The library's own tree, for comparison.
void parseWithLibrary(benchmark::State& state) {
    const std::string text = json();
    const Allocations counted(state);
    for (auto _ : state) benchmark::DoNotOptimize(nlohmann::ordered_json::parse(text));
}
BENCHMARK(parseWithLibrary)->Unit(benchmark::kMillisecond);

}  // namespace
