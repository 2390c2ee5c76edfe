/*
 * Builds the sales popup for one price: title, pictures from the network, texts, a ribbon with the
 * length of the membership, and the buy button. The order of the calls is the order of depth, so
 * the pictures have to be placed before the texts and the ribbon's words that lie over them. The
 * view does nothing itself when the buy button is tapped; the mediator listens to it once this has
 * run.
 */
#include "poker/vip/VipClubPromoView.h"

#include "platform/base/Numbers.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/vip/VipBuyComponent.h"

namespace poker {

namespace {

constexpr double MIDDLE = 414, PROMO_PATIENCE = 10000;  // texts and buttons do without the pictures

}  // namespace

void VipClubPromoView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString("VIP_ACCOUNT"));
    initWaitingAnimationMC();
    addPictures();
    addTexts();
    addRibbon();
    // Starting half its width left of MIDDLE centres the button: it runs from 304 to 524.
    buyButton = addButton(*contentLayer_, {}, buyText(*price_), "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
                          {.x = MIDDLE - 110, .y = 490, .width = 220}, 200);
    // Last, so that no picture covers it.
    contentLayer_->addChild(closeBtn_);
}

void VipClubPromoView::addPictures() {
    constexpr double STEP = 260, ICON_WIDTH = 250, Y = 292;
    std::vector<Ref<ImageLoader>> pictures;
    const auto add = [&](std::string_view name, const PictureBox& box) {
        pictures.push_back(addWebPicture(*contentLayer_, inject<UrlFactory>()->getVipImageUrl(name), box));
    };
    add("chips", {.x = 84, .y = 64, .width = 400, .height = 240});
    for (int i = 0; i < 3; ++i) {
        // Spreads the three icons evenly round MIDDLE: x is 414 - 260 - 125 = 29, then 289 and
        // 549.
        const double x = MIDDLE + (i - 1) * STEP - ICON_WIDTH / 2;
        const std::string number = std::to_string(i + 1);
        add("icon" + number, {.x = x, .y = Y, .width = ICON_WIDTH, .height = 160});
        addText(*contentLayer_, Strings::getString("vip_promo_icon_text_" + number),
                "LABEL_MULLER_BOLD_14_FFFFFF_CENTER", x, Y + 156, ICON_WIDTH);
    }
    add("ribbon", {.x = -10, .y = -10, .width = 260, .height = 206});
    waitFor(std::move(pictures), PROMO_PATIENCE);
}

void VipClubPromoView::addTexts() {
    constexpr double X = 470, WIDTH = 330;
    addText(*contentLayer_, numberToString(price_->vipDailyBonus), "LABEL_MULLER_EXTRA_BOLD_68_FFFFFF_CENTER", X, 84,
            WIDTH);
    addText(*contentLayer_, Strings::getString("VIP_BONUS_CHIPS"), "LABEL_MULLER_BOLD_ITALIC_36_FFD909_CENTER", X, 164,
            WIDTH);
    addText(
        *contentLayer_, Strings::getString("VIP_EVERY_DAY"),
        Strings::isRuLocale() ? "LABEL_MULLER_EXTRA_BOLD_42_FFFFFF_CENTER" : "LABEL_MULLER_EXTRA_BOLD_55_FFFFFF_CENTER",
        X, 208, WIDTH);
}

// "NEXT 30 DAYS", along the ribbon.
void VipClubPromoView::addRibbon() {
    const auto ribbon = make<display::Container>();
    // Whole days, the rest dropped: a duration of 30.5 days gives 30.
    const std::string days = base::numberText(std::trunc(price_->vipDuration / IVipClubSystem::DAY));
    const auto before =
        addLabel(*ribbon, Strings::getString("VIP_RIBBON_BEFORE"), "LABEL_MULLER_EXTRA_BOLD_22_FCF6E3_LEFT");
    const auto number = addLabel(*ribbon, days, "LABEL_MULLER_BLACK_50_FCF6E3_LEFT");
    const auto after =
        addLabel(*ribbon, Strings::getString("VIP_RIBBON_AFTER"), "LABEL_MULLER_EXTRA_BOLD_22_FCF6E3_LEFT");
    contentLayer_->addChild(ribbon);
    // The row is centred on the container's own origin because the rotation below turns round that
    // point; otherwise the text would swing away from the ribbon.
    centreRow({before, number, after}, 0, 0, 5);
    // Half the height up, cut to a whole number, so that labels of different sizes share a middle
    // line: a height of 35 gives -17.
    for (const auto& label : {before, number, after}) label->setY(std::trunc(-label->height() / 2));
    setPosition(*ribbon, scaleValue(88), scaleValue(68));
    ribbon->setRotation(-gradeToRadians(38));
}

}  // namespace poker
