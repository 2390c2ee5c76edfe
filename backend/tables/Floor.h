// All tables that are open, and the managers who lead the players to them.
#pragma once

#include "backend/tables/Croupier.h"

namespace backend {

class Floor {
public:
    explicit Floor(Casino& casino);

    void command(const std::string& person, const std::string& to, const Command& command);
    void lose(const std::string& person);  // his link is gone

    Ref<Croupier> findPlace(const std::string& person, const Kind& kind);  // with a free seat; there is always one
    void close(const Croupier& table);
    void paidOut(const std::string& person);
    Croupier* find(const std::string& id) const;
    const Kind* kind(const std::string& id) const;
    const Kind* nextBlinds(const Kind& kind) const;  // the same tables for more money; none: the highest
    // Where he plays, the latest first. Whoever is all in may have left already: such a table comes last.
    std::vector<Croupier*> tablesOf(const std::string& player) const;
    Croupier* tournamentOf(const std::string& player) const;      // one at a time
    const std::vector<Chips>& stakes() const { return stakes_; }  // big blinds of the cash tables

    // A person has a table on his screen, or no longer.
    void come(const std::string& person, const std::string& table) { screens_[person].insert(table); }
    void go(const std::string& person, const std::string& table);

    // Where somebody sits. A cash table that no person sees is only known by its kind and its players.
    struct Spot {
        std::string table = {};
        const Kind* kind = nullptr;  // none: at no table
        int seated = 0;
    };
    Spot spotOf(const std::string& player) const;
    std::string quietTable(Chips bigBlind);  // with a place for a computer player
    void clearEmpty();
    void join(const std::string& computer, const std::string& host);  // when that is possible

    std::string nextHand() { return "h" + std::to_string(++hands_); }

    // A table that takes part in the present act. When that is through it is kept; when it failed, the table is gone
    // and its guests are sent away. What they had at the end of the last hand that was written is theirs.
    void touch(Croupier& table);
    void keep();
    bool breakOff();  // false: no table took part
    void payOut();

private:
    using Tables = std::vector<Ref<Croupier>>;
    struct Quiet {
        const Kind* kind;
        double since;  // somebody has sat there, in seconds of the loop
    };
    std::string nextTable() { return "c" + std::to_string(++opened_); }
    Croupier& open(const Kind& kind, const std::string& id);
    std::string quietTable(const Kind& kind, std::size_t most) const;  // the fullest with no more players; or none
    void lead(const std::string& person, const Kind& kind, const Command& command);
    void makeWay(const std::string& person, const Croupier& next, bool isForSeat);
    void watch(const std::string& person, const Kind& kind);
    void showWay(const std::string& person, const Kind& kind);
    Tables tablesOf(const Kind& kind) const;               // the one with most persons first
    Tables tablesBefore(const std::string& player) const;  // those that he sees, the latest first
    void handOff(const std::string& person, const Croupier& table);

    Casino& casino_;
    const std::map<std::string, Kind> kinds_;
    std::map<std::string, Ref<Croupier>> tables_;
    std::map<std::string, Quiet> quiet_;
    std::map<std::string, std::set<std::string>> screens_;  // the tables that each person sees
    std::vector<Chips> stakes_;
    std::map<Ref<Croupier>, std::map<std::string, double>> touched_;  // with their guests before
    std::vector<std::string> unpaid_;                                 // tables that were broken off
    int opened_ = 0, hands_ = 0;
};

}  // namespace backend
