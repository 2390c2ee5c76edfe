#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"

namespace poker {

void BaseTitlePurpleStylePopupView::initializePopup() {
    BasePurpleStylePopupView::initializePopup();
    addBgDecoration("popups/_stuff/purple-style/bg-header", display::Grid::three(11, 1))->setWidth(bg_->width());
    initTitle("BaseTitlePurpleStylePopupView.TITLE_LABEL_STYLE");
}

void BaseTitlePurpleStylePopupView::drawPopup() {
    BasePurpleStylePopupView::drawPopup();
    drawTitle(14);
}

}  // namespace poker
