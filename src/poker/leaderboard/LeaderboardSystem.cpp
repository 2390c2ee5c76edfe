/*
 * Each update sends either the seconds left or, once they fall below zero, a single notice of
 * expiry for that leaderboard object.
 */
#include "poker/leaderboard/LeaderboardSystem.h"

namespace poker {

void LeaderboardSystem::update() {
    const auto& leaderboard = dataModel_->leaderboardVO();
    if (!leaderboard || leaderboard == expired_) return;
    const double left = leaderboard->biggestWin->todayLeadersVO->expires - serverTime_->getServerTime();
    if (left >= 0) return emit(LeaderboardSystemEventType::TIMER, left);
    // Remembered before the event goes out, so a listener that leads back here does not set it off
    // again.
    expired_ = leaderboard;
    emit(LeaderboardSystemEventType::EXPIRED);
}

}  // namespace poker
