// One hand of hold'em from the blinds to the pots. It knows who may do what, but neither time nor table.
#pragma once

#include "backend/dealer/Pots.h"

namespace backend {

enum class Act { FOLD, CHECK, CALL, BET, RAISE, ALLIN };

struct Choice {
    Act act;
    Chips least = 0, most = 0;  // chips to add
    bool operator==(const Choice&) const = default;
};

struct Move {
    int seat;
    Act act;
    Chips added = 0;
};

class Hand {
public:
    struct Entrant {
        int seat;
        Chips stack;
        bool owesBlind = false;  // pays a big blind wherever he sits
    };
    struct Player : Entrant {
        std::array<Card, 2> hole = {};
        Chips bet = 0;   // on this street
        Chips paid = 0;  // on all streets
        bool folded = false;
        std::optional<Chips> answered = {};  // the highest bet when he last acted on this street
    };
    struct Result {
        std::vector<Pot> pots;
        std::vector<Stake> stakes;
        bool shown;  // nobody shows his cards when the others have folded
    };

    // The entrants in the order of play, from the small blind on; of two, he has the button.
    Hand(Deck deck, const std::vector<Entrant>& entrants, Chips smallBlind, Chips bigBlind);

    const std::vector<Player>& players() const { return players_; }
    const Player* player(int seat) const;
    const std::vector<Move>& blinds() const { return blinds_; }  // the small one, extra ones, the big one
    const std::vector<Card>& board() const { return board_; }
    std::vector<Pot> pots() const;  // without the bets of this street
    Chips total() const;            // with them

    std::optional<int> turn() const;  // none: the street is over
    std::vector<Choice> choices() const;
    // None when the rules forbid it. Whatever takes the last chip is an all-in.
    std::optional<Move> act(Act wanted, Chips amount = 0);
    void fold(int seat);  // out of turn

    bool isOver() const;  // no decision is left
    std::span<const Card> dealStreet();
    Result finish();  // deals the rest of the board

private:
    Player& at(int seat) { return *std::ranges::find(players_, seat, &Player::seat); }
    bool hasRival(const Player& player) const;  // somebody else who can still bet
    Chips missing(const Player& player) const;  // to call
    bool mayRaise(const Player& player) const;
    bool isOpen(const Player& player) const;
    std::size_t live() const;
    std::size_t firstAfterFlop() const { return players_.size() == 2 ? 1 : 0; }
    Chips pay(Player& player, Chips amount);
    void post(Player& player, Chips blind);

    Deck deck_;
    std::vector<Player> players_;
    std::vector<Move> blinds_;
    std::vector<Card> board_;
    Chips smallBlind_, bigBlind_;
    Chips highest_;    // bet on this street
    Chips fullRaise_;  // the last one, or the big blind
    std::size_t next_;
};

}  // namespace backend
