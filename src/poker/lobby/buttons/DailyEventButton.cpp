/*
 * Ties the picture button to the daily event: the event's state decides on the picture and on
 * which of two labels shows, and its time events renew only the countdown. The base class fetches
 * whatever pictureUrl() names, and a tap opens the event's popup.
 */
#include "poker/lobby/buttons/DailyEventButton.h"

#include "poker/core/Constants.h"
#include "poker/events/EventTracking.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void DailyEventButton::init() {
    enabled_ = addLabel(Strings::getString("daily_event_enable"), settings_.enableLabelStyle, settings_.enableLabelPos);
    disabled_ =
        addLabel(Strings::getString("daily_event_disable"), settings_.disableLabelStyle, settings_.disableLabelPos);
    dailyEventsSystem_->addEventListener(IDailyEventsSystem::CHANGE_DAILY_EVENT_STATE,
                                         on(this, &DailyEventButton::refresh));
    dailyEventsSystem_->addEventListener(IDailyEventsSystem::CHANGE_DAILY_EVENT_TIME,
                                         on(this, &DailyEventButton::refreshTime));
    // Must follow the labels, because the base's init() calls the overridden refresh(), which
    // shows or hides them.
    PictureButton::init();
}

void DailyEventButton::refresh() {
    const auto& event = dataModel_->dailyEventVO();
    // With no event, or one that cannot be activated, both labels stay hidden whatever the state.
    const bool isActivatable = event && event->isActivatable;
    enabled_->setVisible(isActivatable && dailyEventsSystem_->state() == IDailyEventsSystem::ENABLE);
    disabled_->setVisible(isActivatable && dailyEventsSystem_->state() == IDailyEventsSystem::DISABLE);
    PictureButton::refresh();
}

std::string DailyEventButton::pictureUrl() const {
    const auto& event = dataModel_->dailyEventVO();
    // An empty address makes the base clear the picture and hide the button.
    if (!event || dailyEventsSystem_->state() == IDailyEventsSystem::NONE) return {};
    return inject<UrlFactory>()->getDailyEventsImageUrl(event->imageId.value_or(""), settings_.image);
}

void DailyEventButton::onTriggered() {
    const auto& event = dataModel_->dailyEventVO();
    // The record can be absent, and then a tap neither tracks nor opens anything.
    if (!event) return;
    Tracker::track("game_event_popup_open_btn_click", {}, eventTrackingData());
    inject<PopupManager>()->addRequest("daily-event-popup",
                                       DailyEventPopupParamsVO{std::string(TrackerEventsReason::GAME_EVENT_BTN_CLICK)});
}

}  // namespace poker
