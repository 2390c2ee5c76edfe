// The wiring of all rooms.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Value.h"

namespace poker {

class AssetsProxy;

// What the start itself needs, before the configuration is whole.
void wireCore(Injector& injector, const Value& deployment);
// The services and popups of all features. They need no screen.
void wireFeatures(Injector& injector);
// All the rest.
void wireGame(Injector& injector, const Value& deployment, bool isTablet, const Ref<AssetsProxy>& assets);

}  // namespace poker
