// The strip of buttons at the bottom of the table, through which the user acts in a hand. It shows what the table's
// possible actions allow and says what was pressed; the game screen passes that on to the table.
#pragma once

#include "platform/base/Listening.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/layout/IPositions.h"
#include "poker/model/DataModel.h"
#include "poker/panel/RaiseView.h"
#include "poker/table/hand/PossibleActionsEntity.h"

namespace poker {

class PlayerEntity;
class TableEntity;
class TempModel;
class TimeoutEntity;

// What the user wants to do.
struct GameAction {
    std::string action;              // "fold", "raise" ...; empty: he only opened the raise view
    std::optional<double> bet = {};  // with "raise" and "bet": his whole bet of the street
    bool isAutoRaise = false;        // his time was over
};

// On the user's turn it has buttons to act, before it toggles that act by themselves when the turn comes, and while he
// sits out a countdown with the way back.
class GameControlPanel : public kit::Control {
public:
    static constexpr std::string_view GAME_ACTION = "onGameAction";  // the GameAction

    GameControlPanel();

    void setTableEntity(const Ref<TableEntity>& table);  // none: nothing to do
    void setEnabled(bool) override {}                    // the rules of play alone say what may be pressed

private:
    using Button = Ref<MButton>;
    struct Toggle {
        Button button, inactive;  // what stands in its place while it is not on offer
        bool PossibleActionsEntity::*isOffered, PossibleActionsEntity::*isSelected;
    };

    void buildButtons(const GameActionPanelDescription& places);
    void buildSitout(const GameActionPanelDescription& places);
    static Button create(const ButtonDescription& place, const Handler& listener, std::string_view event);

    bool isPhone() const { return positions_->type == "PHONE"; }
    PossibleActionsEntity possibleActions() const;
    void onTableChange();
    void refresh();     // waits for the cards that are being turned
    void refreshNow();  // does not
    void mirrorSelection(const PossibleActionsEntity& choice);
    void showIdle();
    void showTurn(const PossibleActionsEntity& choice);
    void showToggles(const PossibleActionsEntity& choice);
    void setCallLabels();
    void onToggle(Event& event);
    void onCardAnimationStarted();

    void configureRaise(const PossibleActionsEntity& choice);
    void openRaise(const std::string& action, bool isAutomatic);
    void closeRaise();
    void onRaisePressed(const std::string& action);
    void onShareOfPot(const std::string& kind);
    void onRaiseChange();
    void confirmRaise(bool isAutoRaise);
    void onTimeout();

    void act(const std::string& action);
    void send(const GameAction& action) { emit(GAME_ACTION, action); }

    bool isSitout() const { return sitout_->visible(); }
    void onSitout(const Ref<PlayerEntity>& player);
    void onSitoutProgress(double progress);
    void leaveSitout();
    void onBack();
    void onBackPressed();

    Inject<IPositions> positions_;
    Inject<ISoundManager> soundManager_;
    Inject<TempModel> tempModel_;
    Inject<IDataModelReader> dataModel_;
    Ref<TableEntity> table_;
    Listening heard_, countdown_;  // the second while the user sits out

    const Ref<display::Container> game_ = make<display::Container>(), sitout_ = make<display::Container>();
    const Ref<RaiseView> raiseView_ = make<RaiseView>();
    Button foldBtn_, checkBtn_, callBtn_, allinBtn_, raiseBtn_, betBtn_, dashOption_;
    Button foldOption_, checkOption_, callOption_, checkFoldBtn_, callAnyBtn_, confirmBtn_;
    std::vector<Toggle> toggles_;
    bool isRefreshing_ = false;  // the toggles change, but not by the user

    std::string raiseAction_{"raise"};  // that the confirm button sends
    bool isRaiseByUser_ = false;        // so the end of his time confirms it

    const Ref<kit::Label> sitoutLabel_ = make<kit::Label>("game-control-panel-sitout-timer-label-style");
    double sitoutTime_ = 0, secondsLeft_ = 0;
};

}  // namespace poker
