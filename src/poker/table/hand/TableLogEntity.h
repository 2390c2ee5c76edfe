// The history of a table: who won what with which cards, for as long as the user stays.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/server/actions/TableRecords.h"

namespace poker {

class PlayerEntity;

struct PlayerWon {
    std::string player;  // his name, or his id
    double chips = 0;
    Cards cards;
    Text combination;  // none when he did not show his cards
};

class TableLogEntity : public EventDispatcher {
public:
    static constexpr std::string_view CHANGE = "change";

    Ref<const PlayerWon> playerWon(const PlayerEntity& player, double chips);
    const Records<PlayerWon>& entries() const { return entries_; }
    Ref<const PlayerWon> lastEntry() const { return entries_.empty() ? nullptr : entries_.back(); }
    void clear();

private:
    Records<PlayerWon> entries_;
};

}  // namespace poker
