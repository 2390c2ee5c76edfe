/*
 * Runs a table as a small state machine driven by advance, which ends expired seat states and then
 * carries out the one pending step. A hand goes from startHand through proceed, which gives a
 * turn, deals a street or ends the hand, to startBreak, which starts the next one. Commands change
 * a seat or the hand at once and then call proceed, resume or startSoon to move on. The hand keeps
 * its own stacks, and takeStacks copies them to the seats before listeners hear of a move.
 */
#include "backend/dealer/Table.h"

namespace backend {

namespace {

// The client draws every step; these are the seconds that it needs.
constexpr double FIRST_HAND = 2, FLOP = 2.6, LATER_STREET = 1.8;
constexpr double ON_THE_WAY = 1;  // a player's answer may arrive that late

// Three players and two blinds take 0.8 + 0.25 + 0.75 = 1.8 seconds.
double timeToDeal(std::size_t blinds, std::size_t players) {
    return 0.4 * static_cast<double>(blinds) + 0.05 * static_cast<double>(2 * players - 1) + 0.75;
}

double timeToEnd(const Hand::Result& result, std::size_t cardsBefore) {
    // Grows with the cards still to come: 2 after the flop, 1 after the fourth card, 0 with a full
    // board.
    const double runOut = cardsBefore == 0 ? 3.8 : 5.0 - static_cast<double>(cardsBefore);
    return 3.2 + 2 * static_cast<double>(result.pots.size()) + (result.shown ? 1.5 + runOut : 0);
}

}  // namespace

Table::Table(const TableRules& rules, Chance& chance) : rules_(rules), chance_(chance) {
    // Seat n stays at index n - 1, which at() relies on. The list does not grow later, so pointers
    // to seats stay valid.
    for (int number = 1; number <= rules.seats; ++number) seats_.push_back({number});
}

// Who sits where

Seat* Table::find(std::string_view player) {
    const auto found = std::ranges::find(seats_, player, &Seat::player);
    // Free seats have an empty name, so an empty one must not find them.
    return player.empty() || found == seats_.end() ? nullptr : &*found;
}

const Seat* Table::seatOf(std::string_view player) const { return const_cast<Table*>(this)->find(player); }

std::vector<int> Table::freeSeats() const {
    std::vector<int> result;
    for (const Seat& seat : seats_)
        if (seat.state == Seat::State::FREE) result.push_back(seat.number);
    return result;
}

void Table::set(Seat& seat, Seat::State state, double seconds) {
    seat.state = state;
    // Without a given time this is NEVER, so a new state also cancels the deadline of the old one.
    seat.until = now_ + seconds;
}

bool Table::reserve(std::string_view player, int number) {
    // The range is tested first, because at() does not check it. A player who has a seat cannot
    // reserve another.
    if (number < 1 || number > rules_.seats || at(number).state != Seat::State::FREE || find(player)) return false;
    Seat& seat = at(number);
    seat.player = player;
    set(seat, Seat::State::RESERVED, rules_.reserveTime);
    tell(&TableListener::onReserved, seat);
    return true;
}

void Table::sitIn(std::string_view player, Chips chips) {
    Seat* seat = find(player);
    if (!seat || seat->state != Seat::State::RESERVED) return;
    seat->stack = chips;
    // Has no effect before the first hand, where startHand ignores debts.
    seat->owesBlind = true;
    set(*seat, Seat::State::READY);
    tell(&TableListener::onSatIn, *seat);
    startSoon();
}

bool Table::mayAddChips(std::string_view player) const {
    const Seat* seat = seatOf(player);
    return seat && seat->state != Seat::State::RESERVED && !isPlaying(*seat);
}

void Table::addChips(std::string_view player, Chips chips) {
    if (!mayAddChips(player)) return;
    Seat& seat = *find(player);
    seat.stack += chips;
    // Also lifts the deadline by which a broke player would lose his seat. Who is away stays away.
    if (seat.state == Seat::State::BROKE) set(seat, Seat::State::READY);
    tell(&TableListener::onStack, seat);
    startSoon();
}

void Table::sendAway(Seat& seat) {
    set(seat, Seat::State::AWAY, rules_.sitOutTime);
    tell(&TableListener::onSatOut, seat);
}

void Table::sitOut(std::string_view player) {
    Seat* seat = find(player);
    // goesLater comes last, because it notes the plan as well as answering.
    if (!seat || seat->state != Seat::State::READY || goesLater(*seat, Seat::Plan::SIT_OUT)) return;
    foldOutOfTurn(*seat);
    sendAway(*seat);
    resume();
}

// In a tournament who leaves has given up.
bool Table::goesLater(Seat& seat, Seat::Plan plan) {
    // Who still has chips behind folds at once; only an all-in player waits for the end. isPlaying
    // must come before inHand, which may give null.
    if (rules_.isTournament || !isPlaying(seat) || inHand(seat)->stack) return false;
    seat.plan = plan;
    return true;
}

void Table::back(std::string_view player) {
    Seat* seat = find(player);
    if (!seat || seat->state != Seat::State::AWAY) return;
    set(*seat, Seat::State::READY);
    tell(&TableListener::onBack, *seat);
    startSoon();
}

void Table::leave(std::string_view player) {
    Seat* seat = find(player);
    if (!seat || goesLater(*seat, Seat::Plan::LEAVE)) return;
    foldOutOfTurn(*seat);
    // The listeners get the old seat with its chips, while the table already has a free one. This
    // also wipes the name, so a caller must not pass a view into the seat itself.
    const Seat before = std::exchange(*seat, Seat{seat->number});
    tell(before.state == Seat::State::RESERVED ? &TableListener::onFreed : &TableListener::onStoodUp, before);
    resume();
}

void Table::setBlinds(Chips smallBlind, Chips bigBlind) {
    // A running hand was built with the old blinds; these count from the next one.
    rules_.smallBlind = smallBlind;
    rules_.bigBlind = bigBlind;
    tell(&TableListener::onBlindsChanged);
}

// Time

void Table::wait(Step step, double seconds) {
    // Only one step can be pending, so a new one replaces the last.
    step_ = step;
    due_ = now_ + seconds;
}

double Table::nextMoment() const {
    double next = due_;
    for (const Seat& seat : seats_) next = std::min(next, seat.until);
    return next;
}

void Table::advance(double now) {
    now_ = now;
    // Seats come before the step, since a player who leaves can move the hand on and so change
    // due_.
    for (Seat& seat : seats_) {
        if (seat.until > now) continue;
        if (rules_.isTournament && seat.state == Seat::State::AWAY) sendAway(seat);  // he may still come back
        else leave(std::string(seat.player));
    }
    if (due_ > now) return;
    // Cleared before the step runs, because most steps set the next one through wait.
    due_ = Seat::NEVER;
    switch (std::exchange(step_, Step::NONE)) {
        case Step::NONE: break;
        case Step::START: startHand(); break;
        case Step::TURN: proceed(); break;
        case Step::TIME_OVER: runOutOfTime(); break;
        case Step::BREAK: startBreak(); break;
    }
}

// The hand

Table::Phase Table::phase() const { return !hand_ ? Phase::WAIT : isEnded_ ? Phase::SHOWDOWN : Phase::PLAY; }

const Hand::Player* Table::inHand(const Seat& seat) const {
    // The flag matters when somebody leaves during a hand and a newcomer takes his seat: the
    // number is in the hand, the newcomer is not.
    return hand_ && seat.inHand ? hand_->player(seat.number) : nullptr;
}

bool Table::isPlaying(const Seat& seat) const {
    const Hand::Player* player = inHand(seat);
    return player && !player->folded && !isEnded_;
}

bool Table::isTurnOf(std::string_view player) const {
    const Seat* seat = seatOf(player);
    return seat && turn_ && turn_->seat == seat->number;
}

Table::Position Table::position(const Seat& seat) const {
    const Hand::Player* player = inHand(seat);
    if (!player) return Position::NONE;
    const std::vector<Hand::Player>& players = hand_->players();
    // Of two players the small blind also has the button, but is reported as the small blind.
    if (player == &players[0]) return Position::SMALL_BLIND;
    if (player == &players[1]) return Position::BIG_BLIND;
    return player == &players.back() ? Position::BUTTON : Position::NONE;
}

std::vector<Seat*> Table::playersFromBigBlind() {
    std::vector<Seat*> players;
    if (rules_.hasOneHand && hands_) return players;
    for (int i = 0; i < rules_.seats; ++i) {
        // bigBlindSeat_ counts from 1 and the index from 0, so the search begins one seat further
        // on and ends with the last big blind himself. With nine seats and the blind on 9, it
        // begins at seat 1.
        Seat& seat = seats_[static_cast<std::size_t>((bigBlindSeat_ + i) % rules_.seats)];
        const bool isThere =
            seat.state == Seat::State::READY || (rules_.isTournament && seat.state == Seat::State::AWAY);
        if (isThere && seat.stack > 0) players.push_back(&seat);
    }
    const std::size_t needed = hands_ ? 2 : rules_.playersToStart;
    return players.size() < needed ? std::vector<Seat*>() : players;
}

void Table::startSoon() {
    // A pending step is left alone, so further arrivals do not put off the start.
    if (!hand_ && step_ == Step::NONE && !playersFromBigBlind().empty()) wait(Step::START, FIRST_HAND);
}

void Table::moveBigBlind(int seat) {
    while (bigBlindSeat_ != seat) {
        bigBlindSeat_ = bigBlindSeat_ % rules_.seats + 1;
        // Seats that the blind passes by without a player in the hand owe one. From seat 3 to 6,
        // these are 4 and 5.
        if (!at(bigBlindSeat_).inHand) at(bigBlindSeat_).owesBlind = true;
    }
}

void Table::startHand() {
    std::vector<Seat*> players = playersFromBigBlind();
    if (players.empty()) return;
    // Must be set before moveBigBlind, which takes seats without it as missed.
    for (Seat* seat : players) seat->inHand = true;
    moveBigBlind(players[0]->number);

    const Seat* nextBigBlind = players[1];  // nobody pays twice in a row
    // The last one becomes the small blind: seats 4, 6, 9 turn into 9, 4, 6, with the big blind on
    // 4 and the button on 6.
    std::ranges::rotate(players, players.end() - 1);
    std::vector<Hand::Entrant> entrants;
    for (Seat* seat : players) {
        const bool owes = seat->owesBlind && hands_ > 0;
        // Who is big blind in the next hand keeps his debt until then; for the others it ends
        // here.
        seat->owesBlind = owes && seat == nextBigBlind;
        entrants.push_back({seat->number, seat->stack, owes && seat != nextBigBlind && players.size() > 2});
    }
    // After the loop, which must still see zero in the first hand.
    ++hands_;
    // Cards set beforehand serve for one hand only.
    hand_.emplace(Deck(chance_, std::exchange(nextCards_, {})), entrants, rules_.smallBlind, rules_.bigBlind);
    wait(Step::TURN, timeToDeal(hand_->blinds().size(), players.size()));
    tell(&TableListener::onStart);
    // The blinds are already paid inside the hand. The seats follow only now, so that onStart
    // still shows the stacks before them.
    takeStacks();
    tell(&TableListener::onBlinds);
}

// A seat given up during the hand has lost its inHand flag, so a newcomer there keeps his own
// chips.
void Table::takeStacks() {
    for (const Hand::Player& player : hand_->players())  // who has folded may have bought more
        if (at(player.seat).inHand && !player.folded) at(player.seat).stack = player.stack;
}

void Table::show(const Move& move) {
    takeStacks();
    tell(&TableListener::onMove, move);
}

bool Table::act(Act act, Chips amount) {
    // Without a turn, as while cards are being drawn, any move is refused.
    const std::optional<Move> move = turn_ ? hand_->act(act, amount) : std::nullopt;
    if (!move) return false;
    // Otherwise giveTurn could take the next turn of the same seat for this one and keep its old
    // deadline.
    turn_.reset();
    show(*move);
    proceed();
    return true;
}

void Table::fold(std::string_view player) {
    const Seat* seat = seatOf(player);
    if (!seat) return;
    foldOutOfTurn(*seat);
    resume();
}

// Does not move the hand on: the caller first finishes with the seat and then calls resume.
void Table::foldOutOfTurn(const Seat& seat) {
    if (!isPlaying(seat)) return;
    hand_->fold(seat.number);
    show({seat.number, Act::FOLD});
}

void Table::resume() {
    if (phase() != Phase::PLAY) return;
    const bool isDrawing = step_ == Step::TURN;  // the turn comes when the client has drawn the cards
    // While cards are drawn, the pending step will call proceed itself. Only a hand that is over
    // need not wait for it.
    if (!isDrawing || hand_->isOver()) proceed();
}

void Table::proceed() {
    if (hand_->isOver()) return endHand();
    const std::optional<int> seat = hand_->turn();
    if (!seat) return dealStreet();
    if (at(*seat).state != Seat::State::AWAY) return giveTurn(*seat);
    moveForAbsent();
    // Goes on until someone present has the turn, the street is over or the hand is.
    proceed();
}

void Table::giveTurn(int seat) {
    const bool isRunning = turn_ && turn_->seat == seat;  // somebody else has folded meanwhile
    std::vector<Choice> choices = hand_->choices();
    // Another player's fold can change the choices. If it does, the turn is told again but keeps
    // its deadline; if not, nobody hears of it.
    if (isRunning && turn_->choices == choices) return;
    if (!isRunning) wait(Step::TIME_OVER, rules_.actionTime + ON_THE_WAY);
    // The player is told a second less than the table waits: with 15 seconds from time 100, until
    // is 115 and due_ is 116.
    turn_ = Turn{seat, std::move(choices), due_ - ON_THE_WAY};
    tell(&TableListener::onTurn, *turn_);
}

void Table::moveForAbsent() {
    turn_.reset();
    const std::optional<Move> check = hand_->act(Act::CHECK);
    // A check is refused when there is a bet to answer, and then he folds.
    show(check ? *check : *hand_->act(Act::FOLD));
}

void Table::runOutOfTime() {
    // Taken first, because moveForAbsent clears the turn.
    Seat& seat = at(turn_->seat);
    moveForAbsent();
    // Before proceed, so that his later turns in this hand pass without waiting.
    sendAway(seat);
    proceed();
}

void Table::dealStreet() {
    turn_.reset();
    const std::span<const Card> cards = hand_->dealStreet();
    // The pause ends in proceed, which gives the first turn of the new street.
    wait(Step::TURN, cards.size() == 3 ? FLOP : LATER_STREET);
    tell(&TableListener::onStreet, cards);
}

void Table::endHand() {
    turn_.reset();
    // Read before finish, which deals the missing cards; the time to draw them depends on it.
    const std::size_t cardsBefore = hand_->board().size();
    const Hand::Result result = hand_->finish();
    takeStacks();
    // From here on nobody counts as playing, so who leaves now goes at once, even if he was all
    // in.
    isEnded_ = true;
    wait(Step::BREAK, timeToEnd(result, cardsBefore));
    tell(&TableListener::onEnd, result);
}

void Table::startBreak() {
    hand_.reset();
    isEnded_ = false;
    // Done for all seats before the plans, so that leave and sendAway find no hand to fold in or
    // wait for.
    for (Seat& seat : seats_) seat.inHand = false;
    for (Seat& seat : seats_) {
        const Seat::Plan plan = std::exchange(seat.plan, Seat::Plan::STAY);
        if (plan == Seat::Plan::LEAVE) leave(std::string(seat.player));
        // Without chips he is not sent away but becomes broke below.
        if (plan == Seat::Plan::SIT_OUT && seat.stack) sendAway(seat);
    }
    // Before the search for broke players, so that a listener can still add chips in time.
    tell(&TableListener::onBreak);
    for (Seat& seat : seats_) {
        if ((seat.state != Seat::State::READY && seat.state != Seat::State::AWAY) || seat.stack) continue;
        set(seat, Seat::State::BROKE, rules_.poorTime);
        tell(&TableListener::onBroke, seat);
    }
    // With too few players nothing starts, and the table rests until startSoon finds enough.
    startHand();
}

}  // namespace backend
