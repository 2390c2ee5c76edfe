#include "poker/tableview/cards/CardView.h"

#include "poker/assets/AssetID.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

CardView::CardView(const Ref<gpu::Texture>& back)
    : card_(make<Card>(back)), highlight_(ImageFactory::createByTextureId(AssetID::CARDS_LIGHT_CARDS_TEXTURE)) {
    setPosition(*highlight_, scaleValue(-52), scaleValue(-69));
    refreshHighlight();
    Context::eventDispatcher().addEventListener(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE,
                                                on(this, &CardView::refreshHighlight));
}

void CardView::init() {
    addChild(highlight_);
    addChild(card_);
    Container::init();
}

void CardView::highlight(bool isInBestHand) {
    isInBestHand_ = isInBestHand;
    refreshHighlight();
}

void CardView::refreshHighlight() { highlight_->setVisible(isInBestHand_ && settings_->highlightCombinations); }

}  // namespace poker
