// A table over many hands: who sits where, whose turn it is, when the next thing happens. Chips come and go only
// through its commands; whose account they belong to is not its business.
#pragma once

#include "backend/dealer/TableListener.h"

namespace backend {

struct TableRules {
    Chips smallBlind = 50, bigBlind = 100;
    int seats = 9;
    double actionTime = 15;     // seconds
    bool isTournament = false;  // who is absent is dealt in, and nobody is sent away
    int playersToStart = 2;     // before the first hand
    bool hasOneHand = false;
    double poorTime = 30, sitOutTime = 300, reserveTime = 60;
};

class Table {
public:
    enum class Phase { WAIT, PLAY, SHOWDOWN };
    enum class Position { NONE, BUTTON, SMALL_BLIND, BIG_BLIND };

    Table(const TableRules& rules, Chance& chance);
    void add(TableListener& listener) { listeners_.push_back(&listener); }

    // The present time, in seconds. Every command happens at the time told last.
    void advance(double now);
    double nextMoment() const;
    double now() const { return now_; }

    const TableRules& rules() const { return rules_; }
    const std::vector<Seat>& seats() const { return seats_; }
    const Seat* seatOf(std::string_view player) const;
    std::vector<int> freeSeats() const;
    std::size_t count(Seat::State state) const { return std::ranges::count(seats_, state, &Seat::state); }
    Phase phase() const;
    bool hasBegun() const { return hands_ > 0; }
    const Hand* hand() const { return hand_ ? &*hand_ : nullptr; }
    const Hand::Player* inHand(const Seat& seat) const;  // none: not dealt in
    Position position(const Seat& seat) const;
    const std::optional<Turn>& turn() const { return turn_; }
    bool isTurnOf(std::string_view player) const;

    bool reserve(std::string_view player, int number);  // false: taken
    void sitIn(std::string_view player, Chips chips);   // on his reserved seat
    bool mayAddChips(std::string_view player) const;    // not while he plays for those that he has
    void addChips(std::string_view player, Chips chips);
    void sitOut(std::string_view player);  // folds; who is all in plays on and goes after the hand
    void back(std::string_view player);
    void leave(std::string_view player);  // the same; also from a seat that is only reserved
    void fold(std::string_view player);   // also out of turn
    bool act(Act act, Chips amount = 0);  // for whose turn it is; false: against the rules

    void setBlinds(Chips smallBlind, Chips bigBlind);
    void setNextCards(std::vector<Card> cards) { nextCards_ = std::move(cards); }

private:
    enum class Step { NONE, START, TURN, TIME_OVER, BREAK };

    template <class... Params, class... Args> void tell(void (TableListener::*event)(Params...), const Args&... args) {
        for (TableListener* listener : listeners_) (listener->*event)(args...);
    }
    Seat* find(std::string_view player);
    Seat& at(int number) { return seats_[static_cast<std::size_t>(number - 1)]; }
    void wait(Step step, double seconds);
    void set(Seat& seat, Seat::State state, double seconds = Seat::NEVER);
    bool isPlaying(const Seat& seat) const;  // holds cards in a running hand

    std::vector<Seat*> playersFromBigBlind();
    void startSoon();
    void startHand();
    void moveBigBlind(int seat);
    void proceed();
    void giveTurn(int seat);
    void dealStreet();
    void endHand();
    void startBreak();
    void runOutOfTime();
    void sendAway(Seat& seat);
    void moveForAbsent();
    bool goesLater(Seat& seat, Seat::Plan plan);
    void foldOutOfTurn(const Seat& seat);
    void resume();  // after somebody has folded out of turn
    void show(const Move& move);
    void takeStacks();

    TableRules rules_;
    Chance& chance_;
    std::vector<TableListener*> listeners_;
    std::vector<Seat> seats_;
    std::optional<Hand> hand_;
    std::optional<Turn> turn_;
    std::vector<Card> nextCards_;
    bool isEnded_ = false;  // the hand is still shown
    int hands_ = 0, bigBlindSeat_ = 0;
    Step step_ = Step::NONE;
    double now_ = 0, due_ = Seat::NEVER;
};

}  // namespace backend
