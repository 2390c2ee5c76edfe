// What the computer players say at a table: about the hand that has just ended, and when somebody talks to them. All of
// it are phrases and smiles that the game offers to everybody.
#pragma once

#include "backend/players/ComputerPlayers.h"

namespace backend {

class Talk : public TableListener {
public:
    struct Line {
        std::string player, text;
        double due;  // nobody types faster
    };

    Talk(const Table& table, const ComputerPlayers& players, Chance& chance)
        : table_(table), players_(players), chance_(chance) {}

    double nextMoment() const { return next_ ? next_->due : Seat::NEVER; }
    std::optional<Line> take();  // what is due

    void hear();                            // a person; every second time somebody answers
    void thank(const std::string& player);  // he has got something

    void onStart() override { lastBet_ = {}; }
    void onMove(const Move& move) override;
    void onEnd(const Hand::Result& result) override;

private:
    using Words = std::span<const std::string_view>;
    using Test = std::function<bool(const Seat&)>;
    bool say(Words words, const Test& isSpeaker);
    bool remark(const Hand::Result& result);

    const Table& table_;
    const ComputerPlayers& players_;
    Chance& chance_;
    std::optional<Line> next_;
    Move lastBet_ = {};
    int hands_ = 0, heard_ = 0;
    std::array<int, 2> remarks_{-5, -5};  // in which hands the last two were made
};

}  // namespace backend
