/*
 * Writes a player's level on a background that is stretched to the text, and hides itself while
 * the level is NaN.
 */
#include "poker/tableview/player/LevelLabel.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

LevelLabel::LevelLabel()
    : background_(addSliced(*this, AssetID::GAME_PLAYER_LV_BG_TEXTURE, display::Grid::three(2, 2))),
      label_(addLabel(*this, {}, "LABEL_MULLER_EXTRA_BOLD_FONT_12_FFDE00_LEFT", {.x = 5, .y = 3})) {}

void LevelLabel::updateLevel(double level) {
    setVisible(!std::isnan(level));  // not told yet
    label_->setText(fill(Strings::getString("PLAYER_LEVEL"), level));
    // The width read next must be that of the new text.
    label_->validate();
    background_->setWidth(label_->width() + scaleValue(30));
}

}  // namespace poker
