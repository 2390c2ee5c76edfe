/*
 * Puts two titled cards side by side, with an upright arrow and a caption between them. init
 * builds everything and keeps the two cards; setCards only swaps what they show, so it needs init
 * to have run.
 */
#include "poker/status/CardsStatusesPanel.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double CARD_WIDTH = 240, CARD_HEIGHT = 149, CARD_SCALE = 0.825, CARD_Y = 50;
constexpr double CURRENT_X = 32, NEXT_X = 556, ARROW_X = 510, ARROW_HEIGHT = 144;

}  // namespace

void CardsStatusesPanel::init() {
    current_ = addCard("STATUS_INFO_CURRENT_STATUS_TEXT", CURRENT_X);
    next_ = addCard("STATUS_INFO_NEXT_STATUS_TEXT", NEXT_X);
    addArrow();
    Container::init();
}

Ref<StatusCard> CardsStatusesPanel::addCard(std::string_view titleKey, double x) {
    addLabel(*this, Strings::getString(titleKey), "LABEL_MULLER_BOLD_20_FFFFFF_CENTER",
             {.x = x, .y = 16, .width = CARD_WIDTH}, CARD_WIDTH);
    const auto card = addPiece(*this, make<StatusCard>(), {.x = x, .y = CARD_Y});
    card->setScale(CARD_SCALE);
    return card;
}

// A rail with a tip that is drawn in two halves.
void CardsStatusesPanel::addArrow() {
    // top stays in design units for addSliced, while middle is scaled because it is set on the
    // pictures directly. The rail starts at 50 + (149 - 144) / 2 = 52.5, and its centre is that of
    // the cards, 50 + 74.5 = 124.5 before scaling.
    const double top = CARD_Y + (CARD_HEIGHT - ARROW_HEIGHT) / 2, middle = scaleValue(CARD_Y + CARD_HEIGHT / 2);
    addSliced(*this, "popups/status-info/arrow/arrow-line", display::Grid::three(8, 8, true),
              {.x = ARROW_X, .y = top, .height = ARROW_HEIGHT});
    const auto upper = addImage(*this, "popups/status-info/arrow/arrow-front", {.x = ARROW_X + 9});
    const auto lower =
        addPiece(*this, ImageFactory::createByTextureId("popups/status-info/arrow/arrow-front", false, true));
    // The upper half ends at the middle and the lower one begins there, so the tip sits on the
    // cards' centre line.
    upper->setY(middle - upper->height());
    setPosition(*lower, upper->x(), middle);
    // Centring in a height of 2 * middle puts the text's centre on middle.
    centreInHeight(*addLabel(*this, Strings::getString("STATUS_INFO_GET_STATUS_POINTS_TEXT"),
                             "LABEL_MULLER_BLACK_22_FFFFFF_SHADOW_CENTER", {.x = 264, .width = 255}, 230),
                   2 * middle);
}

void CardsStatusesPanel::setCards(std::string_view currentId, std::string_view nextId) {
    current_->setCardsType(currentId);
    next_->setCardsType(nextId);
}

}  // namespace poker
