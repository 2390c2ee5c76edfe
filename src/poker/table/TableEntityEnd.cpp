// The end of a hand and of a tournament. The server says who has won; nothing is judged here.
#include "poker/model/TempModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/hand/TableLogEntity.h"

namespace poker {

// The steps build on one another: showDown() gives the players the hand values that
// createWinPotEntities() reads, and that adds up the gains which reportHand() passes on at the
// close. gameState_ is set last, so END is emitted while the table still holds the phase before.
void TableEntity::end(const ZrEndActionVO& action) {
    // A board sent with the end replaces the cards gathered street by street; an empty one leaves
    // them as they are.
    if (!action.board.empty()) cards = action.board;
    for (const auto& state : action.playersStates)
        if (const auto player = state ? find(state->player) : nullptr) showDown(*player, *state);
    pots->setWinPots(createWinPotEntities(action.pots));
    possibleActions->reset();
    notifyPossibleActionsObservers();

    HandEnded ended;
    const std::vector<WinPotEntity> winPots = pots->winPots();
    for (const WinPotEntity& pot : winPots) {
        auto& entries = ended.winnerEntries.emplace_back();
        for (const auto& winner : pot.winners) entries.push_back(history_->playerWon(*winner, pot.gain));
    }
    emit(TableToViewEvent::END, ended);
    logger_->game_finish_event();
    reportHand();
    gameState_ = GameState::END_GAME;
}

// The stack is taken over from the server's record, not worked out from bets and gains.
void TableEntity::showDown(PlayerEntity& player, const ZrPlayerEndStateVO& state) {
    player.hasCards = state.hasCards;
    player.setHole(state.hole);
    player.madeHand = state.madeHand;
    player.handId = state.handId;
    player.handStrength = state.handStrength;
    player.stack = state.stack;
    player.moneyReturn = state.moneyReturn;
    player.bet = player.currentBet = player.snapshotBet = 0;
    player.setServerState(state.state);
    // Whoever is still in PLAY gets the table's own showdown state; other server states pass
    // through unchanged.
    player.setState(state.state == ZrUserServerStates::PLAY ? PlayerEntity::PLAY_SHOWDOWN_STATE : state.state);
}

std::vector<WinPotEntity> TableEntity::createWinPotEntities(const Records<ZrWinPotVO>& records) const {
    std::vector<WinPotEntity> entities;
    for (const auto& pot : records) {
        if (!pot) continue;
        const auto winners = findAll(pot->winners);
        for (const auto& winner : winners) {
            // Adds instead of assigning, because one player can win several pots: 300 from the
            // main pot and 120 from a side pot raise his gain by 420.
            winner->gain += pot->gain;
            winner->status = "WINNER";
            winner->combination = pokerCombinationCalculator_->run(winner->handId, winner->madeHand);
        }
        entities.push_back({{pot->id, pot->potGross, findAll(pot->participants)}, winners, pot->gain});
    }
    return entities;
}

void TableEntity::reportHand() const {
    const auto you = isInGameState() ? getPlayerById(PlayerEntity::YOU) : nullptr;
    // When the user is not seated in the game, an empty PlayedHand overwrites the previous one, so
    // no old result lingers.
    tempModel_->lastHand = you ? PlayedHand{you->stack, you->gain, static_cast<double>(players.size())} : PlayedHand{};
}

void TableEntity::tournamentEnd(const ZrTournamentEndVO& action) {
    tournamentRank_ = action.rank;
    tournamentPrize_ = action.prize;
    logger_->tournament_finish_event();
    // With nine seats rank 3 is paid and rank 4 is not; with five seats the limit is rank 2.
    const int paidPlaces = numSits_ == 9 ? 3 : numSits_ == 5 ? 2 : 0;
    const bool isPaid = isSngTournamentPoker_ && tournamentRank_ <= paidPlaces;
    if (isPaid || isBraceletTournamentPoker_) tempModel_->preventPopupsOnExitToLobby = true;
    else tempModel_->waitAwardForSngTournament = false;
    if (isPaid) emit(TableToViewEvent::SNG_TOURNAMENT_AWARD);
}

void TableEntity::braceletTournamentEnd(const ZrBraceletTournamentEndVO& action) {
    emit(TableToViewEvent::BRACELET_TOURNAMENT_END, shared(action));
}

}  // namespace poker
