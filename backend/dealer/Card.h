// Cards as the game link writes them, sets of cards, and the deck.
#pragma once

#include <bit>

#include "backend/dealer/Chance.h"

namespace backend {

struct Card {
    std::uint8_t rank = 0;  // 2 to 14, the ace
    std::uint8_t suit = 0;  // 0 to 3: s, c, h, d
    bool operator==(const Card&) const = default;
};

std::string text(Card card);  // "Ah", "Td"
std::string text(std::span<const Card> cards, std::string_view separator = ",");
std::optional<Card> cardOf(std::string_view text);

// Each suit has 16 bits, one for every rank.
class CardSet {
public:
    CardSet() = default;
    CardSet(std::span<const Card> cards) { add(cards); }
    static CardSet all() { return CardSet(0x7FFC'7FFC'7FFC'7FFC); }
    void add(Card card) { bits_ |= bit(card); }
    void add(std::span<const Card> cards) {
        for (const Card card : cards) add(card);
    }
    bool has(Card card) const { return bits_ & bit(card); }
    unsigned suit(int suit) const { return bits_ >> 16 * suit & 0xFFFF; }
    int size() const { return std::popcount(bits_); }
    std::vector<Card> cards() const;  // the highest rank first
    friend CardSet operator|(CardSet a, CardSet b) { return CardSet(a.bits_ | b.bits_); }

private:
    explicit CardSet(std::uint64_t bits) : bits_(bits) {}
    static std::uint64_t bit(Card card) { return std::uint64_t{1} << (16 * card.suit + card.rank); }
    std::uint64_t bits_ = 0;
};

class Deck {
public:
    explicit Deck(Chance& chance, std::vector<Card> top = {});  // shuffled below the wanted cards
    Card deal() { return cards_.at(next_++); }

private:
    std::vector<Card> cards_;
    std::size_t next_ = 0;
};

}  // namespace backend
