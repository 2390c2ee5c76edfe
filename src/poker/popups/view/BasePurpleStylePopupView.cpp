/*
 * Fixes the order in which a purple popup is built and drawn, so that subclasses fill in only
 * initializePopup() and drawPopup().
 */
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

void BasePurpleStylePopupView::initialize() {
    initializePopup();
    hideDuringAnimation();
}

void BasePurpleStylePopupView::draw() {
    BaseView::draw();
    drawTitle();
    drawPopup();
    drawFrame();
}

void BasePurpleStylePopupView::initializePopup() {
    initBg("popups/_stuff/purple-style/bg", display::Grid::nine({11, 11, 1, 537}), {.width = 828});
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
}

}  // namespace poker
