/*
 * Registers the services of the mini-games with the injector and describes their popups to the
 * popup system. Other code then opens a popup by its type string alone, and its entry here tells
 * which mediator to build and what has to be loaded for it.
 */
#include "poker/minigames/WireMinigames.h"

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/minigames/gacha/GachaMachineAnimationPopup.h"
#include "poker/minigames/gacha/GachaMediator.h"
#include "poker/minigames/gacha/GachaWinPopup.h"
#include "poker/minigames/journey/GetStarPopup.h"
#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"
#include "poker/minigames/journey/StarsJourneyMediator.h"
#include "poker/minigames/journey/StarsJourneyWelcomeMediator.h"
#include "poker/minigames/slot/SlotEventsSystem.h"
#include "poker/minigames/slot/SlotMediator.h"
#include "poker/minigames/slot/SlotPaytablePopup.h"

namespace poker {

void wireMinigames(Injector& injector) {
    // Users ask for the interface, so only this line ties them to the implementation. The two
    // services below are mapped under their own classes.
    injector.map<ISlotEventsSystem, SlotEventsSystem>();
    injector.map<GachaSystem>();
    injector.map<ServiceUpdateJourneyMission>();
    // The type strings must match those given to openPopup, and a told entry must name the
    // parameter type that its opener passes, as GachaMediator does for "gacha-win-popup". The
    // mediators of the two entries with a bundle dereference opening.clips, so they cannot do
    // without it.
    definePopups(
        injector,
        {
            {.type = "slot-popup",
             .build = plain<SlotMediator>,
             .overlay = 0.9,
             .motion = PopupMotion::NONE,
             .assets = SlotView::getAssets()},
            {.type = "slot-paytable-popup", .build = plain<SlotPaytableMediator>},
            {.type = "gacha-popup", .build = plain<GachaMediator>, .overlay = 0.7, .bundle = GAFAssets::HALLOWEEN},
            {.type = "gacha-win-popup", .build = told<GachaWinMediator, GachaWinPopupParamsVO>},
            {.type = "gacha-machine-animation-popup",
             .build = plain<GachaMachineAnimationMediator>,
             .overlay = 0.6,
             .motion = PopupMotion::ONLY_SHRINK,
             .bundle = GAFAssets::GACHA_MACHINE_ANI},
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
