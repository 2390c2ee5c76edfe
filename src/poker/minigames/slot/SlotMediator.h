// Runs the slot machine: pays each spin with a free one first, lets the reels run until the server has decided, and
// sells new spins when none is left.
#pragma once

#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/minigames/slot/SlotView.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupMediator.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// Holds what one visit to the machine has to remember between events: the packs on offer, the win
// so far, the ids of requests and a few flags. The listeners hooked up in initialize() drive the
// rest. The numbers of spins live in the data model, where paySpin() lowers them ahead of the
// server's answer.
class SlotMediator : public PopupOf<SlotView> {
public:
    void init() override;
    void free() override;

protected:
    Ref<SlotView> makeView() override;
    void initialize() override;

private:
    void listenToControls();
    void listenToReels();
    void showLastWinner();
    void showStatus();
    void showSpins(bool animation = false);
    double spinsLeft() const { return double(dataModel_->spins) + dataModel_->freeSpins; }

    void onLeverPulled();
    // The button looks pressed while the lever is below the middle. Automatic movements send no
    // such event, so onSpinButton() releases the button itself.
    void onLeverMoved(bool isDown) { view_->spinBtn()->setSelected(isDown); }
    void onSpinTouch(display::TouchEvent& event);
    void onSpinButton();
    void onStopButton();

    void spin();
    void paySpin();
    void onAnswer(const Value& answer);
    void onRollChange(std::size_t index);
    void onRollsChange();
    void complete();

    void buySpins(const Ref<const PokerPriceVO>& pack);
    void trackPack(const PokerPriceVO& pack) const;
    void onSpinsBought(double count);
    void onPaymentCompleted();

    void onPayTable();
    void onStatusButton();
    void onEvent() { view_->initPayTableButton(slotEventsSystem_->enabled()); }

    Records<PokerPriceVO> packs_;  // the smallest first
    RequestId request_ = 0, stateRequest_ = 0;
    double totalWin_ = 0;
    // isStopRequested_ and isHintPending_ wait for onAnswer() and complete(), which clear them as
    // they read them; isBuying_ holds until the payment event.
    bool isBuying_ = false, isStopRequested_ = false, isHintPending_ = false, isFreeSpin_ = false;
    Inject<DataModel> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<SlotAnswerProcessor> answers_;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
    Inject<ISlotEventsSystem> slotEventsSystem_;
    Inject<UpdateControlPanelController> controlPanel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
