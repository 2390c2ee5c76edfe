#include "poker/tableview/player/PlayerInfoPanel.h"

#include "poker/assets/AssetID.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

PlayerInfoPanel::PlayerInfoPanel()
    : background_(ImageFactory::createByTextureId(AssetID::GAME_PLAYER_BACK_TEXTURE)),
      winnerBorder_(ImageFactory::createByTextureId(AssetID::GAME_PLAYER_WINNER_BORDER_TEXTURE)) {
    setPosition(*winnerBorder_, scaleValue(-28), scaleValue(-32));
    winnerBorder_->setAlpha(0);
}

void PlayerInfoPanel::init() {
    addChild(background_);
    addChild(winnerBorder_);
    Container::init();
}

void PlayerInfoPanel::setVip(bool vip) {
    background_->setTexture(ImageFactory::theme()->getTexture(vip ? AssetID::GAME_PLAYER_BACK_VIP_TEXTURE
                                                                  : AssetID::GAME_PLAYER_BACK_TEXTURE));
}

void PlayerInfoPanel::setState(std::string_view state) {
    state_ = state;
    winnerBorder_->setAlpha(state_ == WINNER_STATE ? 1 : 0);
}

}  // namespace poker
