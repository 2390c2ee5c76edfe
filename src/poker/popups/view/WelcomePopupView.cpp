#include "poker/popups/view/WelcomePopupView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

static constexpr std::array<double, 3> COLUMNS{30, 300, 565};

std::vector<std::string_view> WelcomePopupView::getAssets(const WelcomePage& page) {
    return {"popups/_stuff/style5/popup-background-2", "popups/_stuff/style5/popup_background", page.mark,
            page.pictures};
}

void WelcomePopupView::initialize() {
    BaseMarkedTitlePopupView::initialize();
    const auto pictures = ImageFactory::createByTextureId(page_.pictures);
    setPosition(*pictures, std::trunc((width() - pictures->width()) / 2), scaleValue(125));
    contentLayer_->addChild(pictures);
    for (std::size_t i = 0; i < COLUMNS.size(); ++i) {
        const auto caption =
            LabelFactory::createMLabel(Strings::getString(page_.captions[i]), "LABEL_MULLER_BOLD_20_FFFFFF_CENTER");
        caption->mMaxWidth = scaleValue(180);
        place(*caption, {.x = COLUMNS[i], .y = Strings::isJaLocale() ? 327 : 320, .width = 234});
        contentLayer_->addChild(caption);
    }
    startBtn_ = ButtonFactory::create(emitting(START_EVENT), Strings::getString(page_.button),
                                      "BUTTON_YELLOW_386_136_STYLE");
    startBtn_->mMaxWidth = scaleValue(250);
    place(*startBtn_, {.width = 350});
    contentLayer_->addChild(startBtn_);
}

void WelcomePopupView::draw() {
    BaseMarkedTitlePopupView::draw();
    centre(*startBtn_, 400);
}

}  // namespace poker
