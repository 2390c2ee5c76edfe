#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireTournaments(Injector& injector);  // the popups of bracelet tournaments

}  // namespace poker
