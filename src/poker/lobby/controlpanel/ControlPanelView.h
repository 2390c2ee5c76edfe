// The strip above the lobby, and on tablets above the table, too: who the player is, what he has, and the shortcuts.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/lobby/controlpanel/ChipsInfoComponent.h"
#include "poker/lobby/controlpanel/PromoInfoComponent.h"
#include "poker/lobby/controlpanel/StatusComponent.h"
#include "poker/lobby/controlpanel/UserInfoComponent.h"
#include "poker/popups/PopupManager.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/store/StoreSystem.h"
#include "poker/toolkit/controls/BaseView.h"

namespace poker {

// Builds itself when it is first shown; until then there is nothing to update.
class ControlPanelView : public BaseView {
public:
    static constexpr std::string_view FRIENDS_BUTTON_STYLE = "control-panel-friends-button-style",
                                      LEADERS_BUTTON_STYLE = "control-panel-leaders-button-style",
                                      INBOX_BUTTON_STYLE = "control-panel-inbox-button-style",
                                      EARN_CHIPS_BUTTON_STYLE = "control-panel-earn-chips-button-style",
                                      SETTINGS_BUTTON_STYLE = "control-panel-settings-button-style";

    explicit ControlPanelView(const Ref<display::Container>& parent) : shownIn_(parent) {}
    void show();  // on top of its parent
    void hide() { removeFromParent(); }

    void updateUserInfo();
    void updateChips(bool animate = true);
    void updateProgress(bool animate = true);
    void updateStatus(bool animate = true);
    void update();  // the promotion

protected:
    void initialize() override;

private:
    template <class T, class Place> void add(Ref<T>& part, const Place& place, const Handler& onTap);
    void onShortcut(const std::string& event, const std::string& popup);
    void onUser(const std::string& part);
    void onStatus();
    void onChips();
    void onPromo();

    std::weak_ptr<display::Container> shownIn_;
    Ref<ChipsInfoComponent> chips_;
    Ref<UserInfoComponent> user_;
    Ref<StatusComponent> status_;
    Ref<PromoInfoComponent> promo_;

    Inject<IPositions> positions_;
    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
    Inject<StatusInfoDataService> statuses_;
};

}  // namespace poker
