// The social network: who the player is there, his friends, and what he sends them.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireSocial(Injector& injector);

}  // namespace poker
