#include "poker/popups/view/BaseMarkedTitlePopupView.h"

#include "poker/core/screen/Scale.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double MARK_GAP = 12;  // between title and marks

BaseMarkedTitlePopupView::BaseMarkedTitlePopupView(std::string_view title, std::string_view mark, bool useContentFade)
    : BasePopupView(useContentFade), title_(title), mark_(mark) {}

void BaseMarkedTitlePopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    for (auto& mark : marks_) mark = addBgDecoration(mark_);
    initTitle("base-popup-view-title-label-5-style", Strings::getString(title_));
    initCloseButton("base-popup-view-close-button-2-style");
    hideDuringAnimation();
}

double BaseMarkedTitlePopupView::titleRoom() const {
    return BasePopupView::titleRoom() - 2 * (marks_[0]->width() + scaleValue(MARK_GAP));
}

void BaseMarkedTitlePopupView::draw() {
    BasePopupView::draw();
    drawTitle(26);
    const double gap = scaleValue(MARK_GAP), y = scaleValue(48) - std::trunc(marks_[0]->height() / 2);
    setPosition(*marks_[0], titleLbl_->x() - gap - marks_[0]->width(), y);
    setPosition(*marks_[1], titleLbl_->x() + titleLbl_->width() + gap, y);
}

}  // namespace poker
