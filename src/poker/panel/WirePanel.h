#pragma once

#include "platform/base/Injector.h"

namespace poker {

// What the user's controls at the table bring with them.
void wirePanel(Injector& injector);

}  // namespace poker
