// What analytics hears of the event of the day whenever the player does something with it.
#pragma once

#include "platform/base/Value.h"

namespace poker {

Value eventTrackingData();

}  // namespace poker
