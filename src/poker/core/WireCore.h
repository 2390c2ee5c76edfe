// Maps the services of this room.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

class FlashVars;

void wireCore(Injector& injector, const Ref<FlashVars>& flashVars);

}  // namespace poker
