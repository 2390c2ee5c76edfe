/*
 * Runs one sign-in from the opened session to the saved account. login() opens a session under a
 * fresh number; when that succeeds, the social id and the access token are asked for side by side
 * and stored in the MobileModel. complete() collects the two answers in whichever order they come,
 * and fail() is the shared way out for errors. Each callback carries the number of its sign-in and
 * is ignored once a newer login() has begun.
 */
#include "poker/social/FBMobileLoginManager.h"

#include "poker/core/device/NativeAlert.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

using Tests = TestingFunctionsForCatchErrors;

void check(const std::function<Ref<IErrorInfo>()>& test) {
    ErrorsManager::callTest([] { return make<FullErrorReport>(); }, test);
}

}  // namespace

// Without a session of before, the network asks which account it shall be.
void FBMobileLoginManager::login() {
    if (!controller_->inited())
        return fail("No social network to log in at: it needs the setting \"appID\" and a device that supports it.");
    controller_->closeSession();
    // The number is raised before the call, so answers still on their way to an earlier login() no
    // longer match signIn_.
    controller_->openSession(on(this, &FBMobileLoginManager::onOpenSession).with(++signIn_));
}

void FBMobileLoginManager::logout() {
    mobileModel_->canChangeFbUser = true;
    emit(MobileLoginEventType::LOGOUT);
}

void FBMobileLoginManager::onOpenSession(const Ref<const device::LogInAnswer>& answer, int signIn) {
    if (signIn != signIn_) return;
    logger_->log("FBMobileLoginManager.onOpenSession >>", answer->success, answer->cancelled, answer->error);
    if (answer->success) {
        // Must come before the two requests. With 3 left over from an earlier sign-in, complete()
        // would return each time and SUCCESS_LOGIN would not be sent again.
        steps_ = 0;
        mobileModel_->canChangeFbUser = false;
        controller_->getUserId(on(this, &FBMobileLoginManager::onUserId).with(signIn));
        controller_->getAccessToken(on(this, &FBMobileLoginManager::onAccessToken).with(signIn));
    } else if (answer->cancelled) {
        controller_->closeSession();
        emit(MobileLoginEventType::CANCELED_LOGIN);
    } else {
        fail(answer->error);
    }
}

void FBMobileLoginManager::onUserId(const std::string& socId, int signIn) {
    if (signIn != signIn_) return;
    logger_->log("FBMobileLoginManager.onGotUserSocId >>", socId);
    check([&] { return Tests::checkSocId(socId); });
    mobileModel_->socId = socId;
    complete(SOCIAL_ID);
}

void FBMobileLoginManager::onAccessToken(const std::string& token, int signIn) {
    if (signIn != signIn_) return;
    logger_->log("FBMobileLoginManager.onGotAccessToken >>");  // never the token itself
    mobileModel_->fbAccessToken = token;
    complete(ACCESS_TOKEN);
}

void FBMobileLoginManager::complete(Step step) {
    // Goes on just once, when the second bit arrives: 0 to 1 returns, 1 to 3 passes. A repeated
    // answer finds 3 already there and returns. The token first, 0 to 2 to 3, works the same way.
    if (std::exchange(steps_, steps_ | step) == ALL || steps_ != ALL) return;
    // Set before the event, so that listeners already find the login in the model.
    mobileModel_->fbLogin = true;
    check([&] { return Tests::checkFbLogin(true, mobileModel_->socId()); });
    emit(MobileLoginEventType::SUCCESS_LOGIN);
}

void FBMobileLoginManager::fail(const std::string& reason) {
    logger_->error("FBMobileLoginManager >>", reason);
    const auto text = [](std::string_view name) {
        return Strings::getString("facebook_login_error_alert_" + std::string(name));
    };
    // The player reads the translated strings, such as "facebook_login_error_alert_title"; the
    // reason itself goes to the log and to the listeners.
    NativeAlert::show(text("title"), text("text"), text("button"));
    emit(MobileLoginEventType::ERROR, reason);
}

}  // namespace poker
