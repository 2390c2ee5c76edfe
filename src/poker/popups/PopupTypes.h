// Which popup shows a promotion, and which one the place in a tournament. Empty: there is none.
#pragma once

#include "poker/popups/PopupParams.h"

namespace poker {

std::string promoPopupType(std::string_view promoType);
std::string braceletResultPopupType(int place, int round);

// For who has too few chips: the super sale while there is one, which is told to the trackers, else the buy menu.
struct ChipsOffer {
    std::string popup;
    Any params;
};
ChipsOffer chipsOffer(std::string_view menuReason, std::string_view saleReason = "no_money");

struct BraceletResultPopup {
    std::string popup;
    BraceletTournamentResultPopupParamsVO params;
};
// None for a tournament that the catalogue does not have.
std::optional<BraceletResultPopup> braceletResult(const Ref<const ZrBraceletTournamentEndVO>& end);

}  // namespace poker
