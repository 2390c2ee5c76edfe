/*
 * Maps the service that holds missions back and defines the journey's three popups. Each takes its
 * asset list from the view it shows, so a picture added to that list needs no change here. The
 * star popup's mediator takes params; the other two are built without them.
 */
#include "poker/minigames/journey/WireJourney.h"

#include "poker/minigames/journey/GetStarPopup.h"
#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"
#include "poker/minigames/journey/StarsJourneyMediator.h"
#include "poker/minigames/journey/StarsJourneyWelcomeMediator.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

void wireJourney(Injector& injector) {
    injector.map<ServiceUpdateJourneyMission>();
    // These type names are the keys for opening: StarsJourneyMediator asks for
    // stars-journey-welcome-popup by the same text, so a new name must change there too.
    definePopups(injector, {
                               {.type = "get-star-popup",
                                .build = told<GetStarMediator, GetStarPopupParamsVO>,
                                .overlay = 0.9,
                                .assets = GetStarView::getAssets()},
                               {.type = "stars-journey-popup",
                                .build = plain<StarsJourneyMediator>,
                                .overlay = 0.9,
                                .motion = PopupMotion::NONE,
                                .assets = StarsJourneyView::getAssets()},
                               {.type = "stars-journey-welcome-popup",
                                .build = plain<StarsJourneyWelcomeMediator>,
                                .overlay = 0.9,
                                .motion = PopupMotion::NONE,
                                .assets = WelcomePopupView::getAssets(StarsJourneyWelcomeMediator::PAGE)},
                           });
}

}  // namespace poker
