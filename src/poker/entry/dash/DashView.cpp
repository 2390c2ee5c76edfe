/*
 * Builds the shared frame of the popups from a title key, which initialize looks up, and keeps an
 * arrow on either side of the title.
 */
#include "poker/entry/dash/DashView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Scale.h"

namespace poker {

DashView::DashView(std::string_view title, bool useContentFade) : BasePopupView(useContentFade), title_(title) {}

void DashView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    for (auto& arrow : arrows_) arrow = addBgDecoration("popups/rush-poker-welcome/arrow");
    initTitle("base-popup-view-title-label-5-style", Strings::getString(title_));
    initCloseButton("base-popup-view-close-button-2-style");
    hideDuringAnimation();
}

void DashView::draw() {
    BasePopupView::draw();
    // The title has to be placed first, because both arrows are set from its x and width.
    drawTitle(26);
    const double gap = scaleValue(12), y = scaleValue(36);
    setPosition(*arrows_[0], titleLbl_->x() - gap - arrows_[0]->width(), y);
    setPosition(*arrows_[1], titleLbl_->x() + titleLbl_->width() + gap, y);
}

void DashView::centre(kit::Control& control, double y) const {
    // Validated first so that its width is current. A control of 301 in a popup of 800 lands at x
    // = 249, the half being cut off.
    control.validate();
    setPosition(control, std::trunc((width() - control.width()) / 2), scaleValue(y));
}

}  // namespace poker
