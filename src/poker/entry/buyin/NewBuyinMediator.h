// Buying in, in the new design: with both standing options, which the player finds again at his next tables.
#pragma once

#include "poker/entry/buyin/BaseBuyinMediator.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

class NewRebuyMediator : public BaseBuyinMediator {
public:
    explicit NewRebuyMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose = REBUY)
        : BaseBuyinMediator(params, purpose) {}

protected:
    Ref<BasePopupView> makeView() override;
    void initialize() override;
    void onBounds() override;
    bool autoFillin() const override;
    void updateSettings() override;

private:
    void onAutoRebuy();
    void onAutoTopOff();
    Value choice(const PreferenceToggle& toggle) const;

    Ref<PreferenceToggle> autoTopOff_;
    Inject<FlashParamsService> flashParams_;
};

struct NewBuyinMediator : NewRebuyMediator {
    explicit NewBuyinMediator(const BuyinPopupParamsVO& params) : NewRebuyMediator(params, BUYIN) {}
};

}  // namespace poker
