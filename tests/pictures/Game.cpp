#include "Game.h"

#include "platform/files/Files.h"
#include "platform/loop/Loop.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/layout/IPositions.h"
#include "poker/layout/RelativePlacer.h"
#include "poker/layout/Scaler.h"
#include "poker/shell/Context.h"
#include "poker/shell/FlashVars.h"
#include "poker/shell/sound/SoundManager.h"
#include "poker/strings/Strings.h"
#include "poker/theme/PokerTheme.h"

namespace pictures {

using namespace poker;

namespace {

// All atlases, those too that the game loads on demand.
Ref<AssetsProxy> loadPictures(double scale) {
    const auto assets = make<AssetsProxy>(1 / scale);
    const std::string root = files::path(files::Folder::PACKAGE) + "/../cdn/poker-fb/textures-hd-android";
    for (const std::string& version : files::list(root))
        for (const std::string& file : files::list(root + "/" + version + "/1x"))
            assets->assetManager().enqueue("file://" + root + "/" + version + "/1x/" + file);
    bool isDone = false;
    assets->load(base::later([&isDone](const Any& ratio) { isDone = ratio.as<double>() == 1; }));
    loop::Loop::current().runUntil([&] { return isDone; });
    return assets;
}

}  // namespace

void startGame(const Setting& setting) {
    const Scaler scaler(setting.width, setting.height);
    RelativePlacer::initializeForTable(DESIGN_WIDTH, DESIGN_HEIGHT, scaler.scaleFactor());
    RelativePlacer::initializeForUI(setting.width, setting.height);
    const auto injector = make<Injector>();
    Context::begin(injector, make<EventDispatcher>());
    injector->map<FlashVars>(make<FlashVars>());
    injector->map<ISoundManager, SoundManager>();
    Strings::init(setting.locale);
    wireLayout(*injector, setting.tablet);
    injector->map<AssetsProxy>(loadPictures(scaler.scaleFactor()));
    injector->map<PokerTheme>(make<PokerTheme>(setting.tablet, setting.locale));
}

}  // namespace pictures
