// Maps the seasonal events and their popups.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireEvents(Injector& injector);

}  // namespace poker
