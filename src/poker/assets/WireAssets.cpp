/*
 * Registers HDModel and UrlFactory with the injector that it is given.
 */
#include "poker/assets/WireAssets.h"

#include "poker/assets/HDModel.h"
#include "poker/assets/UrlFactory.h"

namespace poker {

void wireAssets(Injector& injector) {
    injector.map<HDModel>();
    injector.map<UrlFactory>();
}

}  // namespace poker
