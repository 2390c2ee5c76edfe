/*
 * Maps the status service and defines the two status popups with their makers and assets. Both
 * need the same cards texture; the first also sets its overlay, motion and animation bundle.
 */
#include "poker/status/WireStatus.h"

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/status/StatusGetPopup.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/status/StatusInfoMediator.h"

namespace poker {

void wireStatus(Injector& injector) {
    // StatusInfoMediator and StoreSystem both inject this service, so the mapping has to be made
    // before either asks for it.
    injector.map<StatusInfoDataService>();
    definePopups(injector, {{.type = "status-get-popup",
                             .build = plain<StatusGetMediator>,
                             .overlay = 0.6,
                             .motion = PopupMotion::ONLY_SHRINK,
                             .assets = {"popups/status-info/cards/cards_base"},
                             .bundle = GAFAssets::GET_STATUS_ANI},
                            {.type = "status-info-popup",
                             .build = told<StatusInfoMediator, StatusInfoPopupParamsVO>,
                             .assets = {"popups/status-info/cards/cards_base"}}});
}

}  // namespace poker
