// The purple frame, 828 x 559.
#pragma once

#include "poker/popups/view/BasePopupView.h"

namespace poker {

// Popups build themselves in initializePopup() and lay themselves out in drawPopup(), and call the base first.
class BasePurpleStylePopupView : public BasePopupView {
public:
    static constexpr std::string_view GREEN = "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
                                      PURPLE = "BasePurpleStylePopupView.PURPLE_H55PX_BUTTON_STYLE";

    using BasePopupView::BasePopupView;

protected:
    void initialize() final;
    void draw() final;
    virtual void initializePopup();
    virtual void drawPopup() {}
};

}  // namespace poker
