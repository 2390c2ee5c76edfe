// Free chips that fill up step by step while the player lets them wait.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/records/Levels.h"

namespace poker {

// Reads the server's clock each time it is asked. Amounts in chips, times in seconds.
class HourlyBonus : public EventDispatcher {
public:
    static constexpr std::string_view CHANGE = "change";  // the server has set new rules
    static constexpr std::string_view CLAIM = "claim";

    void update(const HourlyBonusVO& bonusVO);
    void claim();  // starts again from nothing

    bool canGetBonus() const;
    bool isFullBonus() const;
    double currentBonusAmount() const;
    double timeForNextBonus() const;
    double bonusTimeRatio() const;  // 0 to 1
    int stepsCount() const;
    double intervalBonusAmount() const { return stepAmount_; }

private:
    double now() const { return serverTime_->getServerTime(); }
    double accruedTime() const;

    Inject<IServerTimeModel> serverTime_;
    double lastCollection_ = 0, fullTime_ = 0, stepTime_ = 1, stepAmount_ = 0, longestTime_ = 1;
};

}  // namespace poker
