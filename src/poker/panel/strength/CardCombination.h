// One of the 169 kinds of two hole cards: "77", "AKs" of one suit, "T9o" of two.
#pragma once

namespace poker {

class CardCombination {
public:
    static constexpr std::string_view CARD_INDEXES = "23456789TJQKA";

    explicit CardCombination(std::string_view combination) { setCombination(combination); }
    static CardCombination ofCards(std::string_view card1, std::string_view card2);  // like "As", in either order

    const std::string& combination() const { return combination_; }
    void setCombination(std::string_view combination);
    char card1() const { return combination_[0]; }
    char card2() const { return combination_[1]; }
    int card1Index() const { return indexOf(card1()); }  // -1: no such rank
    int card2Index() const { return indexOf(card2()); }
    bool isPair() const { return card1() == card2(); }
    bool isSuited() const { return !isPair() && combination_[2] == 's'; }
    bool isOffSuited() const { return !isPair() && combination_[2] != 's'; }

    // The next one with the same first card; a pair moves as a whole. False at the end of the ranks.
    bool increaseCombination() { return step(1); }
    bool decreaseCombination() { return step(-1); }

private:
    static int indexOf(char rank) {
        const std::size_t index = CARD_INDEXES.find(rank);
        return index == CARD_INDEXES.npos ? -1 : static_cast<int>(index);
    }
    bool step(int by);

    std::string combination_;
};

}  // namespace poker
