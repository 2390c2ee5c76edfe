// The capsule machine turns after a purchase and gives out a puzzle piece, or nothing.
#pragma once

#include "platform/clips/Clip.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

// Shows a single run of the machine. The outcome is fixed at construction, so another run needs
// another view.
class GachaMachineAnimationView : public BasePopupView {
public:
    GachaMachineAnimationView(const clips::Bundle& animation, bool isWon)
        : BasePopupView(false, false), clip_(make<clips::Clip>(animation.timeline(0))), isWon_(isWon) {}

protected:
    void initialize() override;

private:
    const Ref<clips::Clip> clip_;
    const bool isWon_;
};

// Times the popup and its sound. It does not hold the pieces, only the system that does, so they
// do not depend on how long the popup lives.
class GachaMachineAnimationMediator : public PopupMediator {
public:
    explicit GachaMachineAnimationMediator(const PopupOpening& opening);

protected:
    void initialize() override;
    void closeHandler() override;

private:
    Inject<GachaSystem> gachaSystem_;
    Inject<MuteMusicService> muteMusicService_;
};

}  // namespace poker
