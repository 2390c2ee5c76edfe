/*
 * Hands a press of the connect button straight to the login manager and hides the popup on its
 * success event, the only outcome listened for here.
 */
#include "poker/social/login/FBLoginMediator.h"

#include "poker/tracking/Tracker.h"

namespace poker {

void FBLoginMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(FBLoginForFeaturesView::FB_LOGIN_EVENT, on(&*loginManager_, &IMobileLoginManager::login));
    loginManager_->addEventListener(MobileLoginEventType::SUCCESS_LOGIN, on(this, &FBLoginMediator::hideNotify));
    Tracker::track("fb_login_for_features", "fb-login-for-features-popup");
}

}  // namespace poker
