#include "poker/core/sound/NoiseOnTableService.h"

namespace poker {

void NoiseOnTableService::startNoise() {
    if (std::exchange(isPlaying_, true)) return;
    if (!sounds_->isPlaying(Sounds::ZRPOKER_AMBIENCE_4_V2)) sounds_->playLoop(Sounds::ZRPOKER_AMBIENCE_4_V2);
    fullVolume();
}

void NoiseOnTableService::stopNoise() {
    if (std::exchange(isPlaying_, false)) sounds_->stop(Sounds::ZRPOKER_AMBIENCE_4_V2);
}

}  // namespace poker
