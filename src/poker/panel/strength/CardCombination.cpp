#include "poker/panel/strength/CardCombination.h"

namespace poker {

void CardCombination::setCombination(std::string_view combination) {
    combination_ = combination;
    combination_.resize(3, ' ');  // whatever a list says, three characters can be read
    if (isPair()) combination_.resize(2);
}

CardCombination CardCombination::ofCards(std::string_view card1, std::string_view card2) {
    if (card1.size() < 2 || card2.size() < 2) return CardCombination("");
    if (card1[0] == card2[0]) return CardCombination(std::string{card1[0], card2[0]});
    if (indexOf(card1[0]) < indexOf(card2[0])) std::swap(card1, card2);
    return CardCombination(std::string{card1[0], card2[0], card1[1] == card2[1] ? 's' : 'o'});
}

bool CardCombination::step(int by) {
    const int next = card2Index() + by;
    if (card2Index() < 0 || next < 0 || next >= static_cast<int>(CARD_INDEXES.size())) return false;
    const bool movesBoth = isPair();
    combination_[1] = CARD_INDEXES[static_cast<std::size_t>(next)];
    if (movesBoth) combination_[0] = combination_[1];
    return true;
}

}  // namespace poker
