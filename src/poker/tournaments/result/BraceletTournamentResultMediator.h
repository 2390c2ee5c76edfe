// Takes the player on from the result of a bracelet tournament: into another one, or back to the lobby.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/PokerModel.h"

namespace poker {

class BraceletTournamentResultView;

class BraceletTournamentResultMediator : public PopupMediator {
public:
    explicit BraceletTournamentResultMediator(const BraceletTournamentResultPopupParamsVO& params);
    void free() override;

protected:
    BraceletTournamentResultMediator(const Ref<BraceletTournamentResultView>& view,
                                     const BraceletTournamentResultPopupParamsVO& params);
    void initialize() override;
    void closeHandler() override;
    virtual void playSounds() {}  // of the first places
    void celebrate(std::string_view soundId, double milliseconds);

    std::string trackerPlace() const;                            // the popup's id, as the analytics write it
    Ref<const BraceletManagerVO> getManagerVO(int round) const;  // at the level that was played
    void goToTournamentAndNotifyClose(int round);
    void trackStart(std::string_view event, int round, std::initializer_list<std::pair<std::string, Value>> more = {});

    const BraceletTournamentResultPopupParamsVO params_;

private:
    void update();
    bool hasFreeTicket() const;
    void onPlayAgain();
    void onBuyChips();
    void onBuyTicket();
    void onPaymentCompleted(bool isSold);
    void onPaymentSuccess();
    void playSound(std::string soundId) { soundManager_->play(soundId); }

    const Ref<BraceletTournamentResultView> view_;
    Ref<const PokerPriceVO> ticket_;  // sells the entry to round 2
    bool buysTicket_ = false;
    Inject<IDataModelReader> dataModel_;
    Inject<PokerModel> pokerModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
