/*
 * Works on display trees: one helper moves everything in a container to whole coordinates, the
 * other captures an object as a single picture.
 */
#include "poker/toolkit/tools/DisplayTree.h"

#include "platform/base/Numbers.h"
#include "platform/display/Capture.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void roundCoordinates(display::Container& container) {
    for (std::size_t i = 0; i < container.numChildren(); ++i) {
        const auto child = container.getChildAt(i);
        // Rounds within each parent; the container passed in keeps its own position.
        setPosition(*child, base::roundHalfUp(child->x()), base::roundHalfUp(child->y()));
        if (auto* inner = dynamic_cast<display::Container*>(child.get())) roundCoordinates(*inner);
    }
}

Ref<display::Container> cacheToSprite(display::DisplayObject& object, const std::optional<display::Point>& place) {
    const display::Rectangle bounds = object.getBounds(&object);
    const auto picture = ImageFactory::create(gpu::Texture::fromBitmap(display::capture(object)));
    // The bounds are in the object's own space: content that begins at (-5, 3) keeps that offset
    // in the sprite.
    setPosition(*picture, place ? place->x : bounds.x, place ? place->y : bounds.y);
    const auto sprite = make<display::Container>();
    sprite->addChild(picture);
    return sprite;
}

}  // namespace poker
