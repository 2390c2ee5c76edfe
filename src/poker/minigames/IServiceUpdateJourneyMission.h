// Holds a Stars Journey mission back until its notice has been seen.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IServiceUpdateJourneyMission : Object {
    virtual void cleanUpdateStarsJourney() {}
    virtual void onShowNotificationJourneyMissionVO(double /*ms*/) {}  // applies it after that time
};

}  // namespace poker
