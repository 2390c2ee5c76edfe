// The services of the control panel.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireControlPanel(Injector& injector);

}  // namespace poker
