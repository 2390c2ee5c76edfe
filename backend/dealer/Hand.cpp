/*
 * Plays one hand of poker from the blinds to the payout. The constructor deals and posts; then act
 * serves whoever turn names until nobody is left to ask, and dealStreet opens the next round
 * unless isOver says that finish is due. Chips move from stack into both bet and paid: bet is
 * cleared on every street, while paid lasts for the whole hand and decides the pots.
 */
#include "backend/dealer/Hand.h"

namespace backend {

Hand::Hand(Deck deck, const std::vector<Entrant>& entrants, Chips smallBlind, Chips bigBlind)
    : deck_(std::move(deck)), smallBlind_(smallBlind), bigBlind_(bigBlind), highest_(bigBlind), fullRaise_(bigBlind) {
    for (const Entrant& entrant : entrants) players_.push_back({entrant, {deck_.deal(), deck_.deal()}});
    // With three players the third begins; with two it is index 0, who pays the small blind. At
    // least two entrants are needed.
    next_ = 2 % players_.size();

    post(players_[0], smallBlind);
    // Who owes a blind pays up to the big one, so the small blind adds only the difference. The
    // player at index 1 is left out because he posts it anyway.
    for (Player& player : players_)
        if (player.owesBlind && player.stack && &player != &players_[1]) post(player, bigBlind - player.bet);
    post(players_[1], bigBlind);
}

void Hand::post(Player& player, Chips blind) { blinds_.push_back({player.seat, Act::BET, pay(player, blind)}); }

Chips Hand::pay(Player& player, Chips amount) {
    amount = std::min(amount, player.stack);
    player.stack -= amount;
    player.bet += amount;
    player.paid += amount;
    return amount;
}

const Hand::Player* Hand::player(int seat) const {
    const auto found = std::ranges::find(players_, seat, &Player::seat);
    return found == players_.end() ? nullptr : &*found;
}

std::size_t Hand::live() const { return players_.size() - std::ranges::count(players_, true, &Player::folded); }

std::vector<Pot> Hand::pots() const {
    std::vector<Stake> stakes;
    // Bets of the running street are left out until dealStreet clears them.
    for (const Player& player : players_) stakes.push_back({player.seat, player.paid - player.bet, player.folded});
    return gather(stakes);
}

Chips Hand::total() const {
    Chips sum = 0;
    for (const Player& player : players_) sum += player.paid;
    return sum;
}

bool Hand::hasRival(const Player& player) const {
    return std::ranges::any_of(players_, [&](const Player& p) { return &p != &player && !p.folded && p.stack > 0; });
}

// Say the big blind is 100 but its owner had only 30 and is all in. Against him alone, a small
// blind of 50 misses nothing, as 30 - 50 is below 0; by highest_ he would have to add 50 that
// nobody can match.
Chips Hand::missing(const Player& player) const {
    Chips wanted = highest_;
    if (!hasRival(player)) {  // then a bet counts only as far as somebody has really paid it
        wanted = 0;
        for (const Player& other : players_)
            if (&other != &player && !other.folded) wanted = std::max(wanted, other.bet);
    }
    return std::max<Chips>(0, wanted - player.bet);
}

// Whoever has answered may raise again only after a full raise on top. After a raise from 100 to
// 300, an all-in to 400 adds 100 where 200 is full, so the raiser may just call. A further all-in
// to 500 makes it 200 and lets him raise again.
bool Hand::mayRaise(const Player& player) const {
    return hasRival(player) && player.stack > missing(player) &&
           (!player.answered || highest_ - *player.answered >= fullRaise_);
}

bool Hand::isOpen(const Player& player) const {
    if (player.folded || player.stack == 0) return false;
    // The second half gives the big blind his say when everybody has merely called.
    return missing(player) > 0 || (!player.answered && hasRival(player));
}

std::optional<int> Hand::turn() const {
    if (live() < 2) return {};
    for (std::size_t i = 0; i < players_.size(); ++i)
        if (const Player& player = players_[(next_ + i) % players_.size()]; isOpen(player)) return player.seat;
    return {};
}

std::vector<Choice> Hand::choices() const {
    const std::optional<int> seat = turn();
    if (!seat) return {};
    const Player& player = *this->player(*seat);
    const Chips call = missing(player), stack = player.stack;
    if (call > stack) return {{Act::FOLD}, {Act::ALLIN, stack, stack}};

    std::vector<Choice> choices{{Act::FOLD}, call ? Choice{Act::CALL, call, call} : Choice{Act::CHECK}};
    if (mayRaise(player))
        choices.push_back({highest_ ? Act::RAISE : Act::BET, std::min(call + fullRaise_, stack), stack});
    return choices;
}

// None means refused, and then nothing has changed, since every check comes before pay.
std::optional<Move> Hand::act(Act wanted, Chips amount) {
    const std::optional<int> seat = turn();
    if (!seat) return {};
    Player& player = at(*seat);
    const Chips call = missing(player), stack = player.stack, least = std::min(call + fullRaise_, stack);
    Move move{*seat, wanted};
    switch (wanted) {
        case Act::FOLD: player.folded = true; break;
        case Act::CHECK:
            if (call) return {};
            break;
        case Act::CALL:
            if (!call) return {};
            move.added = call;
            break;
        case Act::BET:
        case Act::RAISE:
            if (!mayRaise(player) || amount < least - smallBlind_) return {};  // the client rounds to small blinds
            move.act = highest_ ? Act::RAISE : Act::BET;
            // With a least raise of 150 and a small blind of 50, a wish for 100 is accepted and
            // lifted to 150.
            move.added = std::max(amount, least);
            break;
        case Act::ALLIN: move.added = mayRaise(player) ? stack : call; break;
    }
    move.added = pay(player, move.added);
    if (move.added && !player.stack) move.act = Act::ALLIN;
    // An all-in by someone who may not raise pays only the call; if chips are left after that, it
    // is reported as a call.
    if (move.act == Act::ALLIN && player.stack) move.act = Act::CALL;
    if (player.bet > highest_) {
        // A short all-in lifts highest_ but never lowers the size of a full raise.
        fullRaise_ = std::max(fullRaise_, player.bet - highest_);
        highest_ = player.bet;
    }
    player.answered = highest_;
    next_ = static_cast<std::size_t>(&player - players_.data()) + 1;
    return move;
}

// Works out of turn as well: next_ stays, and turn passes over whoever has folded.
void Hand::fold(int seat) { at(seat).folded = true; }

bool Hand::isOver() const {
    if (live() < 2) return true;
    const auto canBet = [](const Player& player) { return !player.folded && player.stack > 0; };
    // With fewer than two players able to bet, no further round is needed, and finish deals the
    // remaining board.
    return !turn() && (board_.size() == 5 || std::ranges::count_if(players_, canBet) < 2);
}

std::span<const Card> Hand::dealStreet() {
    const std::size_t shown = board_.size();
    // Three cards the first time, then one at a time. The round must be over and the board not
    // full. The returned span points into board_, so it holds only until the next card is added.
    do board_.push_back(deck_.deal());
    while (board_.size() < 3);
    for (Player& player : players_) player.bet = 0, player.answered.reset();
    highest_ = 0;
    fullRaise_ = bigBlind_;
    next_ = firstAfterFlop();
    return std::span(board_).subspan(shown);
}

// To be called once, as it pays into the stacks. A hand that ends by folding deals no further
// cards and values none.
Hand::Result Hand::finish() {
    Result result{{}, {}, live() > 1};
    while (result.shown && board_.size() < 5) board_.push_back(deck_.deal());
    for (std::size_t i = 0; i < players_.size(); ++i) {
        const Player& player = players_[(firstAfterFlop() + i) % players_.size()];
        Stake& stake = result.stakes.emplace_back(Stake{player.seat, player.paid, player.folded});
        if (result.shown && !player.folded) stake.value = valueOf(CardSet(player.hole) | CardSet(board_));
    }
    result.pots = settle(result.stakes);
    for (const Stake& stake : result.stakes) at(stake.seat).stack += stake.returned;
    for (const Pot& pot : result.pots)
        for (const int winner : pot.winners) at(winner).stack += pot.gain;
    return result;
}

}  // namespace backend
