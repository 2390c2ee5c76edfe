// Lets the player choose a table design once he has rated the game.
#pragma once

#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/profile/design/ChangeTableView.h"
#include "poker/table/RateUsService.h"

namespace poker {

class ChangeTableMediator : public PopupOf<ChangeTableView> {
public:
    explicit ChangeTableMediator(const ChangeTableVO& params) : reason_(params.reason) {}
    void init() override;

protected:
    void initialize() override;

private:
    void updateData();
    void onSelectTable(const TableData& table);
    void onRateUs();
    void onVipOpen();

    const std::string reason_;
    RequestId request_ = 0;
    bool needMoveToNext_ = false;  // past the design of the VIP club

    Inject<ServerConnector> serverConnector_;
    Inject<RateUsService> rateUsService_;
    Inject<IVipClubSystem> vipClubSystem_;
};

}  // namespace poker
