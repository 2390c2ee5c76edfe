/*
 * Keeps the missions popup in line with the event in the data model. refresh() fills the view and
 * sees to a waiting reward; after that onEventUpdated() compares the event's step with step_ and
 * either renews the rows alone or goes through onNewStep(), which also changes the picture and the
 * reward.
 */
#include "poker/events/missions/MissionsDailyEventMediator.h"

#include "poker/events/EasterDailyEventsTrackerSystem.h"

namespace poker {

void MissionsDailyEventMediator::initialize() {
    PopupOf::initialize();
    // The base initialization may already have sent the popup away, and then it must not start
    // listening.
    if (isLeaving()) return;
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &MissionsDailyEventMediator::onEventUpdated));
    inject<EasterDailyEventsTrackerSystem>()->onPopupMissionOpen();
}

void MissionsDailyEventMediator::refresh() {
    const bool isNew = celebrateNewEvent();
    // A newly celebrated event holds its reward back until the step picture bubbles
    // START_ANIMATION_EVENT. A look with a box has no such picture, so there the reward is opened
    // at once.
    if (!isNew || look_.hasBox) openPendingReward();
    view_->once(GachaPicturesItem::START_ANIMATION_EVENT, on(this, &MissionsDailyEventMediator::openPendingReward));
    showStep(isNew);
    refreshMissions();
}

void MissionsDailyEventMediator::onEventUpdated() {
    if (isLeaving() || !dataModel_->dailyEventVO()) return;
    dataModel_->dailyEventVO()->step == step_ ? refreshMissions() : onNewStep();
}

void MissionsDailyEventMediator::onNewStep() {
    refreshMissions();
    showStep(true);
}

void MissionsDailyEventMediator::refreshMissions() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    view_->setMissions(event->easterDailyEventMissionItemVOs, shown_.renew(*event));
}

void MissionsDailyEventMediator::showStep(bool needAnimation, bool withoutLast) {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    step_ = event->step;
    view_->showStep(needAnimation, withoutLast);
    view_->setMissionsReward(event->missionsReward);
}

void MissionsDailyEventMediator::openPendingReward() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // An amount that is NaN compares as false here, so it opens nothing.
    if (event && (look_.hasBox ? event->pendingBox : event->pendingReward > 0)) openRewardSoon();
}

}  // namespace poker
