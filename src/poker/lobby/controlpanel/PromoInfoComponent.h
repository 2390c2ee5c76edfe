// The button of the running promotion, with the time that is left.
#pragma once

#include "platform/kit/Label.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// One of its two looks shows: that of a usual promotion, or that of one which the server started for this player.
// Raises "triggered".
class PromoInfoComponent : public display::Container {
public:
    static constexpr std::string_view BUTTON_STYLE = "control-panel-promo-button-style",
                                      TRIGGER_BUTTON_STYLE = "control-panel-trigger-promo-button-style",
                                      LABEL_STYLE = "control-panel-promo-label-style",
                                      TRIGGER_LABEL_STYLE = "control-panel-trigger-promo-label-style";
    static constexpr double ANIMATION_TIME = 0.5;

    PromoInfoComponent();
    void setRemainingTime(double seconds);  // infinite: no countdown
    void setPromoPriorityType(std::string_view type);

private:
    struct Kind {
        Ref<MButton> button;
        Ref<kit::Label> timer;
    };
    Kind create(std::string_view buttonStyle, std::string_view timerStyle);
    static void fade(const Kind& kind, bool isShown);
    void onStateChanged(const std::string& state);

    Kind normal_, trigger_;
    std::string priorityType_;
    double timerY_ = 0;
};

}  // namespace poker
