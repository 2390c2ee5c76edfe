// Lies over a tournament table until the first hand: which tournament it is, its prizes, and who is still missing.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/tournaments/waiting/MissingPlayersPanel.h"

namespace poker {

// One look for each kind of tournament.
struct WaitingStartTournamentData {
    struct Prize {
        std::string_view caption, captionStyle, amountStyle;
        std::string amount;
        double x = 0, width = 0;  // design units
    };
    std::string_view background, plate = {}, title, titleStyle;  // pictures, a text and its look
    double titleY = 0;
    std::vector<Prize> prizes = {};
};

class WaitingStartTournamentView : public BasePopupView {
public:
    explicit WaitingStartTournamentView(const WaitingStartTournamentData& data) : BasePopupView(false), data_(data) {}
    void setPlayers(int count) { missing_->setPlayers(count); }

protected:
    void initialize() override;

private:
    const WaitingStartTournamentData data_;
    const Ref<MissingPlayersPanel> missing_ = make<MissingPlayersPanel>();
};

}  // namespace poker
