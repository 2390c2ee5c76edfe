// What a benchmark asks of memory.
#pragma once

#include <benchmark/benchmark.h>

std::size_t allocations();  // calls of new since the program's start

// Lives beside the loop and shows them as "new", for each iteration.
class Allocations {
public:
    explicit Allocations(benchmark::State& state) : state_(state), before_(allocations()) {}
    ~Allocations() {
        state_.counters["new"] =
            benchmark::Counter(static_cast<double>(allocations() - before_), benchmark::Counter::kAvgIterations);
    }

private:
    benchmark::State& state_;
    std::size_t before_;
};
