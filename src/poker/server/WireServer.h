// Maps the services of this room.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Value.h"

namespace poker {

// The deployment's settings hold the salt with which requests are signed.
void wireServer(Injector& injector, const Value& deployment);

}  // namespace poker
