/*
 * Registers the room's server services with the injector, after the deployment's secret settings
 * have gone to Secrets. A setting that is missing counts as an empty text in both places.
 */
#include "poker/server/WireServer.h"

#include "poker/server/answers/FlagLists.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/tracking/Secrets.h"

namespace poker {

void wireServer(Injector& injector, const Value& deployment) {
    for (const char* secret : {"signing_salt", "appsflyer_dev_key", "ktr_secretKey", "google_play_key",
                               "console_password", "panel_sequence"})
        Secrets::keep(base::text(deployment, secret).value_or(""));
    // Mapped as a finished object because its value comes from the deployment; the services below
    // are mapped by their type alone.
    injector.map<SigningSalt>(make<SigningSalt>(base::text(deployment, "signing_salt").value_or("")));

    injector.map<ServerConnector>();
    injector.map<NeedAnimationsModel>();
    injector.map<BansUsersModel>();
    injector.map<ServerAnswerProcessor>();
    injector.map<SlotAnswerProcessor>();
    injector.map<FlashParamsService>();
}

}  // namespace poker
