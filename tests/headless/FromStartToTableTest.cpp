/*
 * Plays the game from the lobby to the table and back, with the side roads that may lie between:
 * the slot machine, events of the day, bonuses, gifts, invitations, lost links and refused logins.
 * The tests set the backend's behaviour first, act through taps, model calls or events, and then
 * wait until the model or the screen shows the result. Chips are taken before each step and
 * compared after it, in places with the backend's account as well. Two small servers and a picture
 * receiver help to make connections fail and mend at a chosen moment.
 */
#include "WebServer.h"
#include "headless/GameOnScreen.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/net/Server.h"
#include "poker/app/Connection.h"
#include "poker/app/TableEntry.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/events/boxes/ChristmasChooseItem.h"
#include "poker/events/roads/RoadMarker.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/lobby/buttons/LobbySlotButton.h"
#include "poker/minigames/slot/SlotView.h"
#include "poker/model/SettingsModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/strings/Strings.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/player/PlayerView.h"

namespace poker::fromStartToTableTest {
namespace {

// The constructors are inherited so that the fixtures below can hand in their own settings for the
// backend.
struct FromStartToTableTest : GameOnScreen {
    using GameOnScreen::GameOnScreen;

    // He folds, and goes when the hand is over: what it has brought opens in the lobby.
    void foldAndLeave() {
        ASSERT_TRUE(runUntil([&] { return table()->possibleActions->act; }));
        table()->doFold();
        // A reference, so that the wait sees an event that arrives later. It may still be null,
        // which is why it is checked before its missions.
        const auto& mission = inject<DataModel>()->dailyEventVO;
        ASSERT_TRUE(runUntil([&] { return mission() && !mission()->easterDailyEventMissionItemVOs.empty(); }));
        ASSERT_TRUE(runUntil([&] { return table()->gameState() == GameState::END_GAME; }));
        // The reward must not open at the table, even when the hand is over and some time has
        // passed.
        advance(2000);
        EXPECT_FALSE(isOpen("daily-event-reward-popup"));
        table()->doLeave();
        ASSERT_TRUE(runUntil([&] { return app().isShown(ScreenID::LOBBY); }));
    }
    // Gives null while the window is not there. Callers follow the pointer at once, so they must
    // have seen the window open.
    static Ref<MButton> findRetry() {
        const auto popups = find<ConnectionLostView>();
        return popups.empty() ? nullptr : popups[0]->button;
    }
};

TEST_F(FromStartToTableTest, PlaysAHandAndComesBackToTheLobby) {
    const double chips = inject<DataModel>()->chips;
    EXPECT_GT(chips, 0);
    playNow();
    EXPECT_TRUE(app().isShown(ScreenID::GAME));
    ASSERT_TRUE(runUntil([&] { return table()->possibleActions->act; }));
    // Leaves right after the fold, without waiting for the end of the hand; the table must be gone
    // all the same.
    table()->doFold();
    table()->doLeave();
    ASSERT_TRUE(runUntil([&] { return app().isShown(ScreenID::LOBBY); }));
    EXPECT_FALSE(table());
}

// From the lobby to the slot machine: pulls the lever, and wins what the server says, once.
TEST_F(FromStartToTableTest, WinsAtTheSlotMachine) {
    // With all the weight on one outcome the result is certain, and the exact payout can be
    // expected below.
    Value weights = Value::map({{"5", 1}});
    for (const char* other : {"1", "2", "3", "4", "6", "7", "8", "jackpot", "none"}) weights.set(other, 0);
    backend.set(Value::map({{"slot", Value::map({{"weights", weights}})}}));
    closePopups();
    const auto model = inject<DataModel>();
    // A pull may cost a bought spin or a free one, so only the sum of both is compared.
    const double chips = model->chips, spins = double(model->spins) + model->freeSpins;
    tap(*findSeen<LobbySlotButton>());
    ASSERT_TRUE(runUntil([&] { return findSeen<SlotView>() != nullptr; }));
    advance(500);
    const auto slot = findSeen<SlotView>();
    // The touch has to begin on the ball of the lever, so its middle is worked out from where it
    // now stands.
    const auto ball = slot->slotHandle()->slider()->thumb()->getBounds(nullptr);
    const double x = ball.x + ball.width / 2, y = ball.y + ball.height / 2;
    // One finger, number 1 at each step, pulls the ball down by 200 and lets go there. About one
    // frame of 60 in a second passes after each step, so the steps are handled one by one.
    for (const auto& [phase, way] : {std::pair(display::TouchPhase::BEGAN, 0),
                                     {display::TouchPhase::MOVED, 100},
                                     {display::TouchPhase::MOVED, 200},
                                     {display::TouchPhase::ENDED, 200}}) {
        display::Screen::current().touches().add({1, phase, {x, y + way}});
        advance(17);
    }
    EXPECT_EQ(slot->rolls()->state(), SlotRollsView::State::SPIN);
    ASSERT_TRUE(runUntil([&] { return slot->rolls()->state() == SlotRollsView::State::IDLE; }));
    // Place 1 of each roll is the middle of the three that count from 0, the row that wins.
    for (const auto& roll : slot->rolls()->rolls()) EXPECT_EQ(roll->symbolIds()[1], 1) << "three single bars";
    advance(5000);
    EXPECT_EQ(model->slotResult->payout, 7500);
    EXPECT_EQ(model->chips, chips + 7500);
    EXPECT_EQ(double(model->spins) + model->freeSpins, spins - 1);
    // The prize must be booked once on both sides, in the game and in the backend's account.
    EXPECT_EQ(backend.account(*model->userId())["chips"], Value(model->chips()));
}

// The machine's state, asked for when it opened, arrives after the pull.
TEST_F(FromStartToTableTest, ASpinStaysSpentWhenHeLeavesEarly) {
    closePopups();
    const auto model = inject<DataModel>();
    const int spins = model->freeSpins;
    // Counted from the opening, the pull comes at 500 and the leaving at 1800. The machine's state
    // is then in, at about 1500, but the answer to the pull is not due before 2000.
    backend.set(Value::map({{"latency_ms", 1500}}));
    tap(*findSeen<LobbySlotButton>());
    ASSERT_TRUE(runUntil([&] { return findSeen<SlotView>() != nullptr; }));
    advance(500);
    tap(*findSeen<SlotView>()->spinBtn());
    advance(1300);
    closePopups();
    // Long enough for both answers; neither may give the spin back.
    advance(3000);
    EXPECT_EQ(model->freeSpins, spins - 1);
}

TEST_F(FromStartToTableTest, PaysForASeatOfHisOwnChoice) {
    playNow();
    // Play Now has seated him already, so he has to stand up before he can choose a seat and be
    // asked for his buy-in.
    table()->doStandup();
    ASSERT_TRUE(runUntil([&] { return table()->isWatchState(); }));
    table()->doReserveSeat(table()->getFirstEmptySeatNumber());
    ASSERT_TRUE(runUntil([&] { return isOpen("new-buyin-popup"); }));
    advance(500);
    const auto popup = find<NewBuyinView>().at(0);
    // The slider can stand between two whole chips, and the stack is the whole part. It is read
    // before the tap, which may take the window away.
    const double amount = std::floor(popup->sliderGroup->current());
    tap(*popup->actionBtn);
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    EXPECT_EQ(table()->getPlayerById(PlayerEntity::YOU)->stack, amount);
}

// The type of event must be known to the backend before the game starts, so it is given to the
// constructor.
struct EventOfTheDayTest : FromStartToTableTest {
    EventOfTheDayTest() : FromStartToTableTest(Value::map({{"event", Value::map({{"type", "missions"}})}})) {}
};

TEST_F(EventOfTheDayTest, GreetsHimAndPaysHimAfterHisGame) {
    const auto data = inject<DataModel>();
    // Closes whatever else is open, round by round, and gives up after 20 rounds so that a missing
    // window fails the test instead of hanging it.
    for (int i = 0; i < 20 && !isOpen("daily-event-popup"); ++i) {  // others greet him before
        inject<PopupManager>()->removeAll();
        advance(1000);
    }
    ASSERT_TRUE(isOpen("daily-event-popup"));
    advance(3000);
    press("Continue");
    advance(1000);
    EXPECT_FALSE(isOpen("daily-event-popup"));
    playNow();
    // Both are set while he plays, so that the offer and the reward fall due together when he is
    // back in the lobby.
    backend.set(Value::map({{"event", Value::map({{"pending_reward", 5000}})}, {"promo", "paid_chips"}}));
    foldAndLeave();
    // The event is read afresh at each call, since an update may put another object in its place.
    const auto counted = [&] { return data->dailyEventVO()->easterDailyEventMissionItemVOs[0]->currentValue; };
    EXPECT_TRUE(runUntil([&] { return counted() > 0; })) << "the hand";
    ASSERT_TRUE(runUntil([&] { return isOpen("paid-chips-popup"); }));
    advance(5000);
    EXPECT_FALSE(isOpen("daily-event-reward-popup")) << "the offer comes first";
    // Only taking the offer away makes room for the reward behind it.
    inject<PopupManager>()->removePopup("paid-chips-popup");
    ASSERT_TRUE(runUntil([&] { return isOpen("daily-event-reward-popup"); }));
    advance(3000);
    const double before = data->chips;
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return !(data->dailyEventVO()->pendingReward > 0); }));
    // The amount is compared only after the pending reward is gone, as the chips are paid along
    // with it.
    EXPECT_EQ(data->chips(), before + 5000);
}

TEST_F(FromStartToTableTest, APurchaseBeginsTheLadder) {
    closePopups();
    backend.set(Value::map({{"event", Value::map({{"type", "ladder"}})}}));
    // The purchase is made directly in the store, with all windows closed, so that only the
    // purchase can bring up the event.
    inject<StoreSystem>()->buy(inject<DataModel>()->getPriceVO(101), "buy_menu");
    EXPECT_TRUE(runUntil([&] { return isOpen("daily-event-popup"); }));
}

// With 90 big blinds of the mission, Play Now leads to smaller tables.
struct MissionOfTheDayTest : FromStartToTableTest {
    MissionOfTheDayTest()
        : FromStartToTableTest(Value::map({{"event", Value::map({{"type", "missionBurst"}, {"view", "minBuyin"}})},
                                           {"start", Value::map({{"chips", 9000}})}})) {}
    // Opens the event as its button in the lobby would, without waiting for the window to come as
    // a greeting.
    void openEvent() {
        closePopups();
        inject<PopupManager>()->openPopup("daily-event-popup", DailyEventPopupParamsVO{"btn_click_game_event"});
        advance(3000);
    }
};

TEST_F(MissionOfTheDayTest, ItsButtonLeadsWhereItCounts) {
    openEvent();
    // With this view the button only closes the window and he stays in the lobby.
    press("Continue");
    EXPECT_TRUE(app().isShown(ScreenID::LOBBY));

    backend.set(Value::map({{"event", Value::map({{"view", ""}})}}));
    // The changed view has to reach the model before the window is opened again, so a request and
    // time for its answer come in between.
    inject<ServerConnector>()->getActualPriceList();
    advance(1000);
    openEvent();
    press("Play Now");
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    const auto session = inject<PokerModel>();
    const int bigBlind = session->getBigBlindByManagerId(session->lastActiveManagerId());
    // At a table with smaller blinds than the mission asks for, his hands would not count.
    EXPECT_GE(bigBlind, inject<DataModel>()->dailyEventVO()->easterDailyEventMissionItemVOs.at(0)->minBB);
}

struct RoadOfTheDayTest : FromStartToTableTest {
    // He begins at step 2 with progress already made, so there is a way to walk when the window
    // opens.
    RoadOfTheDayTest()
        : FromStartToTableTest(Value::map(
              {{"event", Value::map({{"type", "missions"}, {"view", "heroMove"}, {"step", 2}, {"progress", 1}})}})) {}
};

TEST_F(RoadOfTheDayTest, TheHeroWalksToHisRewardAndOnFromThere) {
    for (int i = 0; i < 20 && !isOpen("daily-event-popup"); ++i) {
        inject<PopupManager>()->removeAll();
        advance(1000);
    }
    const auto markers = find<RoadMarker>();
    ASSERT_EQ(markers.size(), 1u);
    EXPECT_TRUE(markers[0]->isWalking());
    // The flag must be set while the hero is still on his way, not only when he arrives.
    EXPECT_EQ(inject<FlashParamsService>()->flag("heroMove_1_DAILY_EVENT_ANIMATION_PROGRESS"), Value(30));
    // The reward waits for the end of the walk, so the marker must stand still when it opens.
    ASSERT_TRUE(runUntil([&] { return isOpen("daily-event-reward-popup"); }));
    EXPECT_FALSE(markers[0]->isWalking());
    advance(3000);
    const auto data = inject<DataModel>();
    const double before = data->chips;
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return !(data->dailyEventVO()->pendingReward > 0); }));
    EXPECT_EQ(data->chips(), before + 10000);
    // After the reward he is back at the road instead of in the bare lobby.
    EXPECT_TRUE(isOpen("daily-event-popup"));
}

TEST_F(FromStartToTableTest, TakesOneOfThreeBoxesAfterHisGame) {
    const auto data = inject<DataModel>();
    playNow();
    // The box is promised only after he has sat down, so it cannot open before the game.
    backend.set(
        Value::map({{"event", Value::map({{"type", "missions"}, {"view", "christmas"}, {"pending_box", true}})}}));
    foldAndLeave();
    ASSERT_TRUE(runUntil([&] { return isOpen("daily-event-reward-popup"); }));
    advance(3000);
    const auto boxes = find<ChristmasChooseItem>();
    ASSERT_EQ(boxes.size(), 3u);
    const double before = data->chips;
    tap(*boxes[1]);
    ASSERT_TRUE(runUntil([&] { return data->dailyEventVO()->boxResult != nullptr; }));
    EXPECT_TRUE(boxes[1]->selected());
    // The backend decides what is in the box, so the expected sum is taken from its answer.
    EXPECT_EQ(data->chips(), before + data->dailyEventVO()->boxResult->won->chips);
    advance(1500);
    press("Continue");
    advance(1000);
    EXPECT_FALSE(isOpen("daily-event-reward-popup"));
}

TEST_F(FromStartToTableTest, CollectsTheBonusOfTheDayOnce) {
    closePopups();
    const double before = inject<DataModel>()->chips;
    press("control-panel-inbox-button-style");
    // The bonus lies on the first tab, which need not be the one that is open.
    press("inbox-view-tab-frame-first-tab-style");
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return inject<DataModel>()->chips != before; }));
    advance(3000);
    EXPECT_EQ(inject<DataModel>()->chips, before + 500);
    // The account must show the same sum, or the bonus would exist on the screen only.
    EXPECT_EQ(backend.account(*inject<DataModel>()->userId())["chips"], Value(before + 500));
    EXPECT_FALSE(button("Collect"));
}

TEST_F(FromStartToTableTest, SendsAGiftThatArrivesAtTheSeat) {
    playNow();
    ASSERT_TRUE(runUntil([&] { return table()->players.size() > 1; }));
    advance(2000);
    closePopups();
    // Picks the button that belongs to the seat of another player. Buttons of this kind lie
    // elsewhere too; for those the cast gives null and they are passed over.
    const auto isOther = [](const MCustomHitAreaButton& button) {
        const auto* seat = dynamic_cast<const PlayerView*>(button.parent());
        return seat && seat->model()->id != PlayerEntity::YOU;
    };
    const auto gift = findSeen<MCustomHitAreaButton>(isOther);
    ASSERT_TRUE(gift);
    // The receiver is kept because the gift is awaited at his seat, not at the sender's.
    const auto receiver = dynamic_cast<const PlayerView*>(gift->parent())->model();
    const double before = inject<DataModel>()->chips;
    tap(*gift);
    press("Send Gift");
    ASSERT_TRUE(runUntil([&] { return receiver->giftIcon() != nullptr; }));
    EXPECT_EQ(receiver->gift()->id, "cheers");
    // The gift costs the sender 50 chips.
    EXPECT_EQ(inject<DataModel>()->chips, before - 50);
}

// The player taps once, and is back at his table. The large chat was open, and covers nothing now.
TEST_F(FromStartToTableTest, FindsTheTableAgainAfterTheConnectionWasLost) {
    playNow();
    // Copied as text, because the table is lost with the link.
    const std::string croupier = table()->croupier()->id();
    closePopups();
    // In spite of its name this button brings up the large chat, which the next line makes sure
    // of.
    press("top-game-screen-panel-settings-button-style");
    ASSERT_TRUE(findSeen<ChatAndDealerViewForMobileResize>());
    inject<PokerModel>()->gameLinkService()->close("Cut");
    // The way back to the lobby and the lost state are there at once; the window that tells him
    // follows later.
    EXPECT_TRUE(app().isShown(ScreenID::LOBBY));
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::CONNECTION_LOST);
    advance(5000);
    ASSERT_TRUE(isOpen("connection-lost-popup"));
    tap(*findRetry());
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
    EXPECT_EQ(table()->croupier()->id(), croupier);
    EXPECT_TRUE(app().isShown(ScreenID::GAME));
}

// His hand goes on at the first table, and its end is nothing that the second one could show.
TEST_F(FromStartToTableTest, WhoIsAllInAndLooksAtAnotherTableSeesHisBalance) {
    playNow();
    ASSERT_TRUE(runUntil([&] { return table()->possibleActions->act; }));
    // Kept so that the wait below can tell the new table from the one where his hand goes on.
    const auto first = table();
    first->doAllin();
    PresetsVO presets = inject<PokerModel>()->tableSettings;
    presets.bigBlind = inject<Managers>()->bigBlinds().front();
    Context::eventDispatcher().emit(GlobalEvents::SIT_AS_WATCHER, std::make_shared<const PresetsVO>(presets));
    ASSERT_TRUE(runUntil([&] { return table() && table() != first; }));
    // The balance is taken only after a pause, when the first stir of the change of tables is
    // over.
    advance(1100);
    const double before = inject<DataModel>()->chips;
    // Looks in small steps through 60000 in all, since updates of the chips that were held back
    // for a moment only would not show at the end.
    for (int i = 0; i < 600; ++i) {
        advance(100);
        ASSERT_TRUE(inject<UpdateControlPanelController>()->canUpdateChips()) << i;
    }
    // The hand at the first table is over by now, and what it brought must have changed his
    // balance.
    EXPECT_NE(inject<DataModel>()->chips, before);
}

TEST_F(FromStartToTableTest, ComesBackFromATableThatDoesNotExist) {
    // The lobby alone is not enough; a window left open over it would still keep him from going
    // on.
    const auto isBack = [&] { return runUntil([&] { return app().isShown(ScreenID::LOBBY) && !isOpen(); }); };
    closePopups();
    PresetsVO presets = inject<PokerModel>()->tableSettings;
    presets.bigBlind = 7;  // nobody offers it
    Context::eventDispatcher().emit(GlobalEvents::SIT_AS_WATCHER, std::make_shared<const PresetsVO>(presets));
    // The screen changes before any answer has come, so the way back is needed once the table
    // turns out not to exist.
    EXPECT_TRUE(app().isShown(ScreenID::GAME));
    EXPECT_TRUE(isBack());

    const std::string manager = *inject<Managers>()->getManagerWithMinBigBlindId(5, Managers::SMALL_TIMEOUT);
    // The inner data travel as a text that is JSON itself, which is why they are written out
    // before they go into the message.
    const Value data = Value::map({{"manager", manager}, {"croupier", "gone"}, {"payload", Value::map({{"id", "5"}})}});
    backend.set(Value::map({{"now", Value::list({Value::map({{"a", "invite_pub"}, {"data", data.write()}})})}}));
    ASSERT_TRUE(runUntil([&] { return isOpen("invitation-popup"); }));
    press("BUTTON_YELLOW_386_136_STYLE");
    EXPECT_TRUE(isBack());
    EXPECT_EQ(inject<PokerModel>()->lastActiveManagerId(), manager) << "he has been there";
}

TEST_F(FromStartToTableTest, LoggingOutOfTheNetworkLeavesHimWhereHeIs) {
    playNow();
    inject<PopupManager>()->openPopup("settings-popup");
    // The same object must be there afterwards; an equal table after a restart would not do.
    const auto before = table();
    inject<IMobileLoginManager>()->logout();
    advance(3000);
    EXPECT_EQ(table(), before);
    EXPECT_TRUE(isOpen("settings-popup"));
}

// Passes everything on, but the first login.
struct Doorman : net::Server {
    explicit Doorman(const Ref<net::Server>& behind) : server(behind) {}
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        // Answers the first login itself with an error and counts it; from the second on the
        // condition fails and requests go through to the server behind.
        if (refusals == 0 && request.path.find("auth/login") != request.path.npos) {
            ++refusals;
            return answer->complete({.body = R"({"success":false,"response":{"error":{"code":500,"message":"?"}}})"});
        }
        server->request(request, answer);
    }
    // Links of the game pass through untouched, since only the login is to fail.
    void connected(int port, const Ref<net::Peer>& peer) override { server->connected(port, peer); }
    Ref<net::Server> server;
    int refusals = 0;
};

TEST_F(FromStartToTableTest, AGuestWhoWasRefusedOnceComesBackToHisChips) {
    const std::string user = *inject<DataModel>()->userId();
    // A guest who was taken for a new one would now begin with 77 chips, so the comparison at the
    // end would notice him.
    backend.set(Value::map({{"start", Value::map({{"chips", 77}})}}));  // of whoever is new
    const double chips = inject<DataModel>()->chips;
    // The present server must be looked up before the next line puts the doorman in its place.
    const auto doorman = make<Doorman>(net::serverOf("poker.invalid"));
    net::serve("poker.invalid", doorman);  // cuts the link
    // The first window comes from the cut link, with no refusal yet, and the second from the
    // refused login. The count in the condition keeps the second round from taking the first
    // window for its own.
    for (int attempt = 0; attempt < 2; ++attempt) {
        ASSERT_TRUE(runUntil([&] { return doorman->refusals == attempt && isOpen("connection-lost-popup"); }))
            << attempt;
        advance(1000);
        tap(*findRetry());
    }
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    EXPECT_EQ(doorman->refusals, 1);
    EXPECT_EQ(*inject<DataModel>()->userId(), user);
    EXPECT_EQ(inject<DataModel>()->chips, chips);
}

// Holds the picture for the loader's callback and stays null until one arrives.
struct Frame : Object {
    void show(const Ref<Picture>& shown) { picture = shown; }
    Ref<Picture> picture;
};

// Whoever looks away for a moment never hears of it. What he has missed comes after all.
TEST_F(FromStartToTableTest, MendsALinkThatBrokeInTheBackgroundWithoutAWord) {
    auto& application = device::Application::current();
    const auto pictures = make<WebServer>();
    // Nothing to show comes with this status, so the frame stays empty until the page is exchanged
    // below.
    pictures->pages["/a.png"] = {.status = 0};
    net::serve("pictures.invalid", pictures);
    const auto frame = make<Frame>();
    inject<ICoreLoaderFacade>()->loadImage("http://pictures.invalid/a.png", on(frame.get(), &Frame::show));
    // He must be away before the link breaks; in the test above, where he is present, the same cut
    // ends in the window of the lost connection.
    application.deactivate();
    inject<PokerModel>()->gameLinkService()->close("Asleep");
    advance(60000);
    // However long he is away, the state stays at the error and does not become the lost
    // connection that he would be told of.
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::GL_ERROR);
    // The picture is put in place before he returns, so that a new attempt to load it can succeed.
    pictures->pages["/a.png"] = {.body = gpu::encodePng(gpu::Bitmap(2, 2))};
    application.activate();
    // The queue is asked, since a window that only waits for its turn would reach him later.
    EXPECT_FALSE(inject<PopupManager>()->queue().isInQueue("connection-lost-popup"));
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    EXPECT_TRUE(runUntil([&] { return frame->picture != nullptr; }));
    EXPECT_EQ(inject<Connection>()->state(), Connection::State::NORMAL);
}

TEST_F(FromStartToTableTest, WhoHasTooFewChipsWatches) {
    const double cheapest = inject<Managers>()->bigBlinds().front();
    // One chip less than ten big blinds at the cheapest table: with a big blind of 2 that would be
    // 19.
    inject<DataModel>()->chips = 10 * cheapest - 1;
    inject<TableEntry>()->enterToAnyTableAction();
    // The table may be there before its seats are known, so both are awaited.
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
    // The language must be chosen before the reset, which reads it: the very next line already
    // expects the new one.
    inject<SettingsModel>()->preferredLocale = "de";
    PokerBase::instance().reset();
    EXPECT_EQ(Strings::getLocale(), "de");
    ASSERT_TRUE(runUntil([&] { return isInLobby(); }));
    // The restart changes the language but not the account.
    EXPECT_EQ(*inject<DataModel>()->userId(), user);
    playNow();
}

}  // namespace
}  // namespace poker::fromStartToTableTest
