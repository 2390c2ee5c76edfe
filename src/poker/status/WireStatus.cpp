#include "poker/status/WireStatus.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/status/StatusInfoMediator.h"

namespace poker {

void wireStatus(Injector& injector) {
    definePopups(injector, {{.type = "status-info-popup",
                             .build = told<StatusInfoMediator, StatusInfoPopupParamsVO>,
                             .assets = {"popups/status-info/cards/cards_base"}}});
}

}  // namespace poker
