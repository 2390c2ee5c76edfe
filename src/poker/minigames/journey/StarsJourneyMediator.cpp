/*
 * Feeds the view from the data model, at opening and again after each MISSION_UPDATED, and starts
 * the purchase when the skip button is pressed. The waiting animation runs until a mission is
 * there.
 */
#include "poker/minigames/journey/StarsJourneyMediator.h"

#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void StarsJourneyMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(StarsJourneyView::SKIP_EVENT, on(this, &StarsJourneyMediator::skip));
    dataModel_->addEventListener(DataModelEventType::MISSION_UPDATED, on(this, &StarsJourneyMediator::update));
    view_->setWaitingAnimation(true);
    update();
    if (!inject<ShowWindowsInStartService>()->isStarsJourneyWelcomePopupShow())
        inject<PopupManager>()->openPopup("stars-journey-welcome-popup");
}

void StarsJourneyMediator::update() {
    const auto& journey = dataModel_->missionVO();
    if (!journey) return;  // it comes with the login
    const StarsJourneyInfoPopupParamsVO info(*journey, *dataModel_);
    skipPrice_ = info.pokerPriceVO;
    view_->update(info);
    view_->setWaitingAnimation(false);
}

void StarsJourneyMediator::skip() {
    // The view shows the button only with a price, so skipPrice_ is set here.
    Tracker::track("skip_mission_btn_click", "stars_journey_popup", Value::map({{"price", skipPrice_->price}}));
    // Further presses are tracked but buy nothing until PAYMENT_COMPLETED clears the flag.
    if (std::exchange(isBuying_, true)) return;
    storeSystem_->once(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &StarsJourneyMediator::onPaid));
    storeSystem_->buy(skipPrice_, "other");
}

}  // namespace poker
