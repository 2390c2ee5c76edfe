#include "poker/popups/WirePopups.h"

#include "poker/popups/PopupManager.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/popups/waiting/WaitingPopup.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

template <const char* text> Ref<PopupMediator> waitingFor(const PopupOpening&) {
    return make<WaitingMediator>(Strings::getString(text));
}
constexpr char LOADING[] = "loading", PURCHASE[] = "processing_purchase";

}  // namespace

void wirePopups(Injector& injector) {
    injector.map<PopupManager>();
    definePopups(injector, {
                               {"connection-lost-popup", told<ConnectionLostMediator, ConnectionLostPopupParamsVO>},
                               {"waiting-popup", waitingFor<LOADING>},
                               {"processing-purchase-popup", waitingFor<PURCHASE>},
                           });
}

}  // namespace poker
