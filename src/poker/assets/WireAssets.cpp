#include "poker/assets/WireAssets.h"

#include "poker/assets/HDModel.h"

namespace poker {

void wireAssets(Injector& injector) { injector.map<HDModel>(); }

}  // namespace poker
