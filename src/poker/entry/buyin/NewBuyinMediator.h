// Buying in, in the new design: with both standing options, which the player finds again at his next tables.
#pragma once

#include "poker/entry/buyin/BaseBuyinMediator.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

class NewBuyinView;

class NewRebuyMediator : public BaseBuyinMediator {
public:
    explicit NewRebuyMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose = REBUY);

protected:
    void initialize() override;
    void onBounds() override;
    bool autoFillin() const override;
    void updateSettings() override;

private:
    NewRebuyMediator(const Ref<NewBuyinView>& view, const BuyinPopupParamsVO& params, const BuyinPurpose& purpose);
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
