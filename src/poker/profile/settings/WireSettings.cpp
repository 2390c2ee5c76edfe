/*
 * Maps SupportService in the injector and registers the settings and languages popups, tying each
 * type string, the name a popup is opened by, to the mediator built for it.
 */
#include "poker/profile/settings/WireSettings.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/profile/settings/LanguagesPopup.h"
#include "poker/profile/settings/MSettingsMediator.h"
#include "poker/profile/settings/SupportService.h"

namespace poker {

void wireSettings(Injector& injector) {
    injector.map<SupportService>();
    definePopups(injector, {
                               {.type = "settings-popup", .build = plain<MSettingsMediator>},
                               {.type = "languages-popup", .build = plain<LanguagesMediator>},
                           });
}

}  // namespace poker
