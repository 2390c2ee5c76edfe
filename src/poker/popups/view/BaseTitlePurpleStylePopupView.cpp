/*
 * Puts a header strip and a title on the purple frame.
 */
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"

namespace poker {

void BaseTitlePurpleStylePopupView::initializePopup() {
    BasePurpleStylePopupView::initializePopup();
    // The strip copies the width of bg_, so the base has to set that up first.
    addBgDecoration("popups/_stuff/purple-style/bg-header", display::Grid::three(11, 1))->setWidth(bg_->width());
    initTitle("BaseTitlePurpleStylePopupView.TITLE_LABEL_STYLE", {}, 14);
}

}  // namespace poker
