// Tells the panel which hand the user holds, and takes it away when others need its place.
#pragma once

#include "poker/model/SettingsModel.h"
#include "poker/panel/GameScreenPart.h"
#include "poker/panel/ranking/PlayerCardsCombinationView.h"

namespace poker {

class PlayerCardsCombinationMediator : public GameScreenPart {
public:
    void init() override;
    void setTableModel(const Ref<TableEntity>& table) override;

private:
    void onShown();
    void onTouch(display::TouchEvent& event);
    void onRaisePanel(bool isOpen);
    void onCombination(const Ref<PokerCombinationData>& combination);  // or none
    void hideTable() { panel_->tableOfCombinations()->setVisible(false); }
    void refresh() { panel_->setVisible(settings_->highlightCombinations && !isRaising_); }

    const Ref<PlayerCardsCombinationView> panel_ = make<PlayerCardsCombinationView>();
    bool isRaising_ = false;
    Inject<SettingsModel> settings_;
};

}  // namespace poker
