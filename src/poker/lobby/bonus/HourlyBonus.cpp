/*
 * Derives chips and waiting times from the moment of the last collection, which update() works
 * back from the time when the bonus is full.
 */
#include "poker/lobby/bonus/HourlyBonus.h"

#include "platform/base/Numbers.h"

namespace poker {

void HourlyBonus::update(const HourlyBonusVO& bonusVO) {
    longestTime_ = std::trunc(bonusVO.max_time);
    fullTime_ = bonusVO.time;
    lastCollection_ = fullTime_ - longestTime_;
    stepTime_ = bonusVO.time_per_step;
    stepAmount_ = bonusVO.amount_per_step;
    emit(CHANGE);
}

void HourlyBonus::claim() {
    // Listeners still see the accrued amount, since the count restarts after them.
    emit(CLAIM);
    lastCollection_ = now();
}

bool HourlyBonus::canGetBonus() const { return lastCollection_ + stepTime_ < now(); }
bool HourlyBonus::isFullBonus() const { return fullTime_ < now(); }
// Only whole steps pay: 9000 s at 3600 s and 50 chips a step give 2 steps, so 100 chips, and 1800
// s to the next.
double HourlyBonus::currentBonusAmount() const { return std::trunc(accruedTime() / stepTime_) * stepAmount_; }
double HourlyBonus::timeForNextBonus() const { return stepTime_ - std::trunc(std::fmod(accruedTime(), stepTime_)); }
double HourlyBonus::bonusTimeRatio() const { return accruedTime() / longestTime_; }
int HourlyBonus::stepsCount() const { return base::toInt32(longestTime_ / stepTime_); }

// The two clocks may differ by a second right after a collection.
double HourlyBonus::accruedTime() const { return std::clamp(now() - lastCollection_, 0.0, longestTime_); }

}  // namespace poker
