// Congratulates on a prize of a sit-and-go or of the day's leaderboard.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"

namespace poker {

class TournamentEndView;

class TournamentEndMediator : public PopupMediator {
public:
    explicit TournamentEndMediator(const TournamentEndPopupParamsVO& params);
    void free() override;

protected:
    TournamentEndMediator(const Ref<TournamentEndView>& view, const TournamentEndPopupParamsVO& params);
    void initialize() override;
    virtual void onContinue();
    virtual void showBalance();

private:
    TournamentEndPopupParamsVO params_;
};

class LeaderboardCongratulationMediator : public TournamentEndMediator {
public:
    explicit LeaderboardCongratulationMediator(const LeaderboardCongratulationPopupParamsVO& params);

protected:
    void onContinue() override;
    void showBalance() override {}  // has nothing to wait for
};

}  // namespace poker
