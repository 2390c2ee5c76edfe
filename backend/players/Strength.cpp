/*
 * Estimates how good two cards are. Before the flop the answer comes from tables with a cell for
 * each kind of starting hand; with a board, many random endings are played out and their shares
 * averaged. preflopRank() uses the same tables to count the hands that do better.
 */
#include "backend/players/Strength.h"

#include "backend/players/PreflopTable.h"

namespace backend {

namespace {

constexpr int RUN_OUTS = 300;

// Draws cards that are not known yet. What is imagined needs speed, not secrecy.
class Imagination {
public:
    Imagination(std::uint64_t seed, CardSet known) : source_(seed), known_(known) {}
    // Each ending starts again from the known cards only, while the random source runs on.
    void start() { taken_ = known_; }
    Card draw() {
        Card card;
        do card = next();
        while (taken_.has(card));
        taken_.add(card);
        return card;
    }

private:
    Card next() {
        for (;;) {
            // One draw of 64 bits serves ten cards: this one and nine more.
            if (!left_--) bits_ = source_(), left_ = 9;  // six bits for each card
            const auto number = static_cast<std::uint8_t>(bits_ & 63);
            bits_ >>= 6;
            // Numbers from 52 to 63 are thrown away, for folding them back would make some cards
            // likelier. 51 gives rank 14 and suit 3.
            if (number < 52) return {static_cast<std::uint8_t>(2 + number / 4), static_cast<std::uint8_t>(number % 4)};
        }
    }

    std::mt19937_64 source_;
    CardSet known_, taken_;
    std::uint64_t bits_ = 0;
    int left_ = 0;
};

// A cell in a 13 by 13 grid, with aces at 0. Pairs lie on the diagonal, one suit above it, two
// suits below: ace and king are at 0, 1 in one suit and at 1, 0 otherwise.
struct PreflopClass {
    std::size_t row, column;
    explicit PreflopClass(std::array<Card, 2> hole) {
        const auto [low, high] = std::minmax(hole[0].rank, hole[1].rank);
        row = 14u - high;
        column = 14u - low;
        if (hole[0].suit != hole[1].suit) std::swap(row, column);
    }
    PreflopClass(std::size_t r, std::size_t c) : row(r), column(c) {}

    // The ways to deal each kind. Over the grid they make 78 + 312 + 936 = 1326 hands.
    int hands() const { return row == column ? 6 : row < column ? 4 : 12; }
    double share(int rivals) const {  // its inverse grows evenly with the rivals
        const double one = 1000.0 / AGAINST_ONE[row][column], eight = 1000.0 / AGAINST_EIGHT[row][column];
        // Inverses of 2 against one rival and 9 against eight give 2 + 7 * 3 / 7 = 5 against four,
        // a share of 0.2.
        return 1 / (one + (eight - one) * (rivals - 1) / 7);
    }
};

// The board comes as a copy, so filling it up leaves the next ending untouched.
double shareOfOne(Imagination& cards, CardSet hole, CardSet board, int rivals) {
    cards.start();
    while (board.size() < 5) board.add(cards.draw());
    const HandValue own = valueOf(hole | board);
    int winners = 1;
    for (int i = 0; i < rivals; ++i) {
        CardSet hand = board;
        hand.add(cards.draw());
        hand.add(cards.draw());
        const HandValue other = valueOf(hand);
        if (other > own) return 0;
        // Equal hands split the pot: a tie with two rivals returns 1/3.
        winners += other == own;
    }
    return 1.0 / winners;
}

}  // namespace

double shareOfRunOuts(std::array<Card, 2> hole, std::span<const Card> board, int rivals, Chance& chance, int runOuts) {
    const CardSet own(hole), shown(board);
    Imagination cards(chance.next(), own | shown);
    double sum = 0;
    for (int i = 0; i < runOuts; ++i) sum += shareOfOne(cards, own, shown, rivals);
    // runOuts must be above zero.
    return sum / runOuts;
}

double winningShare(std::array<Card, 2> hole, std::span<const Card> board, int rivals, Chance& chance) {
    if (board.empty()) return PreflopClass(hole).share(rivals);
    return shareOfRunOuts(hole, board, rivals, chance, RUN_OUTS);
}

double preflopRank(std::array<Card, 2> hole, int rivals) {
    const double own = PreflopClass(hole).share(rivals);
    int better = 0;
    for (std::size_t row = 0; row < 13; ++row)
        for (std::size_t column = 0; column < 13; ++column)
            if (const PreflopClass other(row, column); other.share(rivals) > own) better += other.hands();
    return better / 1326.0;
}

}  // namespace backend
