// The purple frame with a title on a strip of its own.
#pragma once

#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

class BaseTitlePurpleStylePopupView : public BasePurpleStylePopupView {
public:
    using BasePurpleStylePopupView::BasePurpleStylePopupView;
    ClassNames styleClasses() const override {
        return {"BaseTitlePurpleStylePopupView", "BasePurpleStylePopupView", "BasePopupView", "BaseView"};
    }

protected:
    void initializePopup() override;
    void drawPopup() override;
};

}  // namespace poker
