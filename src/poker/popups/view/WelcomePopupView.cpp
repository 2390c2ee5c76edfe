/*
 * Lays out one welcome page: a picture across the middle, three captions under it, and a button
 * that emits START_EVENT.
 */
#include "poker/popups/view/WelcomePopupView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// Left edges of the captions. Each is 234 wide, so they cover 30 to 264, 300 to 534 and 565 to 799
// without touching.
static constexpr std::array<double, 3> COLUMNS{30, 300, 565};

std::vector<std::string_view> WelcomePopupView::getAssets(const WelcomePage& page) {
    return {"popups/_stuff/style5/popup-background-2", "popups/_stuff/style5/popup_background", page.mark,
            page.pictures};
}

void WelcomePopupView::initialize() {
    BaseMarkedTitlePopupView::initialize();
    // page_ holds string views, so the text behind them has to live until this has run.
    const auto pictures = ImageFactory::createByTextureId(page_.pictures);
    centre(*pictures, width(), 125);
    contentLayer_->addChild(pictures);
    for (std::size_t i = 0; i < COLUMNS.size(); ++i) {
        addLabel(*contentLayer_, Strings::getString(page_.captions[i]), "LABEL_MULLER_BOLD_20_FFFFFF_CENTER",
                 {.x = COLUMNS[i], .y = Strings::isJaLocale() ? 327 : 320, .width = 234}, 180);
    }
    centre(*addButton(*contentLayer_, emitting(START_EVENT), Strings::getString(page_.button),
                      "BUTTON_YELLOW_386_136_STYLE", {.width = 350}, 250),
           width(), 400);
}

}  // namespace poker
