// The game on a screen, with a headless player, who needs no fingers, and a backend in the same process.
#pragma once

#include <filesystem>

#include "Fonts.h"
#include "ScreenWorld.h"
#include "backend/Backend.h"
#include "headless/PlayedTable.h"
#include "platform/base/Random.h"
#include "platform/files/Files.h"
#include "poker/assets/WireAssets.h"
#include "poker/panel/WirePanel.h"
#include "poker/tableview/TableTextures.h"
#include "poker/tableview/WireTableView.h"
#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/WireToolkit.h"

namespace poker {

struct PlayedScreen : ScreenWorld {
    PlayedScreen() : ScreenWorld(960, 640) {
        loadFonts("en");
        // A fixed seed makes what is drawn from this generator repeat from run to run.
        base::random().seed(3);
        const auto* test = testing::UnitTest::GetInstance()->current_test_info();
        // Process id and test name keep tests that run side by side apart: process 42 running a
        // test named A gets poker-42A. Ids come round again, so the folder is emptied before use.
        const std::string device =
            std::filesystem::temp_directory_path() / ("poker-" + std::to_string(getpid()) + test->name());
        files::remove(device);
        files::setRoot(device);
        RelativePlacer::initializeForTable(960, 640, 1);
        RelativePlacer::initializeForUI(960, 640);
        const std::string settings = files::path(files::Folder::PACKAGE) + "/assets/deployment.json";
        // Made after setRoot, so that its files go to the new folder, and before the wiring below,
        // which fills the injector that the player's constructor brings.
        player = make<HeadlessPlayer>(*Value::tryParse(*files::read(settings)));
        Injector& injector = *Injector::current();
        const auto assets = make<AssetsProxy>();
        addTableTextures(*assets);
        injector.map<AssetsProxy>(assets);
        wireLayout(injector, false);
        wirePanel(injector);
        wireTableView(injector);
        wireAssets(injector);
        wireToolkit(injector);
        injector.map<PokerTheme>(make<PokerTheme>(false, "en"));
    }
    // Views leave the stage while player and backend still exist, since members are destroyed only
    // after this body.
    ~PlayedScreen() override { stage->removeChildren(true); }
    void signIn() {
        player->signIn();
        ASSERT_TRUE(runUntil([&] { return player->place() == HeadlessPlayer::Place::LOBBY; }));
    }

    // Declared before player, so it is destroyed after him.
    backend::Backend backend{Value::map({{"seed", 7}})};
    Ref<HeadlessPlayer> player;
};

}  // namespace poker
