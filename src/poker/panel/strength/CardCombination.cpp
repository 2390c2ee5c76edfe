/*
 * Reduces two cards to their kind of starting hand and steps between neighbouring kinds. Ranks
 * compare by their place in CARD_INDEXES.
 */
#include "poker/panel/strength/CardCombination.h"

namespace poker {

CardCombination CardCombination::of(std::string_view card1, std::string_view card2) {
    if (card1.size() < 2 || card2.size() < 2) return CardCombination({});
    // Whole cards are swapped, so suits stay with their ranks: "9d" and "Ah" give "A9o".
    if (CARD_INDEXES.find(card1[0]) < CARD_INDEXES.find(card2[0])) std::swap(card1, card2);
    std::string combination{card1[0], card2[0]};
    if (card1[0] != card2[0]) combination += card1[1] == card2[1] ? 's' : 'o';
    return CardCombination(combination);
}

int CardCombination::indexOf(std::size_t place) const {
    return place < combination_.size() ? static_cast<int>(CARD_INDEXES.find(combination_[place])) : -1;
}

bool CardCombination::step(int by) {
    const int next = card2Index() + by;
    if (card1Index() < 0 || card2Index() < 0 || next < 0 || next >= static_cast<int>(CARD_INDEXES.size())) return false;
    // Must come before the second rank changes, since isPair compares both.
    if (isPair()) combination_[0] = CARD_INDEXES[next];
    combination_[1] = CARD_INDEXES[next];
    return true;
}

}  // namespace poker
