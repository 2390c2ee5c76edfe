// What popups are told when they open.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct BraceletManagerVO;
struct ZrBraceletTournamentEndVO;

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
struct BraceletTournamentResultPopupParamsVO {
    Ref<const BraceletManagerVO> braceletManagerVO;
    Ref<const ZrBraceletTournamentEndVO> braceletTournamentEndVO;
};
struct GiftPopupParamsVO {
    std::string currentUserId;  // who gets the gift
    std::vector<std::string> allUserIds;
};

}  // namespace poker
