/*
 * Fills the dash popup with one picture strip, three captions and a play button. Pictures and
 * captions are placed once in initialize(), while the button is centred again at every draw.
 */
#include "poker/entry/dash/DashPokerWelcomeView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

namespace {

// Named once, so that the texture listed in getAssets() is the one initialize() shows.
constexpr std::string_view PICTURES = "popups/rush-poker-welcome/text-up";

struct Caption {
    std::string_view text;
    double x;
};
// Left edges before scaling. Each caption is 234 wide, so the first ends at 264 and leaves 36
// before the second at 300.
constexpr Caption CAPTIONS[] = {
    {"rush_poker_welcome_1st_label", 30}, {"rush_poker_welcome_2nd_label", 300}, {"rush_poker_welcome_3rd_label", 565}};

}  // namespace

std::vector<std::string_view> DashPokerWelcomeView::getAssets() {
    return {"popups/_stuff/style5/popup-background-2", "popups/_stuff/style5/popup_background",
            "popups/rush-poker-welcome/arrow", PICTURES};
}

void DashPokerWelcomeView::initialize() {
    DashView::initialize();
    const auto pictures = ImageFactory::createByTextureId(PICTURES);
    setPosition(*pictures, std::trunc((width() - pictures->width()) / 2), scaleValue(125));
    contentLayer_->addChild(pictures);
    for (const auto& [text, x] : CAPTIONS) {
        const auto caption = LabelFactory::createMLabel(Strings::getString(text), "LABEL_MULLER_BOLD_20_FFFFFF_CENTER");
        // Narrower than the caption's box of 234, which keeps the texts of neighbouring captions
        // further apart.
        caption->mMaxWidth = scaleValue(180);
        // Japanese captions sit 7 lower than the others.
        place(*caption, {.x = x, .y = Strings::isJaLocale() ? 327 : 320, .width = 234});
        contentLayer_->addChild(caption);
    }
    playBtn_ =
        ButtonFactory::create(on(this, &DashPokerWelcomeView::onPlay),
                              Strings::getString("rush_poker_welcome_button_text"), "BUTTON_YELLOW_386_136_STYLE");
    place(*playBtn_, {.width = 350});
    contentLayer_->addChild(playBtn_);
}

// Only the button's width is set in initialize(); its position is settled here, after the base
// class has drawn.
void DashPokerWelcomeView::draw() {
    DashView::draw();
    centre(*playBtn_, 400);
}

}  // namespace poker
