#include "poker/lobby/WireLobby.h"

#include "poker/lobby/bonus/BonusSystem.h"

namespace poker {

void wireLobby(Injector& injector) { injector.map<BonusSystem>(); }

}  // namespace poker
