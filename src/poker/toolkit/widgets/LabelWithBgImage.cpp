/*
 * Centres a label on a background picture and redraws when the label reports a new size.
 */
#include "poker/toolkit/widgets/LabelWithBgImage.h"

#include "platform/display/Stage.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

LabelWithBgImage::LabelWithBgImage(const Ref<display::DisplayObject>& backgroundImage, std::string_view labelStyle)
    : label(make<kit::Label>(labelStyle)), background_(backgroundImage) {
    addChild(background_);
    addChild(label);
    label->addEventListener(display::RESIZE, on(this, &LabelWithBgImage::onResize));
}

void LabelWithBgImage::draw() {
    // The label's size is read below, so it has to be up to date first.
    label->validate();
    setPosition(*label, (width() - label->width()) / 2, (height() - label->height()) / 2 + labelOffsetY);
    // At a scale of 1, a text of 120 on a width of 100 gives a plate of 125 at x = -12.5.
    background_->setWidth(std::max(width(), label->width() + scaleValue(5)));
    background_->setHeight(height());
    background_->setX((width() - background_->width()) / 2);
}

}  // namespace poker
