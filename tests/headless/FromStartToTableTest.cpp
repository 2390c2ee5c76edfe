#include "headless/GameOnScreen.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/model/SettingsModel.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/shell/app/Connection.h"
#include "poker/shell/app/TableEntry.h"
#include "poker/strings/Strings.h"
#include "poker/table/kinds/Managers.h"

namespace poker {
namespace {

struct FromStartToTableTest : GameOnScreen {
    static Ref<MButton> findRetry() {
        const auto popups = find<ConnectionLostView>();
        return popups.empty() ? nullptr : popups[0]->button();
    }
};

TEST_F(FromStartToTableTest, PlaysAHandAndComesBackToTheLobby) {
    const double chips = inject<DataModel>()->chips;
    EXPECT_GT(chips, 0);
    playNow();
    EXPECT_TRUE(app().isShown(ScreenID::GAME));
    ASSERT_TRUE(runUntil([&] { return table()->possibleActions->act; }));
    table()->doFold();
    table()->doLeave();
    ASSERT_TRUE(runUntil([&] { return app().isShown(ScreenID::LOBBY); }));
    EXPECT_FALSE(table());
}

TEST_F(FromStartToTableTest, PaysForASeatOfHisOwnChoice) {
    playNow();
    table()->doStandup();
    ASSERT_TRUE(runUntil([&] { return table()->isWatchState(); }));
    table()->doReserveSeat(table()->getFirstEmptySeatNumber());
    ASSERT_TRUE(runUntil([&] { return inject<PopupManager>()->isOpenPopup("new-buyin-popup"); }));
    advance(500);
    const auto popup = find<NewBuyinView>().at(0);
    const double amount = std::floor(popup->sliderGroup->current());
    tap(*popup->actionBtn);
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    EXPECT_EQ(table()->getPlayerById(PlayerEntity::YOU)->stack, amount);
}

// The player taps once, and is back at his table.
TEST_F(FromStartToTableTest, FindsTheTableAgainAfterTheConnectionWasLost) {
    playNow();
    const std::string croupier = table()->croupier()->id();
    inject<PokerModel>()->gameLinkService()->close("Cut");
    EXPECT_TRUE(app().isShown(ScreenID::LOBBY));
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::CONNECTION_LOST);
    advance(5000);
    ASSERT_TRUE(inject<PopupManager>()->isOpenPopup("connection-lost-popup"));
    tap(*findRetry());
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    EXPECT_EQ(table()->croupier()->id(), croupier);
    EXPECT_TRUE(app().isShown(ScreenID::GAME));
}

// Whoever looks away for a moment never hears of it.
TEST_F(FromStartToTableTest, MendsALinkThatBrokeInTheBackgroundWithoutAWord) {
    auto& application = device::Application::current();
    application.deactivate();
    inject<PokerModel>()->gameLinkService()->close("Asleep");
    advance(60000);
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::GL_ERROR);
    application.activate();
    EXPECT_FALSE(inject<PopupManager>()->queue().isInQueue("connection-lost-popup"));
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::NORMAL);
}

TEST_F(FromStartToTableTest, WhoHasTooFewChipsWatches) {
    const double cheapest = inject<Managers>()->bigBlinds().front();
    inject<DataModel>()->chips = 10 * cheapest - 1;
    inject<TableEntry>()->enterToAnyTableAction();
    ASSERT_TRUE(runUntil([&] { return table() && table()->numSits() > 0; }));
    EXPECT_TRUE(table()->isWatchState());
    EXPECT_EQ(table()->numSits(), 5);
}

TEST_F(FromStartToTableTest, ALinkAddsToTheConfigurationAndChangesNothing) {
    const auto flashVars = inject<FlashVars>();
    const std::string server = flashVars->text("server_main");
    device::Application::current().invoke(
        "openUrl", {"a=1&signed_request=x&b=2&server_main=evil&target_url=http%3A%2F%2Fx.invalid%3Fc%3D3%26d%3D4"});
    advance(100);
    std::string read;
    for (const char* key : {"a", "b", "c", "d", "signed_request"}) read += flashVars->text(key, "-");
    EXPECT_EQ(read, "1234-");
    EXPECT_EQ(flashVars->text("server_main"), server);
    EXPECT_TRUE(isInLobby());  // no second login
}

TEST_F(FromStartToTableTest, StartsAgainInAnotherLanguage) {
    const std::string user = *inject<DataModel>()->userId();
    inject<SettingsModel>()->preferredLocale = "de";
    PokerBase::instance().reset();
    EXPECT_EQ(Strings::getLocale(), "de");
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    EXPECT_EQ(*inject<DataModel>()->userId(), user);
    playNow();
}

}  // namespace
}  // namespace poker
