// The puzzle collection and its popups.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireGacha(Injector& injector);

}  // namespace poker
