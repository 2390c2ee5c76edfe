// What a test of the game as it ships stands on: its first moments until the lobby, and a finger.
#pragma once

#include <GLES3/gl3.h>

#include "OwnFolder.h"
#include "World.h"
#include "backend/Backend.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "poker/app/PokerApp.h"
#include "poker/app/PokerBase.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"

namespace poker {

struct GameOnScreen : World {
    Value deployment() const {
        files::setRoot(device);
        device::Application::current().setSettings(
            {.language = "en", .screenWidth = 960, .screenHeight = 640, .server = "http://poker.invalid/"});
        display::Screen::current().open({.width = 960, .height = 640, .offscreen = true});
        glEnable(GL_RASTERIZER_DISCARD);  // nobody looks
        return *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/assets/deployment.json"));
    }
    // With the settings of the servers. He needs no tutorial, unless they say so.
    explicit GameOnScreen(const Value& settings = Value::map()) {
        backend.set(settings);
        EXPECT_TRUE(runUntil([&] { return isInLobby(); }));
    }

    bool runUntil(const std::function<bool()>& test) { return clock->runUntil(test, 120000); }
    static PokerApp& app() { return *inject<PokerApp>(); }
    static bool isInLobby() {
        return Injector::current()->has<PokerApp>() && app().isShown(ScreenID::LOBBY) &&
               inject<DataModel>()->initState == DataModelState::GL_INITIALIZED;
    }
    static Ref<TableEntity> table() {
        const auto croupier = inject<PokerModel>()->currentCroupier();
        return croupier ? croupier->table() : nullptr;
    }
    static bool isSeated() { return table() && table()->getPlayerById(PlayerEntity::YOU); }

    void tap(const display::DisplayObject& button) {
        const auto box = button.getBounds(nullptr);
        const display::Point middle{box.x + box.width / 2, box.y + box.height / 2};
        for (const auto phase : {display::TouchPhase::BEGAN, display::TouchPhase::ENDED}) {
            display::Screen::current().touches().add({1, phase, middle});
            advance(17);
        }
    }
    // Those too that wait for their turn to greet the player.
    void closePopups() {
        const auto popups = inject<PopupManager>();
        do {
            popups->removeAll();
            advance(1000);
        } while (popups->isOpenPopup());
    }
    template <class T> static std::vector<Ref<T>> find() {
        std::vector<Ref<T>> found;
        for (const auto& object : display::Screen::current().stage()->descendants())
            if (const auto match = std::dynamic_pointer_cast<T>(object)) found.push_back(match);
        return found;
    }
    void playNow() {
        closePopups();
        tap(*std::dynamic_pointer_cast<LobbyScreen>(app().navigator()->activeScreen())->playNowBtn);
        ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    }

    const OwnFolder device;
    backend::Backend backend{Value::map(
        {{"seed", 7}, {"store", "confirm"}, {"social", "sign_in"}, {"split", Value::map({{"tutorial", 0}})}})};
    Ref<PokerBase> game = make<PokerBase>(deployment());
};

}  // namespace poker
