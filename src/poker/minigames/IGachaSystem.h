// Puzzle pieces that came with a purchase wait here for their animation.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/records/MiniGames.h"

namespace poker {

struct IGachaSystem : EventDispatcher {
    static constexpr std::string_view ADDED_PUZZLE = "added_puzzle";  // Ref<const PuzzleVO>
    static constexpr std::string_view CHANGE_STATE = "change_state", CHANGE_TIME = "change_time", NONE = "none";
    virtual void initialize() {}                             // after each login
    virtual std::string_view state() const { return NONE; }  // "in_progress", "full_collection" or "done"
    virtual double leftTime() const { return 0; }            // seconds

    Ref<const PuzzleVO> puzzleVO;
    void tryDispatchPuzzleAnimation() {
        if (!puzzleVO || puzzleVO->gachaItemVOs.empty()) return;
        dispatchEventWith(ADDED_PUZZLE, false, std::exchange(puzzleVO, nullptr));
    }
};

}  // namespace poker
