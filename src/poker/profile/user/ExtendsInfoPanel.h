// The tabs of a profile: statistics, bracelets and status.
#pragma once

#include "poker/profile/user/TournamentsPanel.h"
#include "poker/toolkit/widgets/TabFrame.h"

namespace poker {

class ExtendsInfoPanel : public kit::Control {
public:
    explicit ExtendsInfoPanel(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}
    void setCanGoToTournament(bool can) { tournaments_->setCanGoToTournament(can); }

protected:
    void initialize() override;

private:
    void addTab(const Ref<kit::Control>& content);
    void onTab();
    void showTab();

    const Ref<const UsersProfilePopupParamsVO> profile_;
    // In tab order; showTab compares these positions with the strip's selected index.
    std::vector<Ref<display::Container>> tabs_;
    // Made with the panel and not in initialize(), so setCanGoToTournament() has an object to call
    // at any time. It takes profile_, which therefore has to be declared before it.
    Ref<TournamentsPanel> tournaments_ = make<TournamentsPanel>(profile_);
    Ref<TabFrame> strip_;
};

}  // namespace poker
