/*
 * Draws numbers from the seeded generator, or else from a buffer of secure random bytes that is
 * used up from its end.
 */
#include "backend/dealer/Chance.h"

#include "platform/base/Codecs.h"

namespace backend {

Chance::Chance(std::uint64_t seed) {
    if (seed) seeded_.emplace(seed);
}

std::uint64_t Chance::next() {
    if (seeded_) return (*seeded_)();
    std::uint64_t number;
    if (bytes_.empty()) bytes_ = base::secureRandomBytes(512 * sizeof number);
    std::memcpy(&number, bytes_.data() + bytes_.size() - sizeof number, sizeof number);
    bytes_.resize(bytes_.size() - sizeof number);
    return number;
}

std::size_t Chance::below(std::size_t count) {
    // For a count of 6 this is 4: without 0 to 3, every remainder is equally frequent. The count
    // must not be 0.
    const std::uint64_t surplus = -static_cast<std::uint64_t>(count) % count;  // numbers that would favour the low ones
    std::uint64_t number;
    do number = next();
    while (number < surplus);
    return number % count;
}

}  // namespace backend
