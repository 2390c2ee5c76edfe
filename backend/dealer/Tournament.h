// A knock-out at one table: everybody starts with the same chips, the blinds rise, and who has none left is out.
#pragma once

#include "backend/dealer/Table.h"

namespace backend {

class Tournament : public TableListener {
public:
    struct Listener {
        virtual ~Listener() = default;
        virtual void onOut(const std::string& player, int place) = 0;
    };

    static constexpr Chips CHIPS = 1500;
    static TableRules rules(int seats, double actionTime);

    Tournament(Table& table, int paidPlaces, Listener& listener);

    bool enter(std::string_view player, int seat);
    void leave(const std::string& player);  // once it has begun, in his present place
    bool hasBegun() const { return hasBegun_; }
    bool isIn(const std::string& player) const { return stacks_.contains(player); }

    double nextMoment() const { return end_; }
    void advance();  // after the table

    void onStart() override;
    void onBreak() override;

private:
    void raiseBlinds();
    void out(const std::string& player);

    Table& table_;
    int paidPlaces_;
    Listener& listener_;
    std::map<std::string, Chips> stacks_;  // of those who are in, before the last hand
    bool hasBegun_ = false;
    std::size_t level_ = 0;
    double nextLevel_ = 0, end_ = Seat::NEVER;
};

}  // namespace backend
