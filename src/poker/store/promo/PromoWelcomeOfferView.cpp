/*
 * Shows a card for each price of the promotion in one row, ordered by price. The cards draw
 * themselves and report their own taps, so this view adds no buy button.
 */
#include "poker/store/promo/PromoWelcomeOfferView.h"

#include "poker/store/promo/PromoWelcomeOfferPriceItem.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void PromoWelcomeOfferView::build() {
    display::Grid plain = display::Grid::three(22, 47);
    plain.tiled = true;
    initBg("popups/promo/bg-big-violet", plain, {.width = 856});
    addBgDecoration("popups/promo-welcome-offer/bg", {}, {.x = 30, .y = 122});
    initCloseButton("base-popup-view-close-button-action-style", display::Point{-20, 20});
    constexpr Column COLUMN{80, 696};
    addLine(COLUMN, Strings::getString("promo_welcome_offer_title"), "PromoWelcomeOfferView.TITLE_STYLE", 25);
    addLine(COLUMN, Strings::getString("promo_welcome_offer_limited_offer_label"),
            "PromoWelcomeOfferView.SALE_LABEL_STYLE", 60);

    // Sorts a copy, so prices_ keeps its order. Cards of the same price stay in the order they
    // came in.
    Records<PokerPriceVO> cards = prices_;
    std::ranges::stable_sort(cards, {}, [](const auto& price) { return price->price; });
    // Cards are 250 wide at steps of 270, which leaves a gap of 20. Three stand at 33, 303 and
    // 573, and the last ends at 823 of 856.
    for (std::size_t i = 0; i < cards.size(); ++i)
        addPiece(*contentLayer_, make<PromoWelcomeOfferPriceItem>(cards[i]),
                 {.x = 33 + 270 * static_cast<double>(i), .y = 124});
}

}  // namespace poker
