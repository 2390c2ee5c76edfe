#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

PurpleStylePreferenceToggle::PurpleStylePreferenceToggle(std::string_view title, std::string_view leftLabel,
                                                         std::string_view rightLabel, Value left, Value right)
    : PreferenceToggle(title, leftLabel, rightLabel, std::move(left), std::move(right),
                       "PurpleStylePreferenceToggle.TITLE_LABEL_STYLE", "PurpleStylePreferenceToggle.BUTTON_STYLE",
                       "PurpleStylePreferenceToggle.BUTTON_STYLE") {}

void PurpleStylePreferenceToggle::init() {
    trough_ = ImageFactory::createSlicedByTextureId("popups/_stuff/purple-style/toggle/bg",
                                                    inPixels(display::Grid::three(8, 1)));
    trough_->setWidth(scaleValue(270));
    addChild(trough_);
    for (const auto& button : {leftButton, rightButton}) button->setWidth(std::trunc(scaleValue(135.2, false)));
    PreferenceToggle::init();
}

void PurpleStylePreferenceToggle::draw() {
    PreferenceToggle::draw();
    setPosition(*trough_, leftButton->x() - scaleValue(3), leftButton->y() - scaleValue(3));
}

}  // namespace poker
