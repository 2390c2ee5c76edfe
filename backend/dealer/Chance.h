// Where all chance comes from: cards, moods, slot reels. With a seed the same evening comes again; without one the
// system's cryptographic source is asked, and nobody can foresee a card.
#pragma once

namespace backend {

class Chance {
public:
    explicit Chance(std::uint64_t seed = 0);

    std::uint64_t next();
    std::size_t below(std::size_t count);                                  // every number equally often
    double unit() { return static_cast<double>(next() >> 11) * 0x1p-53; }  // from 0 to below 1
    double between(double low, double high) { return low + (high - low) * unit(); }
    bool happens(double probability) { return unit() < probability; }

    template <class Range> auto& pick(Range& range) { return range[below(std::size(range))]; }
    template <class Range> void shuffle(Range&& range) {
        for (std::size_t left = std::size(range); left > 1; --left) std::swap(range[left - 1], range[below(left)]);
    }

private:
    std::optional<std::mt19937_64> seeded_;
    std::string bytes_;
};

}  // namespace backend
