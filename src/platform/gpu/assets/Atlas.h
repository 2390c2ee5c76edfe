// One picture that holds many, and where they are in it.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Rectangle.h"

namespace gpu {

struct Atlas {
    std::string name, image;                                 // image: the picture's file name
    std::vector<std::pair<std::string, Rectangle>> regions;  // in pixels of the image, as written: see if it holds them
};

// None when it is no atlas description.
Ref<const Atlas> readAtlas(std::string_view name, std::string_view xml);

}  // namespace gpu
