/*
 * Checks when a change of the window's size replaces the stage and when the old stage stays. The
 * tests resize the real SDL window, let the game's time pass with advance or runUntil, and then
 * compare the stage's width or identity. In the free lobby the new stage comes after a delay,
 * while a table or an open popup holds it back. A resize during loading must give a stage of the
 * new width before a lobby appears.
 */
#include <SDL.h>

#include "headless/GameOnScreen.h"
#include "poker/layout/IPositions.h"

namespace poker::windowSizeTest {

struct WindowSizeTest : GameOnScreen {
    static void resize(int width, int height) {
        SDL_SetWindowSize(display::Screen::current().context()->window(), width, height);
    }
    static double stageWidth() { return display::Screen::current().stage()->width(); }
    // Read while the fixture is constructed, after the base class and before the test body, so it
    // is the id from before a resize and shows that a new stage keeps the same user.
    const std::string guest = *inject<DataModel>()->userId();
};

TEST_F(WindowSizeTest, TheFreeLobbyIsLaidOutAnewOnce) {
    closePopups();
    const auto first = display::Screen::current().stage();
    resize(1100, 700);
    advance(300);
    resize(1280, 960);  // still being pulled
    advance(300);
    // 600 have passed since the first resize but only 300 since the second, and the stage must
    // still be the first one.
    EXPECT_EQ(display::Screen::current().stage(), first);
    ASSERT_TRUE(runUntil([&] { return stageWidth() == 1280; }));
    const auto second = display::Screen::current().stage();
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    advance(5000);
    EXPECT_EQ(display::Screen::current().stage(), second);
    EXPECT_EQ(inject<IPositions>()->type, "TABLET");
    EXPECT_FALSE(isOpen()) << "he was greeted before";
    EXPECT_EQ(*inject<DataModel>()->userId(), guest);
}

TEST_F(WindowSizeTest, ATableAndAnOpenPopupStayAsTheyAre) {
    playNow();
    resize(1280, 720);
    advance(10000);
    EXPECT_EQ(stageWidth(), 960);
    ASSERT_TRUE(isSeated());
    app().goToLobby();
    inject<PopupManager>()->openPopup("settings-popup");
    advance(5000);
    EXPECT_EQ(stageWidth(), 960);
    // No further resize follows: closing the popup alone must let the size asked for at the table
    // take effect.
    closePopups();
    ASSERT_TRUE(runUntil([&] { return stageWidth() == 1280; }));
}

TEST_F(WindowSizeTest, TheLoaderEndsBeforeTheGameFollows) {
    const int logins = inject<DataModel>()->loginCount;
    PokerBase::instance().reset();
    ASSERT_TRUE(runUntil([&] { return Injector::current()->has<PokerApp>() && app().isShown(ScreenID::LOADER); }));
    resize(1280, 720);
    const auto first = display::Screen::current().stage();
    ASSERT_TRUE(runUntil([&] {
        // Tested at each poll of runUntil. has<PokerApp>() stands before app() so that the app is
        // not asked for while the injector holds none.
        EXPECT_FALSE(stageWidth() == 960 && Injector::current()->has<PokerApp>() && app().isShown(ScreenID::LOBBY));
        return display::Screen::current().stage() != first;
    }));
    EXPECT_EQ(stageWidth(), 1280);
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    EXPECT_EQ(*inject<DataModel>()->userId(), guest);
    // logins was read before the reset, so the reset and the new stage together may add one login,
    // not two.
    EXPECT_TRUE(runUntil([&] { return inject<DataModel>()->loginCount == logins + 1; })) << "he missed the tutorial";
}

}  // namespace poker::windowSizeTest
