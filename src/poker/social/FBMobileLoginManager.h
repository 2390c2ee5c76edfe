// Opens the player's session in the social network and keeps who he is there.
#pragma once

#include "poker/model/MobileModel.h"
#include "poker/social/FBMobileController.h"
#include "poker/social/IMobileLoginManager.h"

namespace poker {

class FBMobileLoginManager : public IMobileLoginManager {
public:
    void login() override;
    void logout() override;

private:
    enum Step : std::uint32_t { SOCIAL_ID = 1, ACCESS_TOKEN = 2, ALL = 3 };
    // The number is that of the sign-in: only the latest one counts.
    void onOpenSession(const Ref<const device::LogInAnswer>& answer, int signIn);
    void onUserId(const std::string& socId, int signIn);
    void onAccessToken(const std::string& token, int signIn);
    void complete(Step step);
    void fail(const std::string& reason);

    std::uint32_t steps_ = 0;
    int signIn_ = 0;
    Inject<FBMobileController> controller_;
    Inject<MobileModel> mobileModel_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
