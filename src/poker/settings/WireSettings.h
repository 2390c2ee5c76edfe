// Maps the services of this room and tells the popup manager its popups.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireSettings(Injector& injector);

}  // namespace poker
