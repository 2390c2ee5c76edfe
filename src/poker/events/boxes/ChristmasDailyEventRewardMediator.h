// Lets the player take one of three boxes, and shows what he has missed.
#pragma once

#include "poker/events/boxes/ChristmasDailyEventRewardView.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class ChristmasDailyEventRewardMediator : public PopupOf<ChristmasDailyEventRewardView> {
public:
    explicit ChristmasDailyEventRewardMediator(const DailyEventPopupParamsVO&) {}

protected:
    void initialize() override;

private:
    void onSelect();
    void onOpened();
    void onFailed() { view_->showResults(nullptr); }

    Inject<ServerConnector> serverConnector_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
