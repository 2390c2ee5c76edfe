// Runs the popup of an event that has none of its own.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/simple/DailyEventView.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class DailyEventMediator : public EventPopupMediator {
public:
    DailyEventMediator(const DailyEventLook& look, const DailyEventPopupParamsVO& params)
        : EventPopupMediator(params), look_(look) {}
    void init() override { show(make<DailyEventView>(look_)); }

protected:
    void show(const Ref<DailyEventView>& view) { EventPopupMediator::show(view_ = view); }
    void initialize() override;
    void refresh() override { view_->update(); }

    const DailyEventLook& look_;

private:
    void choose(const std::string& side);

    Ref<DailyEventView> view_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
