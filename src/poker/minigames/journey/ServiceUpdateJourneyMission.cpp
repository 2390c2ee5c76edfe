/*
 * An SM_PUB event leaves a mission in pending_, and the timer later writes it to the data model; a
 * newer event replaces one still waiting.
 */
#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"

namespace poker {

void ServiceUpdateJourneyMission::init() {
    dataModel_->addEventListener(SM_PUB, on(this, &ServiceUpdateJourneyMission::hold));
}

void ServiceUpdateJourneyMission::onShowNotificationJourneyMissionVO(double ms) {
    timer_.after(ms, on(this, &ServiceUpdateJourneyMission::apply));
}

void ServiceUpdateJourneyMission::cleanUpdateStarsJourney() {
    timer_.cancel();
    pending_ = nullptr;
}

void ServiceUpdateJourneyMission::apply() {
    // Emptied first, so no mission counts twice.
    if (const auto mission = std::exchange(pending_, nullptr)) dataModel_->missionVO = mission;
}

}  // namespace poker
