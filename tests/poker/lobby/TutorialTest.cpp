/*
 * Opens the tutorial popup over a real lobby and checks what it does with the play button. The
 * button itself is moved to the popup layer and must return to its row when the popup goes. The
 * fixture shows the lobby through the app's navigator and keeps the button and its row, against
 * which the tests compare place, index and count.
 */
#include "platform/kit/PopUps.h"
#include "poker/app/PokerApp.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/model/TutorialModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/tableview/TableViewWorld.h"

namespace poker::tutorialTest {
namespace {

struct NoSlotEvent : ISlotEventsSystem {
    void initialize() override {}
    bool enabled() const override { return false; }
};

struct TutorialTest : TableViewWorld {
    TutorialTest() {
        injector->map<ISlotEventsSystem, NoSlotEvent>();
        injector->map<IMusicManager, MusicManager>();
        injector->map<kit::Navigator>(app->navigator());
        stage->addChild(app->navigator());
        app->navigator()->addScreen(
            ScreenID::LOBBY,
            {.make = [] { return make<LobbyScreen>(); },
             .properties = [](display::DisplayObject& lobby) { lobby.setWidth(960), lobby.setHeight(640); }});
        app->navigator()->addScreen(ScreenID::GAME, {.make = [] { return make<display::Container>(); }});
        app->navigator()->showScreen(ScreenID::LOBBY);
        advance(100);
        // Read after the lobby has been shown and had time to run, because the cast needs the
        // lobby to be the active screen.
        button = std::dynamic_pointer_cast<LobbyScreen>(app->navigator()->activeScreen())->playNowBtn;
        // Kept from the start: while the button is lit its parent is no longer the row.
        row = button->parent();
    }
    // Lit means that this very button is found under the popup layer, not a copy of it.
    bool isLit() const { return std::ranges::count(find<MButton>(kit::PopUps::current().layer()), button); }

    const Ref<PokerApp> app = make<PokerApp>();
    const Ref<PopupManager> popups = inject<PopupManager>();
    Ref<MButton> button;
    display::Container* row = nullptr;
};

TEST_F(TutorialTest, TheLitButtonComesBackToItsPlace) {
    const auto place = button->getBounds(stage.get());
    const int index = row->getChildIndex(button);
    const std::size_t count = row->numChildren();
    popups->openPopup("lobby-tutorial");
    advance(300);
    EXPECT_TRUE(isLit());
    EXPECT_EQ(button->getBounds(stage.get()), place);
    // The count stays the same although the button has left, so something holds its place in the
    // row.
    EXPECT_EQ(row->numChildren(), count);
    // Passed as soon as it is shown, not when it is closed.
    EXPECT_TRUE(inject<TutorialModel>()->passedTutorial);

    popups->removeAll();
    advance(300);
    EXPECT_EQ(row->getChildIndex(button), index);
    EXPECT_EQ(row->numChildren(), count);
    EXPECT_EQ(button->getBounds(stage.get()), place);
}

TEST_F(TutorialTest, EndsWithTheLobby) {
    popups->openPopup("lobby-tutorial");
    advance(300);
    // Changing the screen has to close the popup without any call to removeAll().
    app->navigator()->showScreen(ScreenID::GAME);
    advance(300);
    EXPECT_FALSE(popups->isOpenPopup());
    EXPECT_FALSE(isLit());
}

}  // namespace
}  // namespace poker::tutorialTest
