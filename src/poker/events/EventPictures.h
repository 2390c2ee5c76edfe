// Pictures from the folder of the event of the day.
#pragma once

#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

std::string eventPictureUrl(const UrlPart& name);  // empty without an event

// A place for one: clear until it arrives. The caller loads it.
Ref<ImageLoader> addEventPicture(display::Container& parent, const PictureBox& box, std::string_view url = {});

}  // namespace poker
