// The winner of round 2 sees his gold bars grow into a bracelet.
#pragma once

#include "poker/core/sound/Sounds.h"
#include "poker/tournaments/result/BraceletTournamentResultMediator.h"

namespace poker {

class BraceletTournamentResult1stR2View : public BraceletTournamentResultView {
public:
    static constexpr std::string_view GOT_BRACELET_EVENT = "gotBraceletEvent";
    using BraceletTournamentResultView::BraceletTournamentResultView;
    void setBars(int haveBars, int newBars);  // the new ones come one after the other

protected:
    double headerScale() const override { return 0.7; }

private:
    void onNewBars(int all);
};

class BraceletTournamentResult1stR2Mediator : public BraceletTournamentResultMediator {
public:
    using BraceletTournamentResultMediator::BraceletTournamentResultMediator;

protected:
    Ref<BraceletTournamentResultView> makeView() override {
        return winner_ = make<BraceletTournamentResult1stR2View>(params_);
    }
    void initialize() override;
    void playSounds() override { celebrate(Sounds::ZRPOKER_ROUND_2_WIN, 5000); }

private:
    void onBracelet();
    void showBracelet();
    void showRest();

    Ref<BraceletTournamentResult1stR2View> winner_;
};

}  // namespace poker
