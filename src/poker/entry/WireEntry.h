// The popups on the way to a seat.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireEntry(Injector& injector);

}  // namespace poker
