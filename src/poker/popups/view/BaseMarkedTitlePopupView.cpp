/*
 * Builds the large frame from two stacked pictures, with marks, title and a round close button.
 */
#include "poker/popups/view/BaseMarkedTitlePopupView.h"

#include "poker/strings/Strings.h"

namespace poker {

BaseMarkedTitlePopupView::BaseMarkedTitlePopupView(std::string_view title, std::string_view mark, bool useContentFade)
    : BasePopupView(useContentFade), title_(title), mark_(mark) {}

void BaseMarkedTitlePopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitleMarks(mark_, 48);
    // The key becomes text here, when the view is built, and not in the constructor.
    initTitle("base-popup-view-title-label-5-style", Strings::getString(title_), 26);
    initRoundCloseButton({5, -4});
    hideDuringAnimation();
}

}  // namespace poker
