// Two fingers that pull the screen apart or move over it together: a secret door for developers.
#pragma once

#include "platform/display/Stage.h"
#include "platform/display/Touch.h"

namespace display {

inline constexpr std::string_view ZOOM =
    "zoom";                                     // data: how much wider the fingers lie now; below 1 they have closed in
inline constexpr std::string_view PAN = "pan";  // data: how far both went down; below 0 up

// Raises one of the two, once for each pair of fingers, as soon as it is clear what they do.
class TwoFingers : public EventDispatcher {
public:
    explicit TwoFingers(const Stage& stage) { stage.addEventListener(TOUCH, on(this, &TwoFingers::onTouch)); }

private:
    void onTouch(TouchEvent& event);

    std::vector<Touch> start_;  // of the pair
    bool told_ = false;
};

}  // namespace display
