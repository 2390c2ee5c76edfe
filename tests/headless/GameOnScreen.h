// What a test of the game as it ships stands on: its first moments until the lobby, and a finger.
#pragma once

#include <GLES3/gl3.h>

#include "Found.h"
#include "World.h"
#include "backend/Backend.h"
#include "headless/NewDevice.h"
#include "headless/RunningGame.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "poker/app/PokerBase.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/popups/PopupManager.h"
#include "poker/table/TableEntity.h"
#include "poker/tracking/KtrAdapter.h"

namespace poker {

struct GameOnScreen : NewDevice, World, RunningGame {
    // With the settings of the servers. He needs no tutorial, unless they say so.
    explicit GameOnScreen(const Value& settings = Value::map(), bool restartsFirst = false) {
        device::Application::current().setSettings(
            {.language = "en", .screenWidth = 960, .screenHeight = 640, .server = "http://poker.invalid/"});
        display::Screen::current().open({.width = 960, .height = 640, .offscreen = true});
        glEnable(GL_RASTERIZER_DISCARD);  // nobody looks
        game = make<PokerBase>(deployment());
        backend.set(settings);
        if (restartsFirst) restartBeforeLogin();
        EXPECT_TRUE(runUntil([&] { return isInLobby(); }));
    }

    void TearDown() override { expectNoKeys(); }

    void restartBeforeLogin() {
        EXPECT_TRUE(runUntil([] { return loop::shared<KtrAdapter>().partnerInfo().isMap(); }));
        EXPECT_FALSE(inject<DataModel>()->userId());
        game->reset();
    }

    bool runUntil(const std::function<bool()>& test) { return clock->runUntil(test, 120000); }

    void tap(const display::DisplayObject& button) {
        const auto box = button.getBounds(nullptr);
        const display::Point middle{box.x + box.width / 2, box.y + box.height / 2};
        for (const auto phase : {display::TouchPhase::BEGAN, display::TouchPhase::ENDED}) {
            display::Screen::current().touches().add({1, phase, middle});
            advance(17);
        }
    }
    // By its text or its look, when it has come to rest.
    void press(std::string_view name) {
        const auto isReady = [&] {
            const auto found = button(name);
            return found && found->isEnabled();
        };
        ASSERT_TRUE(runUntil(isReady)) << name;
        advance(500);
        tap(*button(name));
        advance(500);
    }
    static bool isOpen(std::string_view popup = {}) { return inject<PopupManager>()->isOpenPopup(popup); }
    // Those too that wait for their turn to greet the player.
    void closePopups() {
        const auto popups = inject<PopupManager>();
        do {
            popups->removeAll();
            advance(1000);
        } while (popups->isOpenPopup());
    }
    void playNow() {
        closePopups();
        tap(*std::dynamic_pointer_cast<LobbyScreen>(app().navigator()->activeScreen())->playNowBtn);
        ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    }

    backend::Backend backend{Value::map(
        {{"seed", 7}, {"store", "confirm"}, {"social", "sign_in"}, {"split", Value::map({{"tutorial", 0}})}})};
    Ref<PokerBase> game;
};

}  // namespace poker
