// What the panel's parts about the player are built from. Places are pixels.
#pragma once

#include "poker/layout/Descriptions.h"
#include "poker/lobby/controlpanel/CircleProgressBar.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// Takes taps and shows nothing.
inline void addTapArea(display::Container& parent, const Handler& onTap, const Rectangle& area) {
    const auto button = addAt(parent, ButtonFactory::create(onTap), area);
    button->setWidth(area.width), button->setHeight(area.height);
}

inline Ref<CircleProgressBar> addRing(display::Container& parent, const UserInfoDescription::Progress& look,
                                      const Point& place, const Handler& onStage) {
    const auto ring = addAt(parent, make<CircleProgressBar>(look.backId, look.fillId, look.radius), place);
    ring->addEventListener(CircleProgressBar::STAGE_SHOWN, onStage);
    ring->setTouchable(false);
    return ring;
}

}  // namespace poker
