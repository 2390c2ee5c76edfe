/*
 * Pairs a card with a light that shows only while the card is in the best hand and the setting
 * allows it. highlight() and the settings event both end in refreshHighlight(), so a change of
 * either takes effect at once.
 */
#include "poker/tableview/cards/CardView.h"

#include "poker/assets/AssetID.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

CardView::CardView(const Ref<gpu::Texture>& back)
    : highlight_(addImage(*this, AssetID::CARDS_LIGHT_CARDS_TEXTURE, {.x = -52, .y = -69})),
      card_(addPiece(*this, make<Card>(back))) {
    refreshHighlight();
    Context::eventDispatcher().addEventListener(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE,
                                                on(this, &CardView::refreshHighlight));
}

void CardView::highlight(bool isInBestHand) {
    isInBestHand_ = isInBestHand;
    refreshHighlight();
}

void CardView::refreshHighlight() { highlight_->setVisible(isInBestHand_ && settings_->highlightCombinations); }

}  // namespace poker
