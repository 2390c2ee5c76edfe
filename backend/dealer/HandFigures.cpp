/*
 * Rates two hole cards against the other pairs that could be held on the same board. figuresOf
 * takes the kind of hand from valueOf, collects the values of that kind through valuesOfKind, and
 * turns the place of the player's own value among them into a level. drawOf looks at the board
 * alone.
 */
#include "backend/dealer/HandFigures.h"

namespace backend {

namespace {

constexpr std::array TOP_LEVELS{0, 4, 3, 2, 4, 2, 4, 2, 2, 0, 0};  // by hand id

std::string_view drawOf(CardSet board) {
    int suited = 0, straight = 0;
    unsigned ranks = 0;
    for (int suit = 0; suit < 4; ++suit) {
        suited = std::max(suited, std::popcount(board.suit(suit)));
        ranks |= board.suit(suit);
    }
    ranks |= ranks >> 13 & 2;  // the ace also counts as one
    // Five neighbouring ranks at a time, from ace to five up to ten to ace.
    for (int low = 1; low <= 10; ++low) straight = std::max(straight, std::popcount(ranks >> low & 31));
    if (suited >= 3) return suited > 3 ? "4fd" : "3fd";
    if (straight >= 3) return straight > 3 ? "4sd" : "3sd";
    return "";
}

// Every value of this kind that two cards can make on this board.
std::set<HandValue> valuesOfKind(Made made, CardSet board) {
    std::set<HandValue> values;
    const std::vector<Card> deck = CardSet::all().cards();
    for (std::size_t first = 0; first < deck.size(); ++first)
        for (std::size_t second = 0; second < first; ++second) {
            if (board.has(deck[first]) || board.has(deck[second])) continue;
            const std::array hole{deck[first], deck[second]};
            if (const HandValue value = valueOf(board | CardSet(hole)); value.made() == made) values.insert(value);
        }
    return values;
}

}  // namespace

HandFigures figuresOf(std::array<Card, 2> hole, std::span<const Card> board) {
    const CardSet shown(board);
    const HandValue value = valueOf(shown | CardSet(hole));
    HandFigures figures{valueOf(shown).id(), drawOf(shown), value.id()};
    const int top = TOP_LEVELS[static_cast<std::size_t>(figures.hand)];
    if (!top) return figures;

    const std::set<HandValue> values = valuesOfKind(value.made(), shown);
    const auto place = std::distance(values.begin(), values.find(value)), lower = std::ssize(values) - 1;
    const bool isBest = place == lower;
    // The best value gets top, the others are spread over 1 to top - 1. A pair of eights before
    // the flop has place 6, with lower 12 and top 3: 1 + 6 * 2 / 12 = 2. A single value is the
    // best one, so nothing is divided by zero.
    figures.level = isBest ? top : 1 + static_cast<int>(place * (top - 1) / lower);
    if (isBest && value.made() == Made::THREE && figures.board == 1 && figures.draw.empty()) ++figures.level;
    return figures;
}

}  // namespace backend
