// What a poker hand is worth.
#pragma once

#include "backend/dealer/Card.h"

namespace backend {

enum class Made : std::uint8_t {
    NOTHING,
    HIGH_CARD,
    PAIR,
    TWO_PAIR,
    THREE,
    STRAIGHT,
    FLUSH,
    FULL_HOUSE,
    FOUR,
    STRAIGHT_FLUSH,
    ROYAL_FLUSH
};

// Kind and ranks in one number, so that the better hand is the larger one.
struct HandValue {
    std::uint32_t code = 0;
    Made made() const { return static_cast<Made>(code >> 20); }
    int id() const { return static_cast<int>(code >> 20); }  // the number that the game link uses
    auto operator<=>(const HandValue&) const = default;
};

HandValue valueOf(CardSet cards);  // of the best five among up to seven
std::vector<Card> bestFive(CardSet cards);

}  // namespace backend
