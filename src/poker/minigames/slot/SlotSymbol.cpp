/*
 * Draws one picture as a stack of copies, which setBlur() spreads along the vertical to make it
 * look fast.
 */
#include "poker/minigames/slot/SlotSymbol.h"

#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void SlotSymbol::init() {
    for (auto& copy : copies_) {
        copy = ImageFactory::create(nullptr);
        addChild(copy);
    }
    setBlur(0);
    Container::init();
}

void SlotSymbol::setTexture(const Ref<gpu::Texture>& texture) {
    for (const auto& copy : copies_) {
        copy->setTexture(texture);
        copy->setVisible(texture != nullptr);
        copy->readjustSize();
    }
}

// The copies together are about as opaque as one sharp picture.
void SlotSymbol::setBlur(double length) {
    constexpr double FAINT = 0.2;
    // A double, so that i / last is a fraction: a length of 60 puts the nine copies from -30 to
    // 30, 7.5 apart.
    const double last = copies_.size() - 1;
    for (std::size_t i = 0; i < copies_.size(); ++i) {
        copies_[i]->setY(length * (i / last - 0.5));
        // Nine layers of 0.2 cover 1 - 0.8^9, about 0.87; when sharp, the first copy alone is
        // seen.
        copies_[i]->setAlpha(length > 0 ? FAINT : i == 0 ? 1 : 0);
    }
}

}  // namespace poker
