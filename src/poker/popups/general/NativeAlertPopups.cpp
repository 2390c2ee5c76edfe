/*
 * Puts a yes-or-no question into a device alert and turns the answer into a tracked event, a
 * closed popup and, on yes, an action. Opening the popup opens the alert at once, and the answer
 * comes back through refuse() or accept(). Subclasses give the name that keys and events are built
 * from, and the action in onYes().
 */
#include "poker/popups/general/NativeAlertPopups.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void NativeAlertMediator::init() {
    PopupOf::init();
    // For "rate_us" the keys are rate_us_title, rate_us_no and rate_us_yes. The message comes
    // under a full key of its own, which need not follow that pattern.
    NativeAlert::show(fill(Strings::getString(named("_title")), MobileUtil::getAppName()),
                      Strings::getString(messageKey_), Strings::getString(named("_no")),
                      on(this, &NativeAlertMediator::refuse), Strings::getString(named("_yes")),
                      on(this, &NativeAlertMediator::accept));
    track("_open");
}

void NativeAlertMediator::track(std::string_view ending) const { Tracker::track(named(ending), named("_popup")); }

void NativeAlertMediator::refuse() {
    track("_no_btn_click");
    hideNotify();
}

void NativeAlertMediator::accept() {
    track("_yes_btn_click");
    hideNotify();
    onYes();
}

void HDUpdateMediator::init() {
    NativeAlertMediator::init();
    hdModel_->onShowUpdatePopup();
}

void HDUpdateMediator::onYes() {
    // Set before the restart is asked for, so that the new start finds it.
    hdModel_->setAutoUpdate(true);
    Context::eventDispatcher().emit(GlobalEvents::RESTART);
}

}  // namespace poker
