// The slider of the purple popups.
#pragma once

#include "poker/toolkit/widgets/SliderGroup.h"

namespace poker {

// Differs from the plain group only in the look it hands over; range, paging and events stay with
// the base class.
class PurpleStyleSliderGroup : public SliderGroup {
public:
    // The look keeps views of these names, which is fine for literals. The negative button offset
    // lifts both buttons above the slider's upper edge.
    PurpleStyleSliderGroup()
        : SliderGroup({.minimumTrack = "PurpleStyleSliderGroup.SLIDER_MIN_TRACK_STYLE",
                       .maximumTrack = "PurpleStyleSliderGroup.SLIDER_MAX_TRACK_STYLE",
                       .thumb = "PurpleStyleSliderGroup.SLIDER_THUMB_STYLE",
                       .minus = "PurpleStyleSliderGroup.MINUS_BUTTON_STYLE",
                       .plus = "PurpleStyleSliderGroup.PLUS_BUTTON_STYLE",
                       .ends = -5,
                       .thumbOffsetY = 4,
                       .gap = 4,
                       .buttonOffsetY = -16}) {}
};

}  // namespace poker
