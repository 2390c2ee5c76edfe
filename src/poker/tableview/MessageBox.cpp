/*
 * Shows one message at a time in a single shared box, a rounded ground with a centred column of
 * label and button. show() replaces the text and puts that box on the current pop-up layer; hide()
 * and the button both end in close(), which takes it off again. The box itself is kept for the
 * next message.
 */
#include "poker/tableview/MessageBox.h"

#include "platform/gpu/bitmap/Drawing.h"
#include "platform/kit/PopUps.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

MessageBox::MessageBox() {
    const RelativePlacer& screen = RelativePlacer::forUI();
    const double width = screen.fromPercentWidth(30), height = screen.fromPercentHeight(20);
    setWidth(width);
    setHeight(height);
    const auto ground = make<gpu::Bitmap>(width, height);
    gpu::fillRoundedRectangle(*ground, {0, 0, width, height}, 2.5, 0xCC333333);
    addChild(ImageFactory::create(gpu::Texture::fromBitmap(ground)));

    const auto column = make<kit::LayoutGroup>();
    column->setLayout({.kind = kit::Layout::VERTICAL,
                       .gap = screen.fromPercentHeight(2.6),
                       .horizontal = kit::Place::MIDDLE,
                       .vertical = kit::Place::MIDDLE});
    column->setWidth(width);
    column->setHeight(height);
    label_ = LabelFactory::create();
    label_->applyStyle();
    // The properties are taken as a copy, so the changed set has to be handed back to the label.
    kit::LabelProperties properties = label_->properties();
    properties.wrap = true;
    label_->setProperties(properties);
    // Narrower than the box, so wrapped lines keep a margin at both sides.
    label_->setMaxWidth(width - scaleValue(20));
    column->addChild(label_);
    column->addChild(ButtonFactory::create(on(this, &MessageBox::close), "Close", "BUTTON_GREEN_165_54_STYLE"));
    addChild(column);
}

void MessageBox::show(std::string_view message) {
    auto& box = loop::shared<MessageBox>();
    box.label_->setText(message);
    kit::PopUps::current().add(self(&box), false);
}

void MessageBox::hide() { loop::shared<MessageBox>().close(); }

void MessageBox::close() { kit::PopUps::current().remove(this); }

}  // namespace poker
