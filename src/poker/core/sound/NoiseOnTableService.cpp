/*
 * Loops the ambience and remembers that in isPlaying_, so repeated starts or stops do nothing; a
 * real start also sets the volume factor anew.
 */
#include "poker/core/sound/NoiseOnTableService.h"

namespace poker {

void NoiseOnTableService::startNoise() {
    if (std::exchange(isPlaying_, true)) return;
    if (!tableSoundManager_->isPlaying(Sounds::ZRPOKER_AMBIENCE_4_V2))
        tableSoundManager_->playLoop(Sounds::ZRPOKER_AMBIENCE_4_V2);
    fullVolume();
}

void NoiseOnTableService::stopNoise() {
    if (std::exchange(isPlaying_, false)) tableSoundManager_->stop(Sounds::ZRPOKER_AMBIENCE_4_V2);
}

}  // namespace poker
