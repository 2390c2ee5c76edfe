#include "poker/tournaments/BarsPanel.h"

#include "poker/toolkit/format/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

BarsPanel::BarsPanel() {
    const auto addRow = [this](std::string_view picture) {
        std::vector<Ref<display::DisplayObject>> row;
        for (int i = 0; i < BARS_FOR_BRACELET; ++i) {
            row.push_back(ImageFactory::createByTextureId(picture));
            row.back()->setX(scaleValue(50 * i));
            addChild(row.back());
        }
        return row;
    };
    addRow("popups/bracelet_tournaments_cabinet/bar_off");
    bars_ = addRow("popups/bracelet_tournaments_cabinet/bar_you_have");
    setHaveBars(0);
}

void BarsPanel::setHaveBars(int count) {
    for (int i = 0; i < BARS_FOR_BRACELET; ++i) bars_[static_cast<std::size_t>(i)]->setVisible(i < count);
}

}  // namespace poker
