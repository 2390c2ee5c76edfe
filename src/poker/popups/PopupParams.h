// What popups are told when they open. A handler that nobody gave does nothing.
#pragma once

#include "platform/base/Convert.h"
#include "platform/base/Handler.h"
#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/table/kinds/Invitation.h"

namespace poker {

// A Ref can hold a type that is only declared. Code that creates or reads the object must include
// its definition.
class TableEntity;
struct BraceletManagerVO;

// At the table.
struct BuyinPopupParamsVO {
    Handler callback;  // wants chips: (reason)
};
using RebuyPopupParamsVO = BuyinPopupParamsVO;
struct WaitNextHandPopupParamsVO {
    Ref<TableEntity> table;
};
struct HoldemTablesPopupParamsVO {
    Handler selectManagerAction;  // (Ref<const PresetsVO>)
};
struct ChangeTableVO {
    // The field below is a plain string, so nothing here limits it to these three values.
    static constexpr std::string_view MANUAL_OPEN_FROM_SETTINGS = "manual_open_from_settings";
    static constexpr std::string_view AUTO_OPEN_AFTER_LOADER = "auto_open_after_loader";
    static constexpr std::string_view AUTO_OPEN_AFTER_GAME = "auto_open_after_game";
    std::string reason;
};
struct DashSettingsPopupParamsVO {
    Handler enterDashCallback, buyChipsCallback;
};

// Tournaments.
struct TournamentSettingsPopupParamsVO {
    Handler enterTournamentCallback;
    Handler buyChipsCallback;  // (reason)
};
struct BraceletTournamentSettingsPopupParamsVO {
    Handler enterTournamentCallback;  // always the one of the defaults
    std::string placeOfOpening;
};
// The leaderboard congratulation is an alias of this struct, so a field changed here changes for
// both popups, and the two cannot be told apart by the type of their params.
struct TournamentEndPopupParamsVO {
    int rank = 0;
    double prize = 0;
};
using LeaderboardCongratulationPopupParamsVO = TournamentEndPopupParamsVO;
struct BraceletTournamentResultPopupParamsVO {
    Ref<const BraceletManagerVO> braceletManagerVO;
    Ref<const ZrBraceletTournamentEndVO> braceletTournamentEndVO;
};

// Questions and the connection.
struct ConnectionLostPopupParamsVO {
    Handler tryRestoreConnectionAction;
};
struct DialogMessageBoxPopupParamsVO {
    std::string yesText, noText, messageText;
    Handler yesFunction, noFunction, closeFunction;
};

// The store.
struct BuyChipsPopupParamsVO {
    // offerChips() fills this struct by position, so the order of the two fields matters.
    bool needShowPopupActionsAfterClose = false;
    std::string reason;
};
struct PromoPopupParamsVO {
    std::string reason;
    // Set by offerChips() when it opens the super sale for lack of chips; other openers get false
    // unless they say otherwise.
    bool disableFlashSale = false;
};
struct BuyCompletePopupParamsVO {
    // Must be set before any of the getters below is called, as they read through it without a
    // check.
    Ref<const ZrPaymentCompletePubActionVO> action;

    static constexpr std::string_view buyType = "chips";  // packs too
    double countBuy() const { return base::real(action->payload, "get_chips"); }
    double countAfterBuy() const { return base::real(action->user_data, "chips"); }
    // Worked out backwards: a balance of 1500 after buying 500 gives 1000. Doubles hold whole
    // numbers exactly up to 2^53, so the subtraction loses no chips below that.
    double countBeforeBuy() const { return countAfterBuy() - countBuy(); }
    double statusPoints() const { return action->got_status_points; }
};

// Events and rewards.
struct DailyEventPopupParamsVO {
    std::string reason;
};
struct GachaPopupParamsVO {
    std::string reason;
};
struct GachaMachineAnimationPopupParamsVO {
    bool winAnimation = false;
};
struct GachaWinPopupParamsVO {
    std::string collectionId, gachaId;
};
struct GetStarPopupParamsVO {
    // 0 is the default and names no star, so an opener has to set 1, 2 or 3.
    int starId = 0;  // from 1: bronze, silver, gold
    double reward = 0;
    std::string requestId;
};
struct StatusInfoPopupParamsVO {
    std::string reason;
};
struct StatusGetPopupParamsVO {
    bool firstShow = false;
    std::string getting_status_reason;
};
struct VipClubPopupVO {
    std::string reason;
    // On by default: an opener that gives only a reason leaves it true.
    bool showAnimation = true;
};

// Friends.
struct FriendsPopupParamsVO {
    Handler joinCallback;  // (manager id, croupier id)
};
struct GiftPopupParamsVO {
    std::string currentUserId;  // who gets the gift
    std::vector<std::string> allUserIds;
};
struct InvitationPopupParamsVO {
    // Shared and open to change, unlike the two friend invitations below, which can only be read
    // through their Ref.
    Ref<Invitation> invitation;
};
struct AddToFriendPopupsParamsVO {
    Ref<const AddToFriendsInvitation> invitation;
};
struct AddToFriendCompletePopupsParamsVO {
    Ref<const AddToFriendsInvitationComplete> invitation;
};
struct LeaderboardPopupParamsVO {
    static constexpr int BRACELET_TOURNAMENT_FRAME_INDEX = 2;
    // Counted from 0, so bracelets are tab 2, the same as the constant above. An opener that says
    // nothing gets the biggest pot.
    int startOpenTab = 0;  // biggest pot, hands won, bracelets
};

}  // namespace poker
