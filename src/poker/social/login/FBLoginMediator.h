// Stands in for a feature that only signed-in players have. It stays until the login succeeds or the player closes it.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/social/login/FBLoginForFeaturesView.h"

namespace poker {

class FBLoginMediator : public PopupOf<FBLoginForFeaturesView> {
protected:
    void initialize() override;

private:
    Inject<IMobileLoginManager> loginManager_;
};

}  // namespace poker
