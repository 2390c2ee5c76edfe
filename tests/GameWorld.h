// A test that stands in the game: the services that every view asks for, on a phone of the design's size.
#pragma once

#include "Fonts.h"
#include "Found.h"
#include "ScreenWorld.h"
#include "poker/app/WireGame.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/WireAssets.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/sound/SoundManager.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/WireToolkit.h"

// Plays nothing and remembers what it was asked to play.
struct HeardSounds : poker::SoundManager {
    void play(std::string_view name, double, double, int, bool, bool) override { names.emplace_back(name); }
    std::vector<std::string> names;
};

// What every view stands on. The pictures are those of the test.
inline void wireViews(Injector& injector, const Ref<poker::AssetsProxy>& pictures, std::string_view locale = "en",
                      double scale = 1, bool tablet = false) {
    using namespace poker;
    loadFonts(locale);
    RelativePlacer::initializeForTable(960, 640, scale);
    RelativePlacer::initializeForUI(960 * scale, 640 * scale);
    wireLayout(injector, tablet);
    wireAssets(injector);
    wireToolkit(injector);
    injector.map<AssetsProxy>(pictures);
    injector.map<PokerTheme>(make<PokerTheme>(tablet, locale));
}

struct GameWorld : ScreenWorld {
    Ref<Injector> injector = make<Injector>();
    Ref<HeardSounds> sounds = make<HeardSounds>();
    Ref<poker::AssetsProxy> assets = make<poker::AssetsProxy>();

    explicit GameWorld(std::string_view locale = "en", double scale = 1, bool tablet = false)
        : ScreenWorld(static_cast<int>(960 * scale), static_cast<int>(640 * scale)) {
        using namespace poker;
        Strings::init(std::string(locale));
        Context::begin(injector, make<EventDispatcher>());
        injector->map<FlashVars>(make<FlashVars>());
        injector->map<ISoundManager>(sounds);
        wireFeatures(*injector);
        wireViews(*injector, assets, locale, scale, tablet);
    }
    ~GameWorld() override { Injector::setCurrent(nullptr); }
};
