// One picture that holds many, and where they are in it.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Rectangle.h"

namespace gpu {

struct AtlasRegion {
    std::string name;
    Rectangle box;     // in pixels of the image, as written: see if it holds them
    double scale = 1;  // 2: drawn at double size, so that it stays sharp on large screens
};

struct Atlas {
    std::string name, image;  // image: the picture's file name
    std::vector<AtlasRegion> regions;
};

// None when it is no atlas description.
Ref<const Atlas> readAtlas(std::string_view name, std::string_view xml);

}  // namespace gpu
