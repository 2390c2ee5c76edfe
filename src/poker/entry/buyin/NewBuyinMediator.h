// Buying in, in the new design: with both standing options, which the player finds again at his next tables.
#pragma once

#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

class NewRebuyMediator : public PopupOf<NewBuyinView, BaseBuyinMediator> {
public:
    using PopupOf::PopupOf;

protected:
    void initialize() override;
    double startAmount() const override;
    void onBounds() override;
    bool autoFillin() const override;
    void updateSettings() override;

private:
    void onAutoRebuy();
    void onAutoTopOff();
    Value choice(const PreferenceToggle& toggle) const;

    Inject<FlashParamsService> flashParams_;
};

struct NewBuyinMediator : NewRebuyMediator {
    explicit NewBuyinMediator(const BuyinPopupParamsVO& params) : NewRebuyMediator(params, BUYIN) {}
};

}  // namespace poker
