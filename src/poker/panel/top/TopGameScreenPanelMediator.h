// Carries out what the buttons along the top ask for, and shows how far missions and events have come.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/panel/GameScreenPart.h"
#include "poker/panel/top/TopGameScreenPanelView.h"
#include "poker/popups/PopupManager.h"

namespace poker {

class ChatWithDealerMediator;
class PokerModel;
class TableActionViewMediator;
struct DailyEventVO;

class TopGameScreenPanelMediator : public GameScreenPart {
public:
    TopGameScreenPanelMediator(Ref<TableActionViewMediator> menu, Ref<ChatWithDealerMediator> chat)
        : menu_(std::move(menu)), chat_(std::move(chat)) {}
    void init() override;
    void setTableModel(const Ref<TableEntity>&) override { refreshActivity(); }

private:
    void onMenu(const gpu::Point& place);
    void onSlot(double lastBlink);
    void onGetChips();
    void onSettings();
    void onMissions();
    void onEvent();

    void onShown();
    void refreshMissions();
    void refreshEvent();
    void refreshActivity();
    std::optional<bool> isActive(const DailyEventVO& event) const;  // none: as it was

    Ref<TableActionViewMediator> menu_;
    Ref<ChatWithDealerMediator> chat_;
    const Ref<TopGameScreenPanelView> panel_ = make<TopGameScreenPanelView>();
    Inject<PopupManager> popupManager_;
    Inject<IDataModelReader> dataModel_;
    Inject<PokerModel> pokerModel_;
};

}  // namespace poker
