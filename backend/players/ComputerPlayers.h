// Plays for the computer players at one table: thinks, and answers when they have thought long enough.
#pragma once

#include "backend/players/Mind.h"

namespace backend {

class ComputerPlayers : public TableListener {
public:
    ComputerPlayers(Table& table, Chance& chance, double speed = 1) : table_(table), chance_(chance), speed_(speed) {}

    void add(std::string_view player, const Temper& temper) { tempers_.insert_or_assign(std::string(player), temper); }
    void remove(const std::string& player) {
        tempers_.erase(player);
        allIns_.erase(player);
    }
    bool has(const std::string& player) const { return tempers_.contains(player); }

    double nextMoment() const { return due_; }
    void advance(double now);  // with the table

    void onStart() override;
    void onTurn(const Turn& turn) override;
    void onMove(const Move& move) override;

private:
    void answer();

    Table& table_;
    Chance& chance_;
    double speed_;
    std::map<std::string, Temper, std::less<>> tempers_;
    std::map<std::string, double> allIns_;  // before the flop: how often lately, the last hands counting most
    double rivalsAllIns_ = 0;               // of who has gone all-in in this hand
    Answer answer_ = {Act::FOLD};
    double due_ = Seat::NEVER;
};

}  // namespace backend
