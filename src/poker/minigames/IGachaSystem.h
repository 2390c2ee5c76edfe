// Puzzle pieces that came with a purchase wait here for their animation.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/records/MiniGames.h"

namespace poker {

struct IGachaSystem : EventDispatcher {
    virtual void initialize() {}                               // after each login
    virtual std::string_view state() const { return "none"; }  // "in_progress", "full_collection" or "done"
    Ref<const PuzzleVO> puzzleVO;
};

}  // namespace poker
