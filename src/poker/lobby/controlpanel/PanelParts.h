// What the panel's parts about the player are built from.
#pragma once

#include "poker/layout/Descriptions.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

// Takes taps and shows nothing.
inline Ref<MButton> tapArea(const Handler& onTap, const Rectangle& area) {
    const auto button = ButtonFactory::create(onTap);
    setPosition(*button, area.x, area.y);
    button->setWidth(area.width), button->setHeight(area.height);
    return button;
}

inline Ref<MLabel> panelLabel(const PanelLabelDescription& place, std::string_view text = {}) {
    const auto label = LabelFactory::createMLabel(text, place.style, place.x, place.y);
    label->setWidth(place.width);
    label->mMaxWidth = place.width;
    return label;
}

}  // namespace poker
