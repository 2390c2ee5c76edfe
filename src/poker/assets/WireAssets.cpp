#include "poker/assets/WireAssets.h"

#include "poker/assets/HDModel.h"
#include "poker/popups/IWaitingPopup.h"

namespace poker {

void wireAssets(Injector& injector) {
    injector.map<HDModel>();
    injector.map<IWaitingPopup>();  // until the popups bring their own
}

}  // namespace poker
