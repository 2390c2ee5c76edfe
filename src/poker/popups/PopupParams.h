// What popups are told when they open.
#pragma once

namespace poker {

struct BuyChipsPopupParamsVO {
    bool needShowPopupActionsAfterClose = false;
    std::string reason;
};
struct PromoPopupParamsVO {
    std::string reason;
    bool disableFlashSale = false;
};
struct TournamentEndPopupParamsVO {
    int rank = 0;
    double prize = 0;
};

}  // namespace poker
