// Puts a look on a control.
#pragma once

#include "platform/kit/Control.h"
#include "poker/theme/PokerTheme.h"

namespace poker {

// Looks at what the control is, not at the name of its class: so rows for classes of later features work as they are.
void applyLook(const Look& look, kit::Control& control, const PokerTheme& theme);

}  // namespace poker
