// Shows the levels of the bracelet tournaments as the player stands now, and takes him into the round that he chooses.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/PokerModel.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetView.h"

namespace poker {

class BraceletTournamentsCabinetMediator : public PopupOf<BraceletTournamentsCabinetView> {
public:
    // Keeps just the place of opening, which goes into the tracking of the opening.
    explicit BraceletTournamentsCabinetMediator(const BraceletTournamentSettingsPopupParamsVO& params)
        : placeOfOpening_(params.placeOfOpening) {}

protected:
    void initialize() override;

private:
    void welcome();
    void requestUser();
    void onChips();
    void showLevels();
    void onShown();
    // Keeps the order of the catalogue's first rounds. The view takes the last fitting level for
    // the highest, so that order has to rise.
    std::vector<BuyInTournamentInfo> levels() const;
    std::string statusOf(const BraceletManagerVO& round0) const;

    void startRound0();
    void startRound1();
    void startRound2();
    void start(const Ref<const BraceletManagerVO>& round, std::string_view event, std::string_view reason);
    void buyChips();
    void buyTicket();
    void enableContent();
    void onBought();
    void showInfo();
    void showRating();
    void playSound(std::string soundId) { soundManager_->play(soundId); }

    const std::string placeOfOpening_;
    // The latest request for the user. requestUser clears it before it sends another.
    RequestId request_ = 0;
    // Set once showLevels has run with a built view, and not reset afterwards. Until then a change
    // of chips builds no list.
    bool hasUser_ = false;
    // Leads from showLevels to onShown, which ends the waiting animation and enables the content.
    loop::Timer shown_;
    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<StoreSystem> storeSystem_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
