// Chance for everything but secrets: one source, so that a seed repeats a run.
#pragma once

namespace base {

class Random {
public:
    explicit Random(std::uint64_t seed = std::random_device()()) : source_(seed) {}
    void seed(std::uint64_t seed) { source_.seed(seed); }
    double unit() { return static_cast<double>(source_() >> 11) * 0x1p-53; }  // from 0 to below 1
    std::size_t below(std::size_t count) { return static_cast<std::size_t>(unit() * static_cast<double>(count)); }
    template <class Range> auto& pick(Range& range) { return range[below(std::size(range))]; }

private:
    std::mt19937_64 source_;
};

inline Random& random() {
    static Random source;
    return source;
}

}  // namespace base
