// Knows whether the player is a member of the VIP club, and what a membership costs.
#pragma once

#include "platform/base/Numbers.h"
#include "poker/model/DataModel.h"

namespace poker {

struct IVipClubSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_VIP_STATE_EVENT = "CHANGE_VIP_STATE_EVENT";
    static constexpr double DAY = 86400;

    virtual void initialize() {}  // after each login
    virtual void onTimer() {}     // looks again

    // The window in the lobby comes once a day.
    virtual bool needShowPopupInLobby() const { return false; }
    virtual void popupHasShowInLobby() {}
    virtual int nonActiveDayInCount() const { return 0; }  // days on which the game was started without a membership

    virtual bool isActive() const { return serverTime_->getServerTime() < dataModel_->vipExpiration; }
    double leftDays() const { return std::ceil((dataModel_->vipExpiration - serverTime_->getServerTime()) / DAY); }
    Ref<const PokerPriceVO> currentPriceVO() const {  // none: no subscription is sold at his level
        const auto& levels = dataModel_->vipConfig();
        const auto level = levels ? levels->getConfigById(dataModel_->vipLevel) : nullptr;
        return level ? dataModel_->getPriceVO(base::toInt32(level->subscriptionId)) : nullptr;
    }

protected:
    Inject<IDataModelReader> dataModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
