// A tournament at one table, for a price or a ticket: sit-and-go, and the rounds on the way to a bracelet.
#pragma once

#include "backend/accounts/Book.h"
#include "backend/dealer/Tournament.h"
#include "backend/tables/Croupier.h"

namespace backend {

class Knockout : public Croupier, private Tournament::Listener {
public:
    Knockout(Casino& casino, const Kind& kind, std::string id);

    void open() override { nextPlayer_ = table_.now(); }
    bool hasRoom() const override { return !tournament_.hasBegun() && Croupier::hasRoom(); }
    bool isPlaying(const std::string& player) const override { return tournament_.isIn(player); }
    Chips tip() const override;

protected:
    void seat(const std::string& person, const Command& command) override;
    void jumpIn(const std::string& person, const Command& command) override;
    void standUp(const std::string& person) override { tournament_.leave(person); }
    double nextArrival() const override;
    void arrive() override;
    void onStoodUp(const Seat& seat) override;

private:
    void onOut(const std::string& player, int place) override;
    bool mayEnter(const std::string& person) const;
    void enter(const std::string& player, int seat);
    void takePrice(const std::string& player);
    void setTicket(const std::string& person, const std::string& round, bool has);
    Value prizeOf(int place) const;
    void console(const std::string& player, int place);  // without a prize
    void endSitAndGo(const std::string& player, int place);
    void endRound(const std::string& player, int place);

    Tournament tournament_;
    Chips price_, bank_;
    std::map<std::string, double> bonusDays_;  // of the persons, when they entered
    double nextPlayer_ = Seat::NEVER;
};

}  // namespace backend
