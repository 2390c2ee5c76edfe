/*
 * Builds the event button from one or two faces, each a button with a progress bar laid over it,
 * and a sparkle on top. The constructors add the faces first and the sparkle after them, and the
 * other methods count on both being there. Progress goes to the bars of all faces, so a hidden
 * face is up to date when setActive brings it out.
 */
#include "poker/panel/top/TopGameEventButtonComponent.h"

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void TopGameEventButtonComponent::addFace(std::string_view style, std::string_view edge, std::string_view edgeBg,
                                          const EventSliderExtra& area) {
    Face face{ButtonFactory::create(emitting(kit::TRIGGERED), {}, style), std::string(edge), std::string(edgeBg), area};
    // The button must have its size now, because addBar centres the bar by it.
    face.button->validate();
    addChild(face.button);
    addBar(face);
    // The list keeps a copy, so the face goes in only after addBar has given it its bar.
    faces_.push_back(face);
}

// Also replaces a bar when the event's picture changes; on the first call there is none to remove.
void TopGameEventButtonComponent::addBar(Face& face) {
    const EventSliderExtra& area = face.area;
    if (face.bar) face.bar->removeFromParent(true);
    face.bar = make<MEasterProgressBar>(
        face.edge, face.edgeBg, imageId_,
        SliderArea{scaleValue(area.sliderY), scaleValue(area.sliderHeight), scaleValue(area.sliderWidth)},
        scaleValue(area.sliderImageHeight), scaleValue(area.sliderImageWidth));
    // A bar made anew for a hidden face must stay hidden too.
    face.bar->setVisible(face.button->visible());
    // Centred on the button: a width of 100 and a picture of 60 leave 20 on the left.
    setPosition(*face.bar, std::round((face.button->width() - scaleValue(area.sliderImageWidth)) / 2),
                std::round((face.button->height() - scaleValue(area.sliderImageHeight)) / 2));
    // Right above its own button, so a replaced bar does not end up over the sparkle or the other
    // face.
    addChildAt(face.bar, getChildIndex(face.button) + 1);
}

void TopGameEventButtonComponent::addSparkle() {
    const EventButtonExtra& place = positions_->gameScreenEventButtonDisplayInfo.extra;
    sparkle_ = addAt(*this, make<LoadingGAFAnimation>(GAFAssets::BLINK), {place.animationPosX, place.animationPosY});
    sparkle_->setScaleX(place.animationScaleX);
    sparkle_->setScaleY(place.animationScaleY);
}

void TopGameEventButtonComponent::setProgressAndValue(double progress) {
    const Ref<const DailyEventVO> event = inject<IDataModelReader>()->dailyEventVO;
    // Comes before the values are set, since a new bar must be given the progress too.
    if (changes(imageId_, event ? event->imageId.value_or("") : ""))  // it may begin while the user plays
        for (Face& face : faces_) addBar(face);
    // Progress 0 shows as 0.05, 0.5 as 0.525 and 1 as 1.
    for (const Face& face : faces_) face.bar->setValue(0.05 + 0.95 * progress);  // a little shows from the start on
    if (changes(progress_, progress)) sparkle_->showAnimationTimes(1, 0);
}

void TopGameEventButtonComponent::setEnabled(bool enabled) {
    Control::setEnabled(enabled);
    faces_.front().button->setEnabled(enabled);
}

TopGameEasterButtonComponent::TopGameEasterButtonComponent() {
    const EventButtonExtra& look = positions_->gameScreenEventButtonDisplayInfo.extra;
    addFace(STYLE, look.edge, look.edgeBg, look);
    addSparkle();
}

TopGameBustButtonComponent::TopGameBustButtonComponent() {
    const BustEventButtonExtra& look = positions_->gameScreenBustEventButtonDisplayInfo.extra;
    addFace(STYLE, look.activeEdge, look.activeEdgeBg, look);
    // The order matters: setActive takes face 0 as the active look and face 1 as the grey one.
    addFace(NON_ACTIVE_STYLE, look.nonActiveEdge, look.nonActiveEdgeBg, look);
    addSparkle();
    setActive(false);
}

void TopGameBustButtonComponent::setActive(bool isActive) {
    faces_[0].setVisible(isActive);
    faces_[1].setVisible(!isActive);
}

}  // namespace poker
