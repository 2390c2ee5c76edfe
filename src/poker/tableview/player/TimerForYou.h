// The user's own time, which rings when three seconds are left.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/tableview/player/RoundedRectTimer.h"

namespace poker {

class TimerForYou : public RoundedRectTimer {
public:
    using RoundedRectTimer::RoundedRectTimer;
    void setCurrent(double current) override;
    void reset() override;  // silences the alarm

private:
    Inject<ISoundManager> soundManager_;
    bool hasRung_ = false;
};

}  // namespace poker
