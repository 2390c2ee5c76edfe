/*
 * Turns the state of the event into a progress number, compares it with the one remembered in a
 * flag, and sends the marker from the old to the new. Each refresh goes through moveMarker; when
 * the marker reports its arrival, onEndMovieCar opens a pending reward. The reward thus waits for
 * the walk, and goal_ keeps a repeated refresh from disturbing a walk that is under way.
 */
#include "poker/events/roads/RoadDailyEventMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"

namespace poker {

namespace {

constexpr int START = 10;  // where a road begins

int progressOn(const Road& road, const DailyEventVO& event, bool countsMissions) {
    const auto isDone = [](const auto& mission) { return mission->currentValue >= mission->targetValue; };
    const auto done = countsMissions ? std::ranges::count_if(event.easterDailyEventMissionItemVOs, isDone) : 0;
    // Step 2 with one mission done gives 21. With seven steps on the road, step 9 and no mission
    // done gives 70. The tens stay readable only while fewer than ten missions are done.
    return static_cast<int>(std::min<unsigned>(event.step, road.stepsCount) * 10 + done);
}

bool hasReward(const DailyEventVO& event) { return event.pendingReward > 0; }

}  // namespace

void RoadDailyEventMediator::initialize() {
    road_->marker->addEventListener(RoadMarker::CAR_MOVIE_END_EVENT, on(this, &RoadDailyEventMediator::onEndMovieCar));
    Context::eventDispatcher().addEventListener(GlobalEvents::CLOSE_DAILY_REWARD_POPUP,
                                                on(this, &RoadDailyEventMediator::onCloseRewardPopup));
    MissionsDailyEventMediator::initialize();
}

void RoadDailyEventMediator::refresh() {
    const bool isNew = look_.celebrates && celebrateNewEvent();
    moveMarker();
    showStep(isNew, !look_.celebrates && hasReward(*dataModel_->dailyEventVO()));
    refreshMissions();
}

void RoadDailyEventMediator::moveMarker() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const Ref<const Road> road = look_.road(*event);
    const std::string owner(look_.progressFlag.empty() ? event->clientProgressId.value_or("") : look_.progressFlag);
    const std::string flag = owner + "_DAILY_EVENT_ANIMATION_PROGRESS";
    const int progress = road ? progressOn(*road, *event, look_.countsMissions) : START;
    // The flag is written before the walk, so that another one would jump to the goal.
    const std::pair goal(flag, progress);
    // A refresh during the walk would find the new progress in the flag already and put the marker
    // at its goal at once.
    if (road_->marker->isWalking() && goal == goal_) return;
    goal_ = goal;
    // A reward about to open belongs to the earlier arrival; the new walk will ask for it again at
    // its end.
    cancelReward();
    int shown = progress;
    if (road) {
        const Value last = flashParams_->flag(flag);
        // A player without a flag starts at 10, so his first visit at 12 shows the whole way up to
        // there.
        shown = last.isMissing() ? START : base::integer(last);
        if (last != Value(progress)) flashParams_->setFlashParams(Value::map({{flag, progress}}));
        if (shown != progress) soundManager_->play(look_.walkSound);
    }
    // Also called when nothing has changed or there is no road, since only the arrival opens the
    // reward.
    road_->marker->walk(road, shown, progress, look_.delay);
}

void RoadDailyEventMediator::onEndMovieCar() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // The walk takes seconds, in which the popup may have begun to close or the event may have
    // ended or lost its reward.
    if (isLeaving() || !event || !hasReward(*event)) return;
    soundManager_->play(look_.rewardSound);
    openRewardSoon();
}

void RoadDailyEventMediator::onCloseRewardPopup() {
    if (!isLeaving() && !look_.celebrates && dataModel_->dailyEventVO()) showStep(true);
}

}  // namespace poker
