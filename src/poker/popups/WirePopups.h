// Maps the popup manager and tells it the popups that belong to no feature.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wirePopups(Injector& injector);

}  // namespace poker
