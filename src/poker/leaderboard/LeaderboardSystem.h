// Counts down to the end of the leaderboard's day.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/DataModel.h"

namespace poker {

namespace LeaderboardSystemEventType {
inline constexpr std::string_view TIMER = "LeaderboardSystemEventType.UPDATED";    // the seconds that are left
inline constexpr std::string_view EXPIRED = "LeaderboardSystemEventType.EXPIRED";  // once for each leaderboard
}  // namespace LeaderboardSystemEventType

class LeaderboardSystem : public EventDispatcher {
public:
    void update();  // each second of the server's clock

private:
    Ref<const LeaderboardVO> expired_;
    Inject<IDataModelReader> dataModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
