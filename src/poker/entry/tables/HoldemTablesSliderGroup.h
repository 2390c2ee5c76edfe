// The slider of stakes. Its owner knows where the next one is, so that the two buttons only ask for it.
#pragma once

#include "poker/toolkit/widgets/PurpleStyleSliderGroup.h"

namespace poker {

class HoldemTablesSliderGroup : public PurpleStyleSliderGroup {
public:
    static constexpr std::string_view TOUCH_BUTTON_MINUS_EVENT = "touch_button_minus_event",
                                      TOUCH_BUTTON_PLUS_EVENT = "touch_button_plus_event";

protected:
    void initialize() override {
        PurpleStyleSliderGroup::initialize();
        slider_->addEventListener(kit::END_INTERACTION, emitting(kit::END_INTERACTION));
    }
    void onMinus() override { emit(TOUCH_BUTTON_MINUS_EVENT); }
    void onPlus() override { emit(TOUCH_BUTTON_PLUS_EVENT); }
};

}  // namespace poker
