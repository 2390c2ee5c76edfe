// The purple frame with a title on a strip of its own.
#pragma once

#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

class BaseTitlePurpleStylePopupView : public BasePurpleStylePopupView {
public:
    using BasePurpleStylePopupView::BasePurpleStylePopupView;

protected:
    void initializePopup() override;
};

}  // namespace poker
