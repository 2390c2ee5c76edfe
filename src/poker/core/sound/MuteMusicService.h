// Lowers the lobby's music while something is celebrated.
#pragma once

#include "platform/base/Injector.h"
#include "platform/loop/Loop.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/core/sound/Sounds.h"

namespace poker {

class MuteMusicService : public Object {
public:
    // The latest end counts. Music that is not playing is left alone.
    void muteOnTime(double milliseconds) {
        const double end = loop::now() + milliseconds;
        if (end <= end_ || !musicManager_->isPlaying(Sounds::lobbyMusic())) return;
        end_ = end;
        timer_.after(milliseconds, on(this, &MuteMusicService::restore));
        musicManager_->setFactorVolume(0.2);
    }

private:
    void restore() { musicManager_->setFactorVolume(1); }

    Inject<IMusicManager> musicManager_;
    double end_ = 0;
    loop::Timer timer_;
};

}  // namespace poker
