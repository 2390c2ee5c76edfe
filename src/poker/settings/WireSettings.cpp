/*
 * Maps SupportService and defines the two popups by type name. A popup is asked for by that
 * string, so changing one here means changing its callers too.
 */
#include "poker/settings/WireSettings.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/settings/LanguagesPopup.h"
#include "poker/settings/MSettingsMediator.h"
#include "poker/settings/SupportService.h"

namespace poker {

void wireSettings(Injector& injector) {
    injector.map<SupportService>();
    definePopups(injector, {
                               {.type = "settings-popup", .build = plain<MSettingsMediator>},
                               {.type = "languages-popup", .build = plain<LanguagesMediator>},
                           });
}

}  // namespace poker
