// The slot machine, its pay table and its event.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireSlot(Injector& injector);

}  // namespace poker
