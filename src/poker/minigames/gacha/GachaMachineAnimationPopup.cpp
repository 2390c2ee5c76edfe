/*
 * Plays the capsule machine's clip once, closes the popup by timer and then lets the GachaSystem
 * hand out the pieces. The outcome comes with the opening parameters and only decides which end
 * picture is visible; the pieces themselves stay in the GachaSystem meanwhile.
 */
#include "poker/minigames/gacha/GachaMachineAnimationPopup.h"

#include "poker/core/screen/Scale.h"
#include "poker/core/sound/Sounds.h"
#include "poker/popups/PopupParams.h"
#include "poker/tracking/Tracker.h"

namespace poker {

// Both timers start in initialize: the popup closes after 7000 ms, the pieces follow at 7700 ms.
static constexpr double DURATION = 7000, PAUSE = 700;  // ms

void GachaMachineAnimationView::initialize() {
    clip_->setLoop(false);
    clip_->setScale(scaleValue(1, false));
    setPosition(*clip_, scaleValue(-279), scaleValue(-352));  // its middle
    addChild(clip_);
    // Each step down the clip may find nothing. The end pictures then stay as they are and the
    // clip still plays.
    const auto screen = clip_->child("spinScreen"), result = screen ? screen->child("winState") : nullptr;
    for (const bool isWon : {true, false})
        if (const auto end = result ? result->child(isWon ? "animation_true" : "animation_false") : nullptr)
            end->setVisible(isWon == isWon_);
    // Started last, when the picture of the other outcome is already hidden.
    clip_->playAll();
}

GachaMachineAnimationMediator::GachaMachineAnimationMediator(const PopupOpening& opening)
    : PopupMediator(make<GachaMachineAnimationView>(
          *opening.clips, opening.params.as<GachaMachineAnimationPopupParamsVO>().winAnimation)) {}

void GachaMachineAnimationMediator::initialize() {
    PopupMediator::initialize();
    soundManager_->play(Sounds::ZRPOKER_BIG_WIN_BRASLET);
    muteMusicService_->muteOnTime(DURATION);
    Tracker::track("gacha_machine_popup_open");
    loop::after(DURATION, on(this, &GachaMachineAnimationMediator::closeHandler));
    // The pieces come out even when somebody else has removed the popup by then.
    loop::after(DURATION + PAUSE, on(&*gachaSystem_, &GachaSystem::tryDispatchPuzzleAnimation));
}

void GachaMachineAnimationMediator::closeHandler() {
    PopupMediator::closeHandler();
    Tracker::track("gacha_machine_popup_close");
}

}  // namespace poker
