#include "platform/kit/Label.h"

namespace kit {

void Label::init() {
    addChild(view_);
    Control::init();
}

void Label::setText(std::string_view text) {
    if (text == text_) return;
    text_ = text;
    invalidate(DATA);
}

void Label::setProperties(const LabelProperties& properties) {
    if (properties == properties_) return;
    properties_ = properties;
    invalidate(STYLES);
}

void Label::setFormat(const text::TextFormat& format) {
    LabelProperties changed = properties_;
    changed.format = std::make_shared<const text::TextFormat>(format);
    setProperties(changed);
}

void Label::draw() {
    view_->setText(text_);
    view_->setProperties(properties_);
    view_->setBoxWidth(explicitWidth());
    if (std::isnan(explicitWidth()) && view_->width() > maxWidth()) view_->setBoxWidth(maxWidth());
    setMeasuredSize(view_->width(), view_->height());
}

}  // namespace kit
