/*
 * Adds an animated arrow to the button if the constructor asked for it. Without that, arrow_ stays
 * null and draw() and dispose() do only the base's work.
 */
#include "poker/lobby/buttons/LobbyButton.h"

#include "platform/motion/Clock.h"
#include "poker/assets/AssetID.h"
#include "poker/core/screen/Scale.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void LobbyButton::initialize() {
    MButton::initialize();
    setAutoFlatten(!useNewArrow_);
    if (!useNewArrow_) return;
    arrow_ = FrameAnimationFactory::createByTexturesId(AssetID::LOBBY_PAD_ARROW_NEW_ARROW_TEXTURES, 4, true);
    // The frames advance only while the clock holds the arrow, so dispose() must take it off
    // again.
    motion::mainClock().add(arrow_);
}

void LobbyButton::draw() {
    MButton::draw();
    if (!arrow_) return;
    const bool isPhone = inject<IPositions>()->type == "PHONE";
    addPiece(*this, arrow_, {.x = isPhone ? 2 : -22, .y = isPhone ? -42 : -62});  // stays on top of new skins
}

void LobbyButton::dispose() {
    if (arrow_) motion::mainClock().remove(arrow_);
    MButton::dispose();
}

}  // namespace poker
