// The buttons along the top of the game screen. Each tap is an event; the layout says which buttons there are.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

class TopGameEventButtonComponent;
class TopGameMissionsButtonComponent;
class TopGameSlotButton;

class TopGameScreenPanelView : public kit::Control {
public:
    static constexpr std::string_view
        TABLE_ACTION_MENU = "top-game-screen-panel-table-action-menu",  // the Point where the menu comes to rest
        SLOT = "top-game-screen-panel-slot",                            // when the button was last to blink
        GET_CHIPS = "top-game-screen-panel-get-chips", SETTINGS = "top-game-screen-panel-settings",
        MISSIONS = "top-game-screen-panel-missions", EASTER = "top-game-screen-panel-easter";

    static constexpr std::string_view MENU_BUTTON_STYLE = "top-game-screen-panel-menu-button-style",
                                      SLOT_BUTTON_STYLE = "top-game-screen-panel-slot-button-style",
                                      GET_CHIPS_BUTTON_STYLE = "top-game-screen-panel-get-chips-button-style",
                                      SETTINGS_BUTTON_STYLE = "top-game-screen-panel-settings-button-style";

    TopGameScreenPanelView();

    // From 0 to 1. Missions and event share a place: the event has it while it is enabled.
    void setMissionsProgress(bool enabled, double progress);
    void setEasterProgress(bool enabled, double progress);
    const Ref<TopGameEventButtonComponent>& eventBtn() const { return event_; }  // or none

private:
    void onTap(const std::string& event);

    Ref<TopGameSlotButton> slot_;
    Ref<TopGameMissionsButtonComponent> missions_;
    Ref<TopGameEventButtonComponent> event_;
    Inject<IPositions> positions_;
};

}  // namespace poker
