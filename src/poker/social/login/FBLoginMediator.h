// Stands in for a feature that only signed-in players have. It stays until the login succeeds or the player closes it.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/social/IMobileLoginManager.h"

namespace poker {

class FBLoginMediator : public PopupMediator {
public:
    void init() override;

protected:
    void initialize() override;

private:
    void onConnect() { loginManager_->login(); }

    Inject<IMobileLoginManager> loginManager_;
};

}  // namespace poker
