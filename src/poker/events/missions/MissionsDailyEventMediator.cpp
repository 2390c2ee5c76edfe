#include "poker/events/missions/MissionsDailyEventMediator.h"

#include "poker/events/EasterDailyEventsTrackerSystem.h"
#include "poker/shell/sound/Sounds.h"

namespace poker {

void MissionsDailyEventMediator::initialize() {
    EventPopupMediator::initialize();
    if (isLeaving()) return;
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &MissionsDailyEventMediator::onEventUpdated));
    inject<EasterDailyEventsTrackerSystem>()->onPopupMissionOpen();
}

void MissionsDailyEventMediator::refresh() {
    const std::string name = dataModel_->dailyEventVO()->name.value_or("");
    const bool isNew = !seen_->hasAnimated(name);
    if (isNew) {
        soundManager_->play(Sounds::ZRPOKER_ROUND_1_WIN);
        seen_->addAnimation(name);
    } else {
        openPendingReward();
    }
    view_->once(GachaPicturesItem::START_ANIMATION_EVENT, on(this, &MissionsDailyEventMediator::openPendingReward));
    showStep(isNew);
    refreshMissions();
}

// A collected reward brings the next step.
void MissionsDailyEventMediator::onEventUpdated() {
    if (isLeaving() || !dataModel_->dailyEventVO()) return;
    refreshMissions();
    if (dataModel_->dailyEventVO()->step != step_) showStep(true);
}

void MissionsDailyEventMediator::refreshMissions() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    view_->setMissions(event->easterDailyEventMissionItemVOs, shown_.renew(*event));
}

void MissionsDailyEventMediator::showStep(bool needAnimation) {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    step_ = event->step;
    view_->showStep(needAnimation);
    view_->setMissionsReward(event->missionsReward);
}

void MissionsDailyEventMediator::openPendingReward() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (event && event->pendingReward > 0) openRewardSoon();
}

}  // namespace poker
