// Every way from the lobby to a table, and from one table to the next.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/table/PokerModel.h"

namespace poker {

class Managers;
class PokerApp;
class TempModel;

// From the lobby the screen of the table comes first, and the way there is taken once the screen is built.
class TableEntry : public Object {
public:
    void start();
    void onLogin();         // the table kinds of the player
    void setPopupParams();  // what popups call when the player has chosen
    void onGameScreen() { step_(); }

    void playNowFromLobby();
    void findStartTableAndPlay() { onSit(pokerModel_->findStartTable()); }
    void enterToAnyTableAction();  // takes a seat, or watches where the chips are too few for one
    void enterTableAsWatcherByManagerAction(const std::string& managerId);
    void restore(const std::string& manager, const std::string& croupier);  // where the player still sits
    void offerNextHand() { offersNextHand_ = true; }                        // at the next table
    void cancel() { retry_.cancel(); }                                      // nobody waits for the link any more

private:
    using Presets = Ref<const PresetsVO>;
    template <class... Params> using Road = void (PokerModel::*)(Params...);
    void enter(const Handler& step);
    void tryToEnter();
    bool isAtTable() const;
    template <class... Params, class... Args>
    void go(Road<Params...> fromLobby, Road<Params...> fromTable, const Args&... args);
    bool choose(const Presets& presets, bool autoReserve = false);  // none: he has too few chips for any table

    void onWatch(Presets presets, bool autoReserve);
    void onSit(Presets presets);
    void onPlayNow();
    void onTournament();
    void onDashPoker();
    void watchTable(std::string manager, std::string croupier);
    void onInvitationAccepted(bool isHandled);
    void onBraceletTournament(Ref<const BraceletManagerVO> kind);
    void onTable(Ref<TableEntity> table);
    void onNoTable();
    void onStatus();

    void showBuyChipsPopup(std::string reason);
    void showBuyChipsOrSuperSalePopup();

    Handler step_;
    loop::Timer retry_;
    bool offersNextHand_ = false;

    Inject<PokerApp> app_;
    Inject<PokerModel> pokerModel_;
    Inject<DataModel> dataModel_;
    Inject<TempModel> tempModel_;
    Inject<Managers> managers_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
