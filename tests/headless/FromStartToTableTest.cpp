#include <filesystem>

#include "World.h"
#include "backend/Backend.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/layout/screens/DynamicScreen.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/model/SettingsModel.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/shell/app/Connection.h"
#include "poker/shell/app/PokerApp.h"
#include "poker/shell/app/PokerBase.h"
#include "poker/shell/app/TableEntry.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/player/PlayerView.h"

namespace poker {
namespace {

// The game as it ships, from its first moment on, and a finger.
struct FromStartToTableTest : World {
    static Value deployment() {
        const auto* test = testing::UnitTest::GetInstance()->current_test_info();
        const std::string device = std::filesystem::temp_directory_path() / (std::string("poker-") + test->name());
        files::remove(device);
        files::setRoot(device);
        device::Application::current().setSettings({.language = "en", .screenWidth = 960, .screenHeight = 640});
        display::Screen::current().open({.width = 960, .height = 640, .offscreen = true});
        return *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/assets/deployment.json"));
    }
    FromStartToTableTest() {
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
    // What can be seen; none when nothing is like that.
    template <class T> static Ref<T> find(const std::function<bool(const T&)>& isLikeThat) {
        for (const auto& object : display::Screen::current().stage()->descendants()) {
            const auto found = std::dynamic_pointer_cast<T>(object);
            const display::DisplayObject* shown = found && isLikeThat(*found) ? found.get() : nullptr;
            while (shown && shown->visible() && shown->parent()) shown = shown->parent();
            if (shown && shown->visible()) return found;
        }
        return nullptr;
    }
    void tapButton(std::string_view name) {  // its text or its look
        Ref<MButton> button;
        const auto isIt = [&](const MButton& other) {
            return other.isEnabled() && (other.label() == name || std::ranges::count(other.styleNames(), name));
        };
        for (int i = 0; i < 10 && !(button = find<MButton>(isIt)); ++i) advance(300);
        ASSERT_TRUE(button) << name;
        advance(500);  // it has arrived
        tap(*button);
    }
    static Ref<MButton> findRetry() {
        for (const auto& object : display::Screen::current().stage()->descendants())
            if (const auto popup = std::dynamic_pointer_cast<ConnectionLostView>(object)) return popup->button();
        return nullptr;
    }
    void closeGreetings() {
        const auto popups = inject<PopupManager>();
        do {
            popups->removeAll();
            advance(1000);
        } while (popups->isOpenPopup());
    }
    void playNow() {
        closeGreetings();
        tap(*std::dynamic_pointer_cast<LobbyScreen>(app().navigator()->activeScreen())->playNowBtn);
        ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    }

    backend::Backend backend{Value::map({{"seed", 7}})};
    Ref<PokerBase> game = make<PokerBase>(deployment());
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
    Ref<NewBuyinView> popup;
    for (const auto& object : display::Screen::current().stage()->descendants())
        if (const auto view = std::dynamic_pointer_cast<NewBuyinView>(object)) popup = view;
    const double amount = std::floor(popup->sliderGroup->current());
    tap(*popup->actionBtn);
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    EXPECT_EQ(table()->getPlayerById(PlayerEntity::YOU)->stack, amount);
}

TEST_F(FromStartToTableTest, CollectsTheBonusOfTheDayOnce) {
    closeGreetings();
    const double before = inject<DataModel>()->chips;
    tapButton("control-panel-inbox-button-style");
    tapButton("inbox-view-tab-frame-first-tab-style");
    tapButton("Collect");
    ASSERT_TRUE(runUntil([&] { return inject<DataModel>()->chips != before; }));
    advance(3000);
    EXPECT_EQ(inject<DataModel>()->chips, before + 500);
    EXPECT_EQ(backend.account(*inject<DataModel>()->userId())["chips"], Value(before + 500));
    EXPECT_FALSE(find<MButton>([](const MButton& button) { return button.label() == "Collect"; }));
}

TEST_F(FromStartToTableTest, SendsAGiftThatArrivesAtTheSeat) {
    playNow();
    ASSERT_TRUE(runUntil([&] { return table()->players.size() > 1; }));
    advance(2000);
    closeGreetings();
    const auto isOther = [](const MCustomHitAreaButton& button) {
        const auto* seat = dynamic_cast<const PlayerView*>(button.parent());
        return seat && seat->model()->id != PlayerEntity::YOU;
    };
    const auto gift = find<MCustomHitAreaButton>(isOther);
    ASSERT_TRUE(gift);
    const auto receiver = dynamic_cast<const PlayerView*>(gift->parent())->model();
    const double before = inject<DataModel>()->chips;
    tap(*gift);
    tapButton("Send Gift");
    ASSERT_TRUE(runUntil([&] { return receiver->giftIcon() != nullptr; }));
    EXPECT_EQ(receiver->gift()->id, "cheers");
    EXPECT_EQ(inject<DataModel>()->chips, before - 50);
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
