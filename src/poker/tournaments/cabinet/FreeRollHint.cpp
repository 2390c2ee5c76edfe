/*
 * Builds the bubble once, then fits a status card and the text into it as one centred row each
 * time setStatusId is called.
 */
#include "poker/tournaments/cabinet/FreeRollHint.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double WIDTH = 355, CARD_WIDTH = 120, CARD_HEIGHT = 74, GAP = 14;

}  // namespace

FreeRollHint::FreeRollHint() {
    addSliced(*this, "popups/bracelet_tournaments_cabinet/hint/hint-bg", display::Grid::nine({7, 7, 2, 2}),
              {.width = WIDTH, .height = HEIGHT});
    addImage(*this, "popups/bracelet_tournaments_cabinet/hint/hint-arrow", {.x = 160, .y = HEIGHT - 1});
    addChild(card_);
    // The text gets 355 - 120 - 3 * 14 = 193 units: a gap at either edge and one beside the card.
    text_ = addLabel(*this, Strings::getString("bracelet_tournament_free_roll_hint"),
                     "LABEL_MULLER_BLACK_FONT_24_342646_LEFT", {}, WIDTH - CARD_WIDTH - 3 * GAP);
    setTouchable(false);
}

void FreeRollHint::setStatusId(std::string_view statusId) {
    card_->setCardsType(statusId);
    // A status may yield no card; the text is then centred alone, and there is no first child to
    // measure.
    const bool hasCard = card_->numChildren() > 0;
    if (hasCard) card_->setScale(scaleValue(CARD_WIDTH) / card_->getChildAt(0)->width());
    // The label must be laid out before its width and height are read below.
    text_->validate();
    const double card = hasCard ? scaleValue(CARD_WIDTH + GAP) : 0;
    const double left = std::trunc((scaleValue(WIDTH) - card - text_->width()) / 2);
    setPosition(*card_, left, scaleValue((HEIGHT - CARD_HEIGHT) / 2));
    setPosition(*text_, left + card, std::trunc((scaleValue(HEIGHT) - text_->height()) / 2));
}

}  // namespace poker
