/*
 * Turns cards into text and back, lists a set in a fixed order and builds the deck. The deck
 * begins from that fixed order, so a seeded Chance shuffles it the same way each time.
 */
#include "backend/dealer/Card.h"

namespace backend {

namespace {

// The position is the value: rank 14 is at 14 - 2 = 12, "A", and suit 2 is "h". A card needs a
// valid rank and suit before it is written.
constexpr std::string_view RANKS = "23456789TJQKA", SUITS = "schd";

}  // namespace

std::string text(Card card) { return {RANKS[card.rank - 2], SUITS[card.suit]}; }

std::string text(std::span<const Card> cards, std::string_view separator) {
    std::string result;
    for (const Card card : cards) (result += result.empty() ? "" : separator) += text(card);
    return result;
}

std::optional<Card> cardOf(std::string_view text) {
    if (text.size() != 2) return {};
    const auto rank = RANKS.find(text[0]), suit = SUITS.find(text[1]);
    if (rank == RANKS.npos || suit == SUITS.npos) return {};
    return Card{static_cast<std::uint8_t>(rank + 2), static_cast<std::uint8_t>(suit)};
}

std::vector<Card> CardSet::cards() const {
    std::vector<Card> result;
    for (std::uint8_t rank = 14; rank >= 2; --rank)
        for (const std::uint8_t suit : {3, 2, 1, 0})
            if (has({rank, suit})) result.push_back({rank, suit});
    return result;
}

// The wanted cards must differ, or the deck holds more than 52.
Deck::Deck(Chance& chance, std::vector<Card> top) : cards_(std::move(top)) {
    const CardSet taken(cards_);
    const std::size_t wanted = cards_.size();
    for (const Card card : CardSet::all().cards())
        if (!taken.has(card)) cards_.push_back(card);
    chance.shuffle(std::span(cards_).subspan(wanted));
}

}  // namespace backend
