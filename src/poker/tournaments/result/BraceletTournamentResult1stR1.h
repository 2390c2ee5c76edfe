// The winner of round 1 is counted down into round 2.
#pragma once

#include "poker/core/sound/Sounds.h"
#include "poker/core/time/DeluxeTimer.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/tournaments/result/BraceletTournamentResultMediator.h"
#include "poker/tournaments/result/BraceletTournamentResultView.h"

namespace poker {

class BraceletTournamentResult1stR1View : public BraceletTournamentResultView {
public:
    static constexpr std::string_view START_ROUND_2_EVENT = "startRound2Event";
    using BraceletTournamentResultView::BraceletTournamentResultView;

    void setRemainingTime(double seconds);
    void setRound2PriceAndShowButton(double) override {}
    void setBuyChipsButtonVisible(bool) override {}

    Ref<MButton> startRoundButton;

protected:
    void addWays() override;

private:
    Ref<MLabel> timerText_, seconds_;
};

class BraceletTournamentResult1stR1Mediator : public BraceletTournamentResultMediator {
public:
    static constexpr double TIME_IN_MILLISECONDS = 30000;
    explicit BraceletTournamentResult1stR1Mediator(const BraceletTournamentResultPopupParamsVO& params)
        : BraceletTournamentResult1stR1Mediator(make<BraceletTournamentResult1stR1View>(params), params) {}

protected:
    void initialize() override;
    void playSounds() override { celebrate(Sounds::ZRPOKER_ROUND_1_WIN, 4000); }

private:
    BraceletTournamentResult1stR1Mediator(const Ref<BraceletTournamentResult1stR1View>& view,
                                          const BraceletTournamentResultPopupParamsVO& params)
        : BraceletTournamentResultMediator(view, params), view_(view) {}
    void onTick(double elapsed, double remaining);
    void startRound2();

    const Ref<BraceletTournamentResult1stR1View> view_;
    Ref<DeluxeTimer> deluxeTimer_;
};

}  // namespace poker
