/*
 * Keeps wins in the order they are reported and emits CHANGE after each addition or clearing, so a
 * listener already finds the new state in entries().
 */
#include "poker/table/hand/TableLogEntity.h"

#include "poker/table/hand/PlayerEntity.h"
#include "poker/table/hand/PokerCombinationCalculator.h"

namespace poker {

Ref<const PlayerWon> TableLogEntity::playerWon(const PlayerEntity& player, double chips) {
    const Text combination = player.combination ? Text(player.combination->name()) : std::nullopt;
    // A player without a name is entered under his id.
    const auto entry =
        std::make_shared<PlayerWon>(PlayerWon{player.name().value_or(player.id), chips, player.madeHand, combination});
    entries_.push_back(entry);
    emit(CHANGE);
    return entry;
}

void TableLogEntity::clear() {
    entries_.clear();
    emit(CHANGE);
}

}  // namespace poker
