// Puzzle pieces that came with a purchase wait here for their animation.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/records/MiniGames.h"

namespace poker {

struct IGachaSystem : EventDispatcher {
    Ref<const PuzzleVO> puzzleVO;
};

}  // namespace poker
