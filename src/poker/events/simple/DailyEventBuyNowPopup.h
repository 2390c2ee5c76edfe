// An event that sells one thing.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/store/StoreSystem.h"

namespace poker {

class DailyEventBuyNowView : public EventPopupView {
public:
    DailyEventBuyNowView() : EventPopupView({700, 558, {.width = 700, .height = 558}}) {}
    const Ref<MButton> yesButton = make<MButton>();

protected:
    void build() override;
};

// Joins the view to the store; the price decides both whether the button works and what is bought.
class DailyEventBuyNowMediator : public PopupOf<DailyEventBuyNowView, EventPopupMediator> {
public:
    using PopupOf::PopupOf;

protected:
    void initialize() override;
    // Disabled when there is no event or no price for its product; each refresh decides anew.
    void refresh() override { view_->yesButton->setEnabled(price() != nullptr); }

private:
    // Null without an event, so callers have to check it.
    Ref<const PokerPriceVO> price() const;
    void buy();

    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
