// Which popup shows a promotion, and which one the place in a tournament. Empty: there is none.
#pragma once

#include "poker/popups/PopupParams.h"

namespace poker {

std::string promoPopupType(std::string_view promoType);

// What a player without chips is offered: the super sale while there is one, else the buy menu. Each has a reason for
// analytics.
using OpenPopup = std::function<void(std::string_view popup, const Any& params)>;
void offerChips(const OpenPopup& open, std::string_view menuReason, std::string_view saleReason);

std::string braceletResultPopupType(int place, int round);

struct BraceletResultPopup {
    std::string popup;
    BraceletTournamentResultPopupParamsVO params;
};
// None for a tournament that the catalogue does not have.
std::optional<BraceletResultPopup> braceletResult(const Ref<const ZrBraceletTournamentEndVO>& end);

}  // namespace poker
