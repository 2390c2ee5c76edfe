// The services and popups of the store.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireStore(Injector& injector);

}  // namespace poker
