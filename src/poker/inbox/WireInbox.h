// Tells the popup manager the popups of this room.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireInbox(Injector& injector);

}  // namespace poker
