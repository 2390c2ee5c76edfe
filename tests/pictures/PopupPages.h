// Popups that have arrived, each on a screen of its own, with the local backend's catalogue.
#pragma once

#include "Picture.h"
#include "platform/base/Value.h"
#include "poker/popups/PopupMediator.h"

namespace pictures {

// The change is made to the login data before the game reads them.
void startWithCatalogue(const Setting& setting, const std::function<void(Value&)>& change = {});
Ref<display::DisplayObject> pagesOf(const Setting& setting, const std::vector<Ref<poker::PopupMediator>>& popups);

}  // namespace pictures
