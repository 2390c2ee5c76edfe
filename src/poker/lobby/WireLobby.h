// Maps the services of this room.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireLobby(Injector& injector);

}  // namespace poker
