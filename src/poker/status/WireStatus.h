// The popup that explains the statuses.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireStatus(Injector& injector);

}  // namespace poker
