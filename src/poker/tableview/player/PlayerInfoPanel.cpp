/*
 * Shows a plate in its common or VIP texture with the winner's border over it. The border stays a
 * child all the time and is switched by its alpha.
 */
#include "poker/tableview/player/PlayerInfoPanel.h"

#include "poker/assets/AssetID.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PlayerInfoPanel::PlayerInfoPanel()
    : background_(addImage(*this, AssetID::GAME_PLAYER_BACK_TEXTURE)),
      winnerBorder_(addImage(*this, AssetID::GAME_PLAYER_WINNER_BORDER_TEXTURE, {.x = -28, .y = -32})) {
    winnerBorder_->setAlpha(0);
}

void PlayerInfoPanel::setVip(bool vip) {
    background_->setTexture(inject<AssetsProxy>()->getTexture(vip ? AssetID::GAME_PLAYER_BACK_VIP_TEXTURE
                                                                  : AssetID::GAME_PLAYER_BACK_TEXTURE));
}

void PlayerInfoPanel::setState(std::string_view state) {
    state_ = state;
    // Enabled and disabled look alike here: both put the border out.
    winnerBorder_->setAlpha(state_ == WINNER_STATE ? 1 : 0);
}

}  // namespace poker
