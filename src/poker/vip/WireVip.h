// The VIP club and its popup.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireVip(Injector& injector);

}  // namespace poker
