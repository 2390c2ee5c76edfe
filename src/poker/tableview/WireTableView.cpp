#include "poker/tableview/WireTableView.h"

#include "poker/popups/IPopupManager.h"
#include "poker/social/IInviteSNFriendToGameService.h"
#include "poker/tableview/bets/BetViewFactory.h"
#include "poker/tableview/player/TableGiftsView.h"

namespace poker {

void wireTableView(Injector& injector) {
    injector.map<BetViewFactory>();
    injector.map<TableGiftViewFactory>();

    // Until their features bring better ones.
    injector.map<IInviteSNFriendToGameService>();
    injector.map<IPopupManager>();
}

}  // namespace poker
