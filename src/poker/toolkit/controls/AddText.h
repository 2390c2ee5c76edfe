// Texts on the store's views: a place in design units, and never wider than it.
#pragma once

#include "poker/toolkit/controls/Factories.h"

namespace poker {

template <class L = MLabel> Ref<L> addText(display::Container& parent, std::string_view text, std::string_view style,
                                           double x, double y, double width) {
    const auto label = LabelFactory::create<L>(text, style, scaleValue(x), scaleValue(y));
    label->setWidth(scaleValue(width));
    if constexpr (std::same_as<L, MLabel>) label->mMaxWidth = scaleValue(width);
    parent.addChild(label);
    return label;
}

}  // namespace poker
