// Popups that have arrived, each on a screen of its own, with the local backend's catalogue.
#pragma once

#include "Picture.h"
#include "poker/popups/PopupMediator.h"

namespace pictures {

void startWithCatalogue(const Setting& setting, std::string_view room = "lobby");
Ref<display::DisplayObject> pagesOf(const Setting& setting, const std::vector<Ref<poker::PopupMediator>>& popups);

}  // namespace pictures
