// Watches the puzzle collection that runs now, and keeps the pieces that a purchase has brought until they are shown.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/model/DataModel.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class GachaSystem : public EventDispatcher {
public:
    static constexpr std::string_view CHANGE_STATE = "change_state", CHANGE_TIME = "change_time";
    static constexpr std::string_view ADD_PUZZLE = "added_puzzle";  // Ref<const PuzzleVO>
    static constexpr std::string_view CHANGE_STATE_TO_FULL_COLLECTION = "change_state_to_full_collection";

    static constexpr std::string_view STATE_NONE = "none";                        // no collection runs
    static constexpr std::string_view STATE_IN_PROGRESS = "in_progress";          // pieces are missing
    static constexpr std::string_view STATE_FULL_COLLECTION = "full_collection";  // its reward waits
    static constexpr std::string_view STATE_DONE = "done";                        // nothing is left to collect

    void initialize();  // after each login

    std::string_view state() const { return state_; }
    void setState(std::string_view state);
    double leftTime() const { return leftTime_; }  // seconds; NaN until it was measured
    const Ref<const GachaCollectionVO>& gachaCollectionVO() const { return dataModel_->gachaCollectionVO(); }

    Ref<const PuzzleVO> puzzleVO;       // the pieces of the last purchase, not shown yet
    void tryDispatchPuzzleAnimation();  // hands them over; one without pieces stays
    void dispatchFullCollectionState() { emit(CHANGE_STATE_TO_FULL_COLLECTION); }

private:
    void showPuzzle();
    double secondsLeft() const;
    void updateState();
    void updateTime();

    std::string_view state_ = STATE_NONE;
    double leftTime_ = UNSET;
    loop::Timer poll_;
    Inject<IDataModelReader> dataModel_;
    Inject<IServerTimeModel> serverTime_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
