// The way to a bracelet: the player's gold bars, and the two rounds of the buy-in level that he chooses.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/widgets/LabelWithBgImage.h"
#include "poker/tournaments/BarsPanel.h"
#include "poker/tournaments/cabinet/BraceletTournamentsArrow.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetViewData.h"
#include "poker/tournaments/cabinet/BraceletTournamentsSliderGroup.h"
#include "poker/tournaments/cabinet/FreeRollHint.h"

namespace poker {

// Holds the cabinet's data and the index of the level on show, and turns the player's taps into
// events for whoever listens. A move of the slider runs through onSlider to showLevel. The level
// on show then decides what a tap means: isCovered and onRound2 both ask
// currentBuyInTournamentInfo instead of keeping an answer of their own. The view starts no round
// and sells nothing itself.
class BraceletTournamentsCabinetView : public BasePopupView {
public:
    // What the player wants, at the level that is shown.
    static constexpr std::string_view START_ROUND_0_EVENT = "START_ROUND_0_EVENT",
                                      START_ROUND_1_EVENT = "START_ROUND_1_EVENT",
                                      START_ROUND_2_EVENT = "START_ROUND_2_EVENT", BUY_CHIPS_EVENT = "BUY_CHIPS_EVENT",
                                      BUY_TICKET_EVENT = "BUY_TICKET_EVENT", SHOW_INFO_EVENT = "SHOW_INFO_EVENT",
                                      SHOW_RATING_EVENT = "SHOW_RATING_EVENT";

    BraceletTournamentsCabinetView() : BasePopupView(false) {}
    static std::vector<std::string_view> getAssets();

    // Once it is initialized, and with one level at least. Shows the level that suits the player best.
    void setBraceletTournamentsCabinetViewData(const BraceletTournamentsCabinetViewData& data);
    const BuyInTournamentInfo& currentBuyInTournamentInfo() const;
    // Switches touch for the content layer alone; whatever does not lie on that layer keeps its
    // own setting.
    void setContentEnabled(bool enabled) { contentLayer_->setTouchable(enabled); }

    const Ref<BraceletTournamentsSliderGroup> sliderGroup = make<BraceletTournamentsSliderGroup>();
    // Empty after construction, since the constructor creates neither; don't use them before the
    // view is initialized.
    Ref<MButton> round1Button, round2Button;

protected:
    void initialize() override;

private:
    void addHead();
    void addBuyIn();
    void addRounds();
    Ref<MButton> addButton(const Handler& tap, std::string_view style, double x, double y);
    Ref<LabelWithBgImage> addPlate(std::string_view text, std::string_view background, double x);

    int startLevel() const;
    // The cast drops a fraction, so a slider value of 1.9 would still show level 1.
    void onSlider() { showLevel(static_cast<int>(sliderGroup->current())); }
    void showLevel(int index);
    void showPrizes(const BuyInTournamentInfo& level);
    void showWays(const BuyInTournamentInfo& level);
    std::string barsMessage(int winnable) const;

    // Chips equal to the buy-in are enough. With a ticket to round 0 the buy-in counts as 0, so
    // even an empty balance covers it.
    bool isCovered() const { return data_.chips >= currentBuyInTournamentInfo().buyIn(); }
    void onRound1();
    // One button with two meanings: with a ticket in hand it starts round 2, without one it asks
    // to buy the ticket.
    void onRound2() { emit(currentBuyInTournamentInfo().canStartRound2 ? START_ROUND_2_EVENT : BUY_TICKET_EVENT); }

    BraceletTournamentsCabinetViewData data_;
    // -1 is no index into the list of levels: none has been shown yet.
    int shownIndex_ = -1;

    const Ref<BarsPanel> bars_ = make<BarsPanel>();
    Ref<MLabel> barsMessage_, buyIn_, free_;
    Ref<MLabel> round1Place_, round1Award_;
    std::array<Ref<MLabel>, 3> round2Awards_;
    Ref<LabelWithBgImage> round1Complete_, needRound1_;
    const Ref<BraceletTournamentsArrow> arrow_ = make<BraceletTournamentsArrow>();
    const Ref<FreeRollHint> hint_ = make<FreeRollHint>();
};

}  // namespace poker
