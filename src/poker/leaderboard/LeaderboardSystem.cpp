#include "poker/leaderboard/LeaderboardSystem.h"

namespace poker {

void LeaderboardSystem::update() {
    const auto& leaderboard = dataModel_->leaderboardVO();
    if (!leaderboard || leaderboard == expired_) return;
    const double left = leaderboard->biggestWin->todayLeadersVO->expires - serverTime_->getServerTime();
    if (left >= 0) return dispatchEventWith(LeaderboardSystemEventType::TIMER, false, left);
    expired_ = leaderboard;
    dispatchEventWith(LeaderboardSystemEventType::EXPIRED);
}

}  // namespace poker
