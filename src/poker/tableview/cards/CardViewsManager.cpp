/*
 * Builds five cards on one shared back and keeps them in a centred row. start() makes the
 * transparent row visible while hiding its cards, and showCardsOnTable() opens as many as it has
 * faces for.
 */
#include "poker/tableview/cards/CardViewsManager.h"

#include "poker/assets/AssetID.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/core/screen/Scale.h"

namespace poker {

CardViewsManager::CardViewsManager() {
    const auto back = inject<AssetsProxy>()->getTexture(AssetID::CARD_BACK_TEXTURE);
    interval_ = (back ? back->width() : 0) + scaleValue(5, false);
    for (int i = 0; i < 5; ++i) addChild(cards_.emplace_back(make<CardView>(back)));
    setAlpha(0);
}

void CardViewsManager::start() {
    setAlpha(1);
    for (std::size_t i = 0; i < cards_.size(); ++i) {
        cards_[i]->setAlpha(0);
        cards_[i]->setBlackout(0);
        cards_[i]->setRotationY(0);
        place(i);
    }
}

void CardViewsManager::showCardsOnTable(const std::vector<Ref<gpu::Texture>>& faces) {
    for (std::size_t i = 0; i < std::min(faces.size(), cards_.size()); ++i) {
        cards_[i]->setFace(faces[i]);
        cards_[i]->setRotationY(180);
        cards_[i]->setAlpha(1);
        place(i);
    }
}

void CardViewsManager::place(std::size_t index) {
    // Index 2 is the middle of the row: at an interval of 100 the cards lie -200, -100, 0, 100 and
    // 200 from tableCardsPosX.
    setPosition(*cards_[index], (static_cast<double>(index) - 2) * interval_ + positions_->tableCardsPosX,
                positions_->tableCardsPosY);
}

}  // namespace poker
