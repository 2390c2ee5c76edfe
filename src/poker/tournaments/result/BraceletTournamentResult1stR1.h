// The winner of round 1 is counted down into round 2.
#pragma once

#include "poker/core/sound/Sounds.h"
#include "poker/core/time/DeluxeTimer.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/tournaments/result/BraceletTournamentResultMediator.h"

namespace poker {

// Shows the winner of round 1 a countdown and a single button. The mediator below drives it,
// passing on the time left and starting round 2 on a tap or at the end of the time.
class BraceletTournamentResult1stR1View : public BraceletTournamentResultView {
public:
    static constexpr std::string_view START_ROUND_2_EVENT = "startRound2Event";
    using BraceletTournamentResultView::BraceletTournamentResultView;

    void setRemainingTime(double seconds);
    // Empty on purpose, like the next one: the base mediator calls both, but this view's addWays
    // never creates the buttons that the base versions would touch.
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
    using BraceletTournamentResultMediator::BraceletTournamentResultMediator;

protected:
    Ref<BraceletTournamentResultView> makeView() override {
        // The same view is kept under its own type, since the base knows nothing of
        // setRemainingTime.
        return winner_ = make<BraceletTournamentResult1stR1View>(params_);
    }
    void initialize() override;
    void playSounds() override { celebrate(Sounds::ZRPOKER_ROUND_1_WIN, 4000); }

private:
    void onTick(double elapsed, double remaining);
    void startRound2();

    Ref<BraceletTournamentResult1stR1View> winner_;
    Ref<DeluxeTimer> deluxeTimer_;
};

}  // namespace poker
