/*
 * Adds the time a repeating timer reports to what the server told last, in milliseconds.
 */
#include "poker/core/time/ServerTimeModel.h"

#include "platform/base/Numbers.h"

namespace poker {

double ServerTimeModel::getServerTime(ServerTimeFormat format) const {
    const double time = base_ + elapsed_;
    // 1500 ms become 2 seconds.
    return format == SECONDS ? base::roundHalfUp(time / 1000) : time;
}

void ServerTimeModel::setServerTime(double seconds) {
    constexpr double STEP_MS = 50;
    if (std::isnan(seconds)) throw std::invalid_argument("Server time cannot be NaN.");
    base_ = seconds * 1000;
    elapsed_ = 0;
    // Replaces the earlier timer, whose elapsed time counts from the previous base_.
    timer_ = DeluxeTimer::setInterval(STEP_MS, on(this, &ServerTimeModel::tick));
}

}  // namespace poker
