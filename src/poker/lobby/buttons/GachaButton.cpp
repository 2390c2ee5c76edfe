/*
 * Ties the picture button to the gacha collection. A change of state runs the base's refresh(),
 * which asks pictureUrl() again, while a change of time rewrites only the countdown; a tap is
 * tracked with the time left and the day's logins before the popup is requested.
 */
#include "poker/lobby/buttons/GachaButton.h"

#include "poker/core/Constants.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void GachaButton::init() {
    addLabel(Strings::getString("daily_event_time_left"), settings_.enableLabelStyle, settings_.enableLabelPos);
    gachaSystem_->addEventListener(GachaSystem::CHANGE_STATE, on(this, &GachaButton::refresh));
    gachaSystem_->addEventListener(GachaSystem::CHANGE_TIME, on(this, &GachaButton::refreshTime));
    // Subscribed before this, the button draws its first state here and follows later changes by
    // events.
    PictureButton::init();
}

std::string GachaButton::pictureUrl() const {
    const auto& collection = dataModel_->gachaCollectionVO();
    // No collection or no running state gives an empty address, which hides the button.
    if (!collection || gachaSystem_->state() == GachaSystem::STATE_NONE) return {};
    return inject<UrlFactory>()->getGachaImageUrl(collection->id.value_or(""), settings_.image);
}

void GachaButton::onTriggered() {
    Tracker::track("gacha_popup_open_btn_click", {},
                   Value::map({{"time_left", leftTime()},
                               {"login_count", inject<ShowWindowsInStartService>()->getLoginCountsInThisDay()}}));
    inject<PopupManager>()->addRequest("gacha-popup",
                                       GachaPopupParamsVO{std::string(TrackerEventsReason::GAME_EVENT_BTN_CLICK)});
}

}  // namespace poker
