// The player's chips and the button that sells more.
#pragma once

#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

// Raises "triggered".
class ChipsInfoComponent : public display::Container {
public:
    static constexpr std::string_view BUTTON_STYLE = "control-panel-get-chips-button-style",
                                      BG_BUTTON_STYLE = "control-panel-get-chips-bg-button-style",
                                      LABEL_STYLE = "control-panel-get-chips-label-style";

    ChipsInfoComponent();
    void setChips(double value, bool animate = false);  // an animated number runs from the one that shows

private:
    Ref<PokerChipsCounterController> counter_;
};

}  // namespace poker
