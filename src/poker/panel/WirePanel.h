// Maps the services of this room.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wirePanel(Injector& injector);

}  // namespace poker
