#include "poker/vip/WireVip.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/vip/VipClubCabinetMediator.h"
#include "poker/vip/VipClubPromoMediator.h"

namespace poker {

namespace {

// Members go to their cabinet, and for a day those whose membership has just ended.
Ref<PopupMediator> vipClub(const PopupOpening& opening) {
    const auto params = opening.params.as<VipClubPopupVO>();
    const auto club = inject<VipClubSystem>();
    const bool isStranger = !(inject<IDataModelReader>()->vipExpiration > 0) || club->nonActiveDayInCount() > 1;
    Ref<PopupMediator> mediator;
    if (club->isActive() || !isStranger) mediator = make<VipClubCabinetMediator>(params);
    else if (club->currentPriceVO()) mediator = make<VipClubPromoMediator>(params);
    else return nullptr;  // there is nothing to sell
    mediator->useShowAnimation = params.showAnimation;
    return mediator;
}

}  // namespace

void wireVip(Injector& injector) {
    injector.map<VipClubSystem>();
    injector.mapShared<IVipClubSystem, VipClubSystem>();
    definePopups(injector, {{.type = "vip-club-popup", .build = vipClub}});
}

}  // namespace poker
