/*
 * Keeps running sums of a street's bets by player. addBet adds to them, and setPots or setWinPots
 * closes the street: the bets go back to zero and the total starts again from the pots' values.
 */
#include "poker/table/hand/PotEntities.h"

#include <fmt/format.h>

namespace poker {

void PotEntities::addBet(const std::string& playerId, double amount) {
    bets_[playerId] += amount;
    // With 50 from the user and 150 from the bettor this is 100; after the user's own bet it is 0.
    diff_ = getPlayerBets(playerId) - getPlayerBets(youId_);
    totalPot_ += amount;
}

double PotEntities::getPlayerBets(std::string_view playerId) const {
    const auto bets = bets_.find(playerId);
    return bets == bets_.end() ? 0 : bets->second;
}

void PotEntities::setPots(std::vector<PotEntity> pots) {
    pots_ = std::move(pots);
    startStreet(pots_);
}

void PotEntities::setWinPots(std::vector<WinPotEntity> winPots) {
    winPots_ = std::move(winPots);
    startStreet(winPots_);
}

void PotEntities::clear() {
    pots_.clear();
    winPots_.clear();
    bets_ = {{youId_, 0}};
    diff_ = totalPot_ = 0;
}

template <class Pot> void PotEntities::startStreet(const std::vector<Pot>& pots) {
    for (auto& [id, bets] : bets_) bets = 0;
    diff_ = totalPot_ = 0;
    for (const Pot& pot : pots) totalPot_ += pot.value;
}

std::string BetFactEntity::toString() const {
    return fmt::format(R"({{"isBet":{},"isReRaise":{},"isYou":{},"isMyBet":{}}})", isBet, isReRaise, isYou, isMyBet);
}

}  // namespace poker
