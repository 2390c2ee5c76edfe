// A player's place in a round of a bracelet tournament, what it has brought him, and the ways on.
#pragma once

#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/widgets/PopupTooltip.h"
#include "poker/tournaments/BarsPanel.h"

namespace poker {

class BraceletTournamentResultView : public BasePopupView {
public:
    static constexpr std::string_view PLAY_AGAIN_EVENT = "playAgainEvent", BUY_CHIPS_EVENT = "buyChipsEvent",
                                      BUY_TICKET_EVENT = "buyTicketEvent";

    explicit BraceletTournamentResultView(const BraceletTournamentResultPopupParamsVO& params);

    virtual void setRound2PriceAndShowButton(double price);
    virtual void setBuyChipsButtonVisible(bool visible);  // in the place of "play again"
    void setContentEnabled(bool enabled) { contentLayer_->setTouchable(enabled); }

    Ref<MButton> playAgainButton, buyChipsButton, startAtButton;

protected:
    void initialize() override;
    virtual void addWays();  // what lies below the prize
    virtual double headerScale() const { return 1; }
    Ref<MButton> addButton(std::string_view text, std::string_view event, double middle);

    const Ref<BarsPanel> bars_ = make<BarsPanel>();
    static constexpr double MIDDLE = 414;  // design units

private:
    bool isPaid() const { return place_ == 1 || (isSecondRound_ && place_ <= 3); }
    std::string pictureId() const;
    void addPrize();
    Ref<PopupTooltip> addTooltip(int round);

    const int place_;
    const bool isSecondRound_;
    const double gotChips_;
    const int haveBars_;
    Ref<PopupTooltip> leftTooltip_, rightTooltip_;
};

}  // namespace poker
