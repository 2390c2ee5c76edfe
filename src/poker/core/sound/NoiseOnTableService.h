// The murmur of the card room, softer while the user has to think.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/core/sound/Sounds.h"

namespace poker {

class NoiseOnTableService : public Object {
public:
    void startNoise();
    void stopNoise();
    void fullVolume() { tableSoundManager_->setFactorVolume(0.25); }
    void halfVolume() { tableSoundManager_->setFactorVolume(0.1); }

private:
    Inject<ITableSoundManager> tableSoundManager_;
    bool isPlaying_ = false;
};

}  // namespace poker
