// A table where the chips are real: they come from the players' accounts and go back there.
#pragma once

#include "backend/accounts/Book.h"
#include "backend/tables/Croupier.h"
#include "backend/tables/Talk.h"

namespace backend {

class CashTable : public Croupier {
public:
    CashTable(Casino& casino, const Kind& kind, std::string id);

    void init() override;
    void open() override;
    void invite(const std::string& player) override;
    void makeRoom() override { isCrowded_ = true; }
    void thank(const std::string& player) override;
    void paidOut(const std::string& person) override;

protected:
    void seat(const std::string& person, const Command& command) override;
    void reserve(const std::string& person, const Command& command) override;
    void buyIn(const std::string& person, const Command& command) override;
    void buyAgain(const std::string& person, const Command& command) override;
    void jumpIn(const std::string& person, const Command& command) override;
    void remind(const std::string& person) override;
    void hear() override { talk_.hear(); }
    double nextArrival() const override;
    void arrive() override;

    void onStart() override;
    void onStoodUp(const Seat& seat) override;
    void onBroke(const Seat& seat) override;
    void onEnd(const Hand::Result& result) override;
    void onBreak() override;

    int wantedPlayers() const;
    void seatComputer();
    void seatComputer(const std::string& player);
    void letGo();                                        // one computer player whose time it is
    virtual void refuseSeat(const std::string& person);  // he cannot pay for it yet
    virtual void cashOut(const Seat& seat);
    void collect(const Seat& seat, const Purse& pot);  // what he has lost so far
    Purse stackOf(const std::string& player) const { return {player, id}; }

private:
    struct Comer {  // has a seat here, and his chips at another table
        Command buyin;
        double until;
    };
    void askLateComers();

    struct Plan {  // of a person who has bought in
        Chips buyin;
        bool refills, rebuys;
    };
    bool buy(const std::string& person, Chips chips, std::string_view reason);
    std::size_t taken() const { return table_.seats().size() - table_.freeSeats().size(); }

    Talk talk_;
    std::map<std::string, Plan> plans_;
    std::map<std::string, Comer> comers_;
    std::size_t wanted_ = 0;  // players, while there are computers to sit with
    bool isCrowded_ = false;
    double nextArrival_ = Seat::NEVER;
};

}  // namespace backend
