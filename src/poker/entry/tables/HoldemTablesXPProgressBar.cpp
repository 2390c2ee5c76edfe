#include "poker/entry/tables/HoldemTablesXPProgressBar.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

static constexpr double FILL_X = 3, FILL_Y = 4, LEAST = 7;  // how much of the fill always shows

void HoldemTablesXPProgressBar::initialize() {
    const auto background = ImageFactory::createSlicedByTextureId("popups/holdem-tables/progress-xp/bg",
                                                                  inPixels(display::Grid::three(7, 1)));
    background->setWidth(scaleValue(28.5));
    addChild(background);
    fill_->addChild(ImageFactory::createByTextureId("popups/holdem-tables/progress-xp/fill"));
    addPiece(*this, fill_, {.x = FILL_X, .y = FILL_Y});
    fillBox_ = fill_->getBounds(fill_.get());

    const auto line = ImageFactory::createByTextureId("popups/holdem-tables/progress-xp/line");
    line->setY(scaleValue(7));
    pointer_->addChild(line);
    pointer_->addChild(LabelFactory::createMLabel(Strings::getString(keys::HOLDEM_TABLES_XP),
                                                  "HoldemTablesXPProgressBar.XP_LABEL_STYLE", scaleValue(31)));
    pointer_->setX(scaleValue(4.2, false));
    pointer_->setPivotY(scaleValue(7));
    addChild(pointer_);
    setMeasuredSize(background->width(), background->height());
}

void HoldemTablesXPProgressBar::draw() {
    const double top = base::roundHalfUp((1 - value_) * (fillBox_.height - scaleValue(LEAST)));
    fill_->setClipRect(display::Rectangle{0, top, fillBox_.width, fillBox_.height - top});
    pointer_->setY(fill_->y() + top);
}

}  // namespace poker
