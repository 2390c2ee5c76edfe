// Hears what happens at a table, at the moment it happens. Only between two hands, and when somebody is broke, may it
// act on the table at once.
#pragma once

#include "backend/dealer/Hand.h"

namespace backend {

struct Seat {
    enum class State { FREE, RESERVED, READY, AWAY, BROKE };
    enum class Plan { STAY, SIT_OUT, LEAVE };
    static constexpr double NEVER = std::numeric_limits<double>::infinity();

    int number = 0;  // from 1
    std::string player = {};
    State state = State::FREE;
    Chips stack = 0;
    bool inHand = false;
    bool owesBlind = false;
    double until = NEVER;    // when the state runs out
    Plan plan = Plan::STAY;  // after the hand in which he is all in
};

struct Turn {
    int seat;
    std::vector<Choice> choices;
    double until;
};

struct TableListener {
    virtual ~TableListener() = default;

    virtual void onReserved(const Seat&) {}
    virtual void onFreed(const Seat&) {}    // reserved and not paid for; the seat as it was
    virtual void onStoodUp(const Seat&) {}  // likewise
    virtual void onSatIn(const Seat&) {}
    virtual void onSatOut(const Seat&) {}
    virtual void onBack(const Seat&) {}
    virtual void onStack(const Seat&) {}  // chips were added
    virtual void onBroke(const Seat&) {}
    virtual void onBlindsChanged() {}

    virtual void onStart() {}   // the stacks are still whole
    virtual void onBlinds() {}  // posted, and two cards for each
    virtual void onTurn(const Turn&) {}
    virtual void onMove(const Move&) {}
    virtual void onStreet(std::span<const Card>) {}
    virtual void onEnd(const Hand::Result&) {}
    virtual void onBreak() {}  // between two hands
};

}  // namespace backend
