// A table for one hand. Who has folded, or has seen its end, finds himself at the next one, with his stack.
#pragma once

#include "backend/tables/CashTable.h"

namespace backend {

class DashTable : public CashTable {
public:
    using CashTable::CashTable;

    void open() override;
    bool hasRoom() const override;

protected:
    void fold(const std::string& person, const Command& command) override;
    void settle() override;
    void refuseSeat(const std::string& person) override;
    void cashOut(const Seat& seat) override;
    void onBroke(const Seat& seat) override;
    void onBreak() override { Croupier::onBreak(); }
    double nextArrival() const override { return Seat::NEVER; }

private:
    void moveOn(const std::string& person);
    void takeOver(const std::string& person);

    std::string next_;  // table of whom is moving on
};

}  // namespace backend
