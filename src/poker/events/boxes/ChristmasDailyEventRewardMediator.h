// Lets the player take one of three boxes, and shows what he has missed.
#pragma once

#include "poker/events/boxes/ChristmasDailyEventRewardView.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class ChristmasDailyEventRewardMediator : public PopupMediator {
public:
    explicit ChristmasDailyEventRewardMediator(const DailyEventPopupParamsVO&) {}
    void init() override { setView(view_ = make<ChristmasDailyEventRewardView>()); }

protected:
    void initialize() override;

private:
    void onSelect();
    void onOpened();
    void onFailed() { view_->showResults(nullptr); }

    Ref<ChristmasDailyEventRewardView> view_;
    Inject<ServerConnector> serverConnector_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
