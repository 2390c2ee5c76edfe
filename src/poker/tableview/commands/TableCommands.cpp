#include "poker/tableview/commands/TableCommands.h"

#include "platform/base/Convert.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"

namespace poker {

// The player may have left while the chips still flew.
void ShowRebuyPopupAnimationCommand::execute() {
    if (!inject<PokerModel>()->currentCroupier()) return;
    const bool fillsIn = base::looseEquals(dataModel_->split()["auto_fill_in"], 1);
    open(fillsIn ? "rebuy-popup" : "new-rebuy-popup");
}

void ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand::execute() {
    controlPanel_->setCanUpdateChips(true);
    const Ref<const PromoVO> offer = dataModel_->superSalePromoVO;
    if (!offer) return open("buy-chips-popup", BuyChipsPopupParamsVO{true, "auto_instead_nomoney"});
    open("super-sale-popup", PromoPopupParamsVO{"no_money", true});
    PromoUtil::sendPromoPopupOpenEvent(*offer, "no_money");
}

void BrAnimationCommand::execute() {
    if (!player_ || !player_->model()) return;
    player_->refreshStack();
    if (player_->model()->isYou() && !controlPanel_->canUpdateChips()) controlPanel_->setCanUpdateChips(true);
}

}  // namespace poker
