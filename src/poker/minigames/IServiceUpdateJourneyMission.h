// Holds a Stars Journey mission back until its notice has been seen.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IServiceUpdateJourneyMission : Object {
    virtual void cleanUpdateStarsJourney() {}
};

}  // namespace poker
