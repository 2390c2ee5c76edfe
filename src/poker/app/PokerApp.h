// The top of the game: its three screens, the control panel above them, and what happens in every frame.
#pragma once

#include "platform/kit/Navigator.h"
#include "poker/core/device/ScreenBlocker.h"

namespace poker {

class ControlPanelMediator;

// Its other duties are services beside it: Connection, StartWindows, TableEntry, AppLifeCycle.
class PokerApp : public display::Container {
public:
    void start();  // once the services are there
    void dispose() override;

    const Ref<kit::Navigator>& navigator() const { return navigator_; }
    bool isShown(std::string_view screenId) const { return navigator_->activeScreenId() == screenId; }
    bool isLobbyFree() const;  // nothing goes on that a restart would end
    void showGame();
    void goToLobby();                                                  // from wherever the player is
    void setLocked(bool isLocked) { blocker_->setVisible(isLocked); }  // nothing can be touched

private:
    void addScreens();
    void onLoaderComplete();
    void onLoaderError();
    void showLobby();
    void onFrame();

    const Ref<kit::Navigator> navigator_ = make<kit::Navigator>();
    Ref<ControlPanelMediator> controlPanel_;
    Ref<ScreenBlocker> blocker_;
    double second_ = NAN;  // the server's, at the last refresh
};

}  // namespace poker
