// Takes the player on from the result of a bracelet tournament: into another one, or back to the lobby.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/PokerModel.h"
#include "poker/tournaments/TournamentUtil.h"
#include "poker/tournaments/result/BraceletTournamentResultView.h"

namespace poker {

class BraceletTournamentResultMediator : public PopupOf<BraceletTournamentResultView> {
public:
    explicit BraceletTournamentResultMediator(const BraceletTournamentResultPopupParamsVO& params) : params_(params) {}
    void free() override;

protected:
    Ref<BraceletTournamentResultView> makeView() override { return make<BraceletTournamentResultView>(params_); }
    void initialize() override;
    void closeHandler() override;
    virtual void playSounds() {}  // of the first places
    void celebrate(std::string_view soundId, double milliseconds);

    std::string trackerPlace() const;                            // the popup's id, as the analytics write it
    Ref<const BraceletManagerVO> getManagerVO(int round) const;  // at the level that was played
    void goToTournamentAndNotifyClose(int round);
    void trackStart(std::string_view event, int round, const TournamentUtil::Fields& more = {}) {
        TournamentUtil::track(event, trackerPlace(), getManagerVO(round), more);
    }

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

    Ref<const PokerPriceVO> ticket_;  // sells the entry to round 2
    bool buysTicket_ = false;
    Inject<IDataModelReader> dataModel_;
    Inject<PokerModel> pokerModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
