#include "poker/social/login/FBLoginMediator.h"

#include "poker/social/login/FBLoginForFeaturesView.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void FBLoginMediator::init() {
    setView(make<FBLoginForFeaturesView>());
    PopupMediator::init();
}

void FBLoginMediator::initialize() {
    PopupMediator::initialize();
    view()->addEventListener(FBLoginForFeaturesView::FB_LOGIN_EVENT, on(this, &FBLoginMediator::onConnect));
    loginManager_->addEventListener(MobileLoginEventType::SUCCESS_LOGIN, on(this, &FBLoginMediator::hideNotify));
    Tracker::track("fb_login_for_features", "fb-login-for-features-popup");
}

}  // namespace poker
