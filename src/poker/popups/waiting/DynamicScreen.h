// Screens that need pictures which are loaded on demand.
#pragma once

#include "platform/base/Injector.h"
#include "platform/kit/Control.h"
#include "poker/assets/AtlasLease.h"
#include "poker/popups/PopupManager.h"

namespace poker {

namespace ScreenID {
inline constexpr std::string_view LOADER = "loaderScreen", LOBBY = "lobbyScreen", GAME = "gameScreen";
}

// Derive, name what you need, build once. While the pictures are on their way, the waiting popup is open.
class DynamicScreen : public kit::Control {
public:
    void init() override;
    void dispose() override;

    virtual std::vector<std::string> getAtlases() const { return {}; }
    virtual std::vector<std::string_view> getAssets() const { return {}; }  // ids of textures
    virtual void build() = 0;  // on the stage and all pictures there: called once
    // After getAssets() has changed. The old pictures stay until the handler has run.
    void updateAtlases(const Handler& complete = {});

protected:
    void initialize() override;

private:
    Ref<AtlasLease> lease(const Handler& ready) const { return make<AtlasLease>(getAssets(), getAtlases(), ready); }
    void arrived();
    void refreshed(Handler complete);
    void buildOnce();

    Ref<AtlasLease> shown_, next_;
    Inject<PopupManager> popupManager_;
    bool waits_ = false, initialized_ = false, built_ = false;
};

}  // namespace poker
