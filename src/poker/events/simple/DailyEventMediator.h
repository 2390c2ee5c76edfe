// Runs the popup of an event that has none of its own.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/simple/DailyEventView.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class DailyEventMediator : public PopupOf<DailyEventView, EventPopupMediator> {
public:
    DailyEventMediator(const DailyEventLook& look, const DailyEventPopupParamsVO& params)
        : PopupOf(params), look_(look) {}

protected:
    Ref<DailyEventView> makeView() override { return make<DailyEventView>(look_); }
    void initialize() override;
    void refresh() override { view_->update(); }

private:
    void choose(const std::string& side);

    const DailyEventLook& look_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
