// The game as a whole: starts it, restarts it in place, and shows something until there is a game to show.
#pragma once

#include "platform/display/Framework.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/catalogue/LoadingCdnInfoService.h"
#include "poker/assets/catalogue/LoadingSettingsJSONService.h"
#include "poker/assets/loader/FlashLoaderScreen.h"
#include "poker/core/screen/Scaler.h"
#include "poker/strings/LoadingStringsXMLService.h"

namespace poker {

class PokerApp;

// There is one for the life of the program. A start loads three things at once (a GPU context, remote settings, the
// address of the CDN), then wires the services and fetches corrected texts, and then hands over to PokerApp.
class PokerBase : public Object {
public:
    explicit PokerBase(const Value& deployment);  // where the servers are
    ~PokerBase() override;
    void init() override;
    static PokerBase& instance() { return *instance_; }

    // Throws everything away and starts anew, in the same process and as large as the window is now. For a new language
    // or other textures.
    void reset();

    // The loader screen moves its bar on, and takes it away at the end.
    const Ref<FlashLoaderScreen>& flashLoaderScreen() const { return preloader_; }

private:
    static constexpr std::uint32_t GPU_CONTEXT_CREATE = 1, GOT_SETTINGS = 2, GOT_CDN_INFO = 4, ALL = 7;

    void begin();
    void end();
    void addFlashLoader();
    void onPreloaderTimer();
    void completeAction(std::uint32_t bit);
    void loadStrings();
    void onResize();
    void start();
    bool isCanNotStart() const;

    void onWindowResized();
    void followWindow();
    void onActivate();
    void onDeactivate();
    void onContextCreated();
    void onRestoring();
    void onRestored() { preloader_->removeFromParent(true); }

    inline static PokerBase* instance_ = nullptr;
    // Of the whole run.
    const Value deployment_;
    const Ref<LoadingCdnInfoService> cdnInfo_ = make<LoadingCdnInfoService>();
    const Ref<LoadingSettingsJSONService> settings_;
    bool resized_ = false;     // the screen has its size
    bool coversLoss_ = false;  // of the GPU: the first, the third ...
    loop::Timer window_;       // until the game follows its new size

    // Of this start.
    Ref<display::Framework> framework_;
    Ref<PokerApp> app_;  // once it runs
    Ref<AssetsProxy> assets_;
    std::optional<Scaler> scaler_;
    std::uint32_t bits_ = 0;
    Ref<FlashLoaderScreen> preloader_;
    loop::Timer preloaderTimer_;
    Ref<LoadingStringsXMLService> strings_, englishStrings_;
    int updates_ = 0;  // of the bar, while a lost context is restored
};

}  // namespace poker
