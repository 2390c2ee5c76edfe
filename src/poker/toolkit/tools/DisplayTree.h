// Helpers for whole trees of pictures.
#pragma once

#include "platform/display/Container.h"

namespace poker {

void roundCoordinates(display::Container& container);  // of everything in it, halves up

// One picture of the object as it looks now, at the place that the object's content has, or at another one.
Ref<display::Container> cacheToSprite(display::DisplayObject& object, const std::optional<display::Point>& place = {});

}  // namespace poker
