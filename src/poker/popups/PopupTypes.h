// Which popup shows a promotion, and which one the place in a tournament. Empty: there is none.
#pragma once

#include "poker/popups/PopupParams.h"

namespace poker {

std::string promoPopupType(std::string_view promoType);
std::string braceletResultPopupType(int place, int round);

struct BraceletResultPopup {
    std::string popup;
    BraceletTournamentResultPopupParamsVO params;
};
// None for a tournament that the catalogue does not have.
std::optional<BraceletResultPopup> braceletResult(const Ref<const ZrBraceletTournamentEndVO>& end);

}  // namespace poker
