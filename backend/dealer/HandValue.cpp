/*
 * Turns up to seven cards into one number that compares as the hands do, and picks the five cards
 * behind it. valueOf combines the rank masks of the four suits bit by bit and tries the kinds in
 * an order in which each test can rely on the earlier ones having failed. bestFive asks valueOf
 * again for each card that it tries to drop.
 */
#include "backend/dealer/HandValue.h"

namespace backend {

namespace {

// A set of ranks has one bit for each. The highest ones, four bits each, behind those taken before.
std::uint32_t appendHighest(std::uint32_t ranks, unsigned from, int count) {
    // Once the ranks run out, zeros are appended, so that short hands keep the same width. The
    // kickers ace, king and five behind a pair of eights give 0x8ED5.
    while (count-- > 0) {
        const unsigned top = std::bit_width(from) ? std::bit_width(from) - 1 : 0;
        ranks = ranks << 4 | top;
        from &= ~(1u << top);
    }
    return ranks;
}

unsigned highest(unsigned ranks) { return std::bit_floor(ranks); }

unsigned straightTop(unsigned ranks) {
    ranks |= ranks >> 13 & 2;  // the ace also counts as one
    // A bit stays only if the four below it are set too. Ace to five sets bits 1 to 5 and leaves
    // bit 5.
    return highest(ranks & ranks << 1 & ranks << 2 & ranks << 3 & ranks << 4);
}

HandValue value(Made made, std::uint32_t ranks) { return {static_cast<std::uint32_t>(made) << 20 | ranks}; }

HandValue suited(unsigned ranks) {
    const unsigned top = straightTop(ranks);
    if (top) return value(top >> 14 ? Made::ROYAL_FLUSH : Made::STRAIGHT_FLUSH, appendHighest(0, top, 1));
    return value(Made::FLUSH, appendHighest(0, ranks, 5));
}

}  // namespace

HandValue valueOf(CardSet cards) {
    const unsigned s = cards.suit(0), c = cards.suit(1), h = cards.suit(2), d = cards.suit(3);
    for (const unsigned ranks : {s, c, h, d})
        if (std::popcount(ranks) >= 5) return suited(ranks);  // leaves no room for a full house or four of a kind

    // odd has the ranks held once or three times, several those held at least twice; together they
    // tell three from a pair.
    const unsigned all = s | c | h | d, odd = s ^ c ^ h ^ d;
    const unsigned several = (s & c) | (h & d) | ((s | c) & (h | d));
    const unsigned four = s & c & h & d, three = several & odd, pairs = several & ~odd & ~four;

    if (four) return value(Made::FOUR, appendHighest(appendHighest(0, four, 1), all & ~four, 1));
    // A second three serves as the pair: KKK 888 Q has the king as top and the eight in rest.
    if (const unsigned top = highest(three), rest = (three & ~top) | pairs; top && rest)
        return value(Made::FULL_HOUSE, appendHighest(appendHighest(0, top, 1), rest, 1));
    if (const unsigned top = straightTop(all)) return value(Made::STRAIGHT, appendHighest(0, top, 1));
    if (three) return value(Made::THREE, appendHighest(appendHighest(0, three, 1), all & ~three, 2));
    if (std::popcount(pairs) >= 2) {
        // A third pair can still give the fifth card: AA KK QQ J takes the queen.
        const unsigned first = highest(pairs), second = highest(pairs & ~first);
        return value(Made::TWO_PAIR, appendHighest(appendHighest(0, first | second, 2), all & ~first & ~second, 1));
    }
    if (pairs) return value(Made::PAIR, appendHighest(appendHighest(0, pairs, 1), all & ~pairs, 3));
    return all ? value(Made::HIGH_CARD, appendHighest(0, all, 5)) : HandValue{};
}

std::vector<Card> bestFive(CardSet cards) {
    std::vector<Card> hand = cards.cards();
    const HandValue best = valueOf(cards);
    // The value rests on five cards at most, so one of six or seven can always go and the loop
    // ends.
    while (hand.size() > 5)  // a card that the value does not need goes
        for (std::size_t i = hand.size(); i-- > 0;) {
            std::vector<Card> rest = hand;
            rest.erase(rest.begin() + static_cast<std::ptrdiff_t>(i));
            if (valueOf(CardSet(rest)) != best) continue;
            hand = std::move(rest);
            break;
        }
    // Counts in a copy, because the sort moves the cards of hand while it asks.
    const auto count = [five = hand](Card card) { return std::ranges::count(five, card.rank, &Card::rank); };
    std::ranges::stable_sort(hand, std::greater{}, count);
    return hand;
}

}  // namespace backend
