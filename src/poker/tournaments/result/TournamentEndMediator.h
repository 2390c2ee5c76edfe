// Congratulates on a prize of a sit-and-go or of the day's leaderboard.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/tournaments/result/TournamentEndView.h"

namespace poker {

class TournamentEndMediator : public PopupOf<TournamentEndView> {
public:
    explicit TournamentEndMediator(const TournamentEndPopupParamsVO& params) : params_(params) {}
    void init() override;
    void free() override;

protected:
    void initialize() override;
    virtual void track(std::string_view what) const;
    virtual void showBalance();

private:
    void onContinue();

    const TournamentEndPopupParamsVO params_;
};

class LeaderboardCongratulationMediator : public TournamentEndMediator {
public:
    using TournamentEndMediator::TournamentEndMediator;

protected:
    Ref<TournamentEndView> makeView() override;
    void track(std::string_view what) const override;
    void showBalance() override {}  // has nothing to wait for
};

}  // namespace poker
