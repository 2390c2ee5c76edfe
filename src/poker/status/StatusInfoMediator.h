// Fetches the player's status points and follows them while the popup is open.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/status/StatusInfoView.h"

namespace poker {

class StatusInfoMediator : public PopupOf<StatusInfoView> {
public:
    explicit StatusInfoMediator(const StatusInfoPopupParamsVO& params) : reason_(params.reason) {}
    void free() override;

protected:
    Ref<StatusInfoView> makeView() override { return make<StatusInfoView>(reason_); }
    void initialize() override;

private:
    void onAnswer();
    void onChips();
    void show();

    // Handed to the view for its hint clicks and sent with the event tracked at opening.
    const std::string reason_;
    // Kept for free(), which withdraws the callback of a request still under way.
    RequestId request_ = 0;
    // Set once the answer has met a finished view; until then onChips() leaves the view alone.
    bool isAnswered_ = false;

    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<StatusInfoDataService> statuses_;
};

}  // namespace poker
