// Opens the chest of an event. What was put into it by purchases is counted up before the player's eyes.
#pragma once

#include "poker/events/rewards/EasterDailyEventRewardMediator.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

class DailyEventRewardView : public EasterDailyEventRewardView {
public:
    using EasterDailyEventRewardView::EasterDailyEventRewardView;

protected:
    std::string backgroundName() const override;
    void addAmount() override;

private:
    Ref<PokerChipsCounterController> extra_;
};

class DailyEventRewardMediator : public EasterDailyEventRewardMediator {
public:
    explicit DailyEventRewardMediator(const DailyEventPopupParamsVO& params);

protected:
    Ref<EasterDailyEventRewardView> makeView() override { return make<DailyEventRewardView>(look_); }
    void initialize() override;
    void collect() override;

private:
    std::string eventName_;
    Inject<NeedAnimationsModel> seen_;
};

}  // namespace poker
