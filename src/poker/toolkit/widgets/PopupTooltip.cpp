#include "poker/toolkit/widgets/PopupTooltip.h"

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void PopupTooltip::initialize() {
    setTouchable(false);
    const auto bracket = ImageFactory::createByTextureId("popups/bracelet-tournament-result/brace");
    bracket->setY(scaleValue(20));
    addChild(bracket);
    const auto label = LabelFactory::createMLabel(text_, "PopupTooltip.LABEL_STYLE");
    label->setWidth(bracket->width());
    label->mMaxWidth = bracket->width() - scaleValue(10);
    addChild(label);
    label->validate();
    const display::Point size = calculateSize();
    setMeasuredSize(size.x, size.y);
}

}  // namespace poker
