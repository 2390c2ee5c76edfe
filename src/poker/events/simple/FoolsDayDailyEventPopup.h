// A contest over what the players win at the tables: the result so far, and the place that it gives.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class FoolsDayDailyEventView : public EventPopupView {
public:
    FoolsDayDailyEventView() : EventPopupView({700, 558, {.width = 700, .height = 558}}) {}
    void update();  // the figures; until then they are locked

    const Ref<MButton> yesButton = make<MButton>(), noButton = make<MButton>();

protected:
    void build() override;
    bool isReady() const override { return EventPopupView::isReady() && lock_->isLoaded(); }

private:
    Ref<ImageLoader> lock_, pointer_;
    Ref<MLabel> result_, reward_;
};

// Asks for the latest figures when it opens.
class FoolsDayDailyEventMediator : public PopupOf<FoolsDayDailyEventView, EventPopupMediator> {
public:
    using PopupOf::PopupOf;

protected:
    void initialize() override;
    bool staysForNextEvent() const override { return true; }
    void openBuyMenu(const BuyChipsPopupParamsVO& params) override {
        popupManager_->openPopup("buy-chips-popup", params);
    }

private:
    void onEventUpdated();

    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
