// The slider over the levels of the cabinet.
#pragma once

#include "poker/toolkit/widgets/SliderGroup.h"

namespace poker {

// Gives the common slider the look of the cabinet and nothing more: the constructor passes the
// names of the pieces and their offsets, and all behaviour stays with SliderGroup.
class BraceletTournamentsSliderGroup : public SliderGroup {
public:
    // Designated initializers must keep the order in which the struct declares its fields.
    BraceletTournamentsSliderGroup()
        : SliderGroup({.minimumTrack = "bracelet-tournaments-slider-min-track",
                       .maximumTrack = "bracelet-tournaments-slider-max-track",
                       .thumb = "bracelet-tournaments-slider-thumb",
                       .minus = "bracelet-tournaments-slider-minus-button",
                       .plus = "bracelet-tournaments-slider-plus-button",
                       .thumbOffsetY = -10,
                       .gap = 5,
                       .buttonOffsetY = -12}) {}
};

}  // namespace poker
