// Which popup shows a promotion, and which one the place in a tournament. Empty: there is none.
#pragma once

namespace poker {

std::string promoPopupType(std::string_view promoType);
std::string braceletResultPopupType(int place, int round);

}  // namespace poker
