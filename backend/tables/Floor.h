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
    Croupier* find(const std::string& id) const;
    const Kind* kind(const std::string& id) const;
    const Kind* nextBlinds(const Kind& kind) const;  // the same tables for more money; none: the highest
    std::vector<Croupier*> tablesOf(const std::string& player) const;  // where he plays
    std::string freeComputer();
    std::string hire();  // another computer player
    std::string nextHand() { return "h" + std::to_string(++hands_); }

private:
    using Tables = std::vector<Ref<Croupier>>;
    Croupier& open(const Kind& kind);
    void lead(const std::string& person, const Kind& kind, const Command& command);
    void watch(const std::string& person, const Kind& kind);
    void showWay(const std::string& person, const Kind& kind);
    Tables tablesOf(const Kind& kind) const;  // the one with most persons first
    void handOff(const std::string& person, const Croupier& table);

    Casino& casino_;
    const std::map<std::string, Kind> kinds_;
    std::map<std::string, Ref<Croupier>> tables_;
    std::vector<std::string> computers_;
    int opened_ = 0, hands_ = 0;
};

}  // namespace backend
