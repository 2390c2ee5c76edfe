// The slot machine: a cabinet with three reels and a lever, the jackpot, and the spins on sale.
#pragma once

#include "poker/minigames/slot/SlotEffects.h"
#include "poker/minigames/slot/SlotHandle.h"
#include "poker/minigames/slot/SlotJackpotCounter.h"
#include "poker/minigames/slot/SlotRollsView.h"
#include "poker/minigames/slot/SpinWinChipsController.h"
#include "poker/model/records/Prices.h"
#include "poker/model/records/Record.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

// Decides nothing about a spin: it emits what the player asks for and shows what it is told. Parts
// made along with their member are there from construction on; the others are null until
// initialize() has run.
class SlotView : public BasePopupView {
public:
    static constexpr std::string_view PAY_TABLE = "pay-table", BUY = "buy",  // the pack's price
        STATUS_BUTTON_CLICK_EVENT = "STATUS_BUTTON_CLICK_EVENT";
    static std::vector<std::string_view> getAssets();

    // Offers the first three packs.
    SlotView(Records<PokerPriceVO> packs, bool isDoublePayTable)
        : BasePopupView(false, false), packs_(std::move(packs)), isDoublePayTable_(isDoublePayTable) {}

    // Null before initialize(), like both buttons below; the lever and the jackpot counter can be
    // had at once.
    const Ref<SlotRollsView>& rolls() const { return rolls_; }
    const Ref<SlotHandle>& slotHandle() const { return handle_; }
    const Ref<MButton>& spinBtn() const { return spinBtn_; }
    const Ref<MButton>& stopBtn() const { return stopBtn_; }
    const Ref<SlotJackpotCounter>& jackpotCounter() const { return jackpot_; }

    // Replaces the button that is there, so it can follow an event while the window is open.
    void initPayTableButton(bool isDoublePayTable);
    void setStatusButton(std::size_t statusId, double spinsMultiplier);
    void setLastWinner(const std::string& name, double jackpot, const std::string& photo);

    // This and disableLaunchSpin() are a pair: each sets both buttons and the lever, so that Spin
    // and Stop are never both visible after a call.
    void enableLaunchSpin();   // what it takes to spin, and no Stop
    void disableLaunchSpin();  // Stop in place of Spin
    void showArrows(bool isShown) { arrows_->setVisible(isShown); }
    // Stays until the player presses one of the packs.
    void showHint() { hint_->setVisible(true); }

    void showPaySpins(double spins, bool animation = false);
    void setTotalWin(double win);
    void celebrate(double win);  // lamps, coins, and the win counted up
    void stopWinAnimation();

protected:
    void initialize() override;

private:
    void addCabinet();
    void addReels();
    void addJackpot();
    void addLastWinner();
    void addCounters();
    void addSpinButtons();
    void addPacks();
    void onBuy(const Ref<const PokerPriceVO>& pack);

    const Records<PokerPriceVO> packs_;
    // Which pay table button initialize() makes first.
    bool isDoublePayTable_;
    Ref<SlotRollsView> rolls_;
    std::array<Ref<SlotLamp>, 3> lamps_;
    const Ref<SlotHandle> handle_ = make<SlotHandle>();
    const Ref<SlotJackpotCounter> jackpot_ = make<SlotJackpotCounter>();
    const Ref<SlotArrowAnimation> arrows_ = make<SlotArrowAnimation>();
    const Ref<HintPanel> hint_ = make<HintPanel>();
    // Made together with the reels, whose size it takes, but added to the layer after the packs.
    Ref<SlotCoins> coins_;
    Ref<MButton> spinBtn_, stopBtn_, payTableBtn_;
    const Ref<display::Container> status_ = make<display::Container>();
    const Ref<UserIcon> winnerIcon_ = make<UserIcon>(scaleValue(76));
    Ref<ImageLoader> winnerPhoto_;
    // totalWin_ is shared with win_, which hides it while a win is counted.
    Ref<kit::Label> winnerName_, winnerJackpot_, totalWin_;
    Ref<PokerChipsCounterController> spins_;
    Ref<SpinWinChipsController> win_;
};

}  // namespace poker
