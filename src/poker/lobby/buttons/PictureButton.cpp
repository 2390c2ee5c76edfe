/*
 * Stacks a loaded picture, a countdown and an invisible-until-loaded whole into one button.
 * Derived classes supply the address, the time left and the action, add their labels and then call
 * init(), which ends in a refresh(); later they call refresh() or refreshTime() on events.
 */
#include "poker/lobby/buttons/PictureButton.h"

#include "poker/core/Constants.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void PictureButton::init() {
    setVisible(false);
    setWidth(settings_.width), setHeight(settings_.height);
    const auto image =
        ImageFactory::create(DynamicTextureFactory::getTextureFromColor(settings_.width, settings_.height, 0xFF000000));
    picture_ = make<ImageLoader>(image, "");
    picture_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &PictureButton::show));
    // Index 0 keeps the picture under labels that a derived class added before calling init().
    addChildAt(image, 0);
    time_ = addLabel("", settings_.timerLabelStyle, settings_.timerLabelPos);

    const auto button = ButtonFactory::create<MCustomHitAreaButton>(on(this, &PictureButton::onTriggered), "",
                                                                    "DAILY_EVENT_LOBBY_BUTTON_STYLE");
    // The hit area spans the whole picture, and the button is added last to lie on top.
    button->setCustomHitArea(display::Rectangle{0, 0, settings_.width, settings_.height});
    addChild(button);
    refresh();
    Control::init();
}

Ref<kit::Label> PictureButton::addLabel(std::string_view text, std::string_view style, const Point& place) {
    return addLabelAt(*this, text, style, {place.x, place.y, settings_.width});
}

// An old picture stays until the new one is there; one that comes after the end is not wanted any more.
void PictureButton::refresh() {
    const std::string url = pictureUrl();
    if (url.empty()) {
        picture_->clear();
        setVisible(false);
    } else {
        picture_->loadFromUrl(url);
    }
    refreshTime();
}

void PictureButton::refreshTime() {
    // NaN fails the comparison as negative times do, so both show as 0; 90 s become 90000 ms.
    time_->setText(convertMilliseconds(leftTime() > 0 ? leftTime() * MeasurementUnits::MILLISECONDS_IN_SECOND : 0));
}

}  // namespace poker
