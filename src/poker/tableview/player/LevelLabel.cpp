#include "poker/tableview/player/LevelLabel.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

LevelLabel::LevelLabel()
    : background_(ImageFactory::createSlicedByTextureId(AssetID::GAME_PLAYER_LV_BG_TEXTURE,
                                                        display::Grid::three(scaleValue(2), scaleValue(2)))),
      label_(LabelFactory::createMLabel({}, "LABEL_MULLER_EXTRA_BOLD_FONT_12_FFDE00_LEFT", scaleValue(5),
                                        scaleValue(3))) {}

void LevelLabel::init() {
    addChild(background_);
    addChild(label_);
    Container::init();
}

void LevelLabel::updateLevel(double level) {
    setVisible(!std::isnan(level));  // not told yet
    label_->setText(fill(Strings::getString("PLAYER_LEVEL"), level));
    label_->validate();
    background_->setWidth(label_->width() + scaleValue(30));
}

}  // namespace poker
