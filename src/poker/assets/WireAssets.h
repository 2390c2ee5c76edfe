// Maps the services of this room.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

// All but the AssetsProxy: the start makes it for the scale of its screen and maps it itself.
void wireAssets(Injector& injector);

}  // namespace poker
