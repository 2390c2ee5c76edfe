#include "poker/entry/WireEntry.h"

#include "poker/entry/buyin/BuyinMediator.h"
#include "poker/entry/buyin/NewBuyinMediator.h"
#include "poker/entry/dash/DashPokerWelcomeMediator.h"
#include "poker/entry/dash/DashSettingsMediator.h"
#include "poker/entry/tables/HoldemTablesMediator.h"
#include "poker/entry/waitnexthand/WaitNextHandMediator.h"

namespace poker {

void wireEntry(Injector& injector) {
    definePopups(injector, {
                               {"holdem-tables-popup", told<HoldemTablesMediator, HoldemTablesPopupParamsVO>},
                               {"buyin-popup", told<BuyinMediator, BuyinPopupParamsVO>},
                               {"rebuy-popup", told<RebuyMediator, BuyinPopupParamsVO>},
                               {"new-buyin-popup", told<NewBuyinMediator, BuyinPopupParamsVO>},
                               {"new-rebuy-popup", told<NewRebuyMediator, BuyinPopupParamsVO>},
                               {"wait-next-hand-popup", told<WaitNextHandMediator, WaitNextHandPopupParamsVO>},
                               {"dash_settings_popup", told<DashSettingsMediator, DashSettingsPopupParamsVO>, 0.9},
                               {"dash_welcome_popup", told<DashPokerWelcomeMediator, DashSettingsPopupParamsVO>, 0.9,
                                PopupMotion::NONE, WelcomePopupView::getAssets(DashPokerWelcomeMediator::PAGE)},
                           });
}

}  // namespace poker
