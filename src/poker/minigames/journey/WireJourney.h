// The Stars Journey: its missions, its globe and its welcome.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireJourney(Injector& injector);

}  // namespace poker
