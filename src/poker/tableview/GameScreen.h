// Where the player sits at a table: the table itself, his buttons, the chat and whatever others lay over it.
#pragma once

#include "poker/panel/GameControlPanel.h"
#include "poker/panel/GameScreenPart.h"
#include "poker/panel/TableActionViewMediator.h"
#include "poker/panel/chat/ChatWithDealerView.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/RateUsService.h"
#include "poker/tableview/TableView.h"

namespace poker {

class PokerModel;

// When the player moves to another table, that one slides in on a second view.
class GameScreen : public DynamicScreen {
public:
    static constexpr std::string_view ON_CREATION_COMPLETE = "onCreationComplete";

    static Ref<GameScreen> instance();  // the youngest one, while it lives
    void init() override;
    void dispose() override;

    const Ref<TableEntity>& tableModel() const { return table_; }
    void setTableModel(const Ref<TableEntity>& table);
    const Ref<TableView>& currentTableView() const { return view_; }

    std::vector<std::string_view> getAssets() const override;
    void build() override;

protected:
    void initialize() override;

private:
    void add(const Ref<GameScreenPart>& part);
    void onFrame(double seconds) { view_->update(seconds); }
    void onFelt();
    void refreshFelt() { view_->tableBackground()->updateTableBackground(); }

    void slide();
    void onSlid(const Ref<TableView>& leaving);
    void setLock(bool isLocked);
    void endLock() { setLock(false); }

    void onGameAction(const GameAction& choice);
    void onBuyin();
    void offerBuyin();
    void onAct(const Ref<PlayerEntity>& player);
    void onInvite();

    Ref<TableEntity> table_;
    Listening heard_, offers_;
    std::weak_ptr<Popup> waiting_;  // for the first table
    std::array<Ref<TableView>, 2> views_;
    Ref<TableView> view_;  // the one on show
    bool isSliding_ = false;
    loop::Timer unlock_;

    Ref<GameControlPanel> panel_;
    Ref<ChatWithDealerMediator> chat_;
    Ref<TableActionViewMediator> menu_;
    std::vector<Ref<GameScreenPart>> parts_;

    Inject<PokerModel> pokerModel_;
    Inject<IPositions> positions_;
    Inject<PopupManager> popupManager_;
    Inject<RateUsService> rateUsService_;
    Inject<NoiseOnTableService> noise_;
};

// What the model asks of the screen on show.
struct GameScreenAccess : IGameScreen {
    bool isActive() const override;
    Ref<TableEntity> table() const override;
    bool isDealerQueueEmpty() const override;
    void showDealerMessage(const std::string& message) override;
};

}  // namespace poker
