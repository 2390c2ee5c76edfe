// One of the 169 kinds of starting hands: a pair as "77", others with the higher rank first, as "AKs" and "T9o".
#pragma once

namespace poker {

class CardCombination {
public:
    static constexpr std::string_view CARD_INDEXES = "23456789TJQKA";

    explicit CardCombination(std::string_view combination) : combination_(combination) {}
    static CardCombination of(std::string_view card1, std::string_view card2);  // in either order

    const std::string& combination() const { return combination_; }
    int card1Index() const { return indexOf(0); }  // -1: no rank
    int card2Index() const { return indexOf(1); }
    bool isPair() const { return card1Index() == card2Index(); }
    bool isSuited() const { return !isPair() && combination_.ends_with('s'); }
    bool isOffSuited() const { return !isPair() && !isSuited(); }

    // To the next kind: both ranks of a pair, else the second one. False at the end.
    bool increaseCombination() { return step(1); }
    bool decreaseCombination() { return step(-1); }

private:
    int indexOf(std::size_t place) const;
    bool step(int by);

    std::string combination_;
};

}  // namespace poker
