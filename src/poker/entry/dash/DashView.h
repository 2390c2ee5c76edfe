// What the dash popups share: the frame, and the title between two arrows.
#pragma once

#include "poker/popups/view/BasePopupView.h"

namespace poker {

class DashView : public BasePopupView {
public:
    DashView(std::string_view title, bool useContentFade);

protected:
    void initialize() override;
    void draw() override;
    void drawCloseButton() override { place(*closeBtn_, {.x = 783, .y = -4}); }
    void centre(kit::Control& control, double y) const;  // a design unit

private:
    std::string title_;
    std::array<Ref<display::DisplayObject>, 2> arrows_;
};

}  // namespace poker
