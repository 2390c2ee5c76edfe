/*
 * Adds one alarm per turn to the ring: hasRung_ blocks a second one until reset.
 */
#include "poker/tableview/player/TimerForYou.h"

#include "platform/base/Numbers.h"
#include "poker/core/sound/Sounds.h"

namespace poker {

void TimerForYou::setCurrent(double current) {
    RoundedRectTimer::setCurrent(current);
    // Rounds the time left, so 3.5 still counts as 4 and stays silent, while 3.4 counts as 3 and
    // rings.
    if (hasRung_ || base::roundHalfUp(maximum - current) > 3) return;
    hasRung_ = true;
    soundManager_->play(Sounds::ZRPOKER_ALARM_3_SEC_02);
}

void TimerForYou::reset() {
    RoundedRectTimer::reset();
    hasRung_ = false;
    soundManager_->pause(Sounds::ZRPOKER_ALARM_3_SEC_02);
}

}  // namespace poker
