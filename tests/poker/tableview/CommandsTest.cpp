/*
 * Plays the animation commands of the table against real views and checks what they leave behind.
 * A command can go through the AnimationCommandQueue, which update() drives, or be executed at
 * once without being shown; a queue can also be cleared or disposed in the middle of one.
 * Whichever way is taken, the table must come to the same state, and the tests compare it as text
 * from picture(). CommandsTest builds the seats, players, board and pots, and its run() keeps the
 * clock of the world and that of the queue in step.
 */
#include "platform/base/Numbers.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tableview/commands/AnimationCommandQueue.h"
#include "poker/tableview/commands/BoardCommands.h"
#include "poker/tableview/commands/ChipCommands.h"
#include "poker/tableview/commands/CombinationCommands.h"
#include "poker/tableview/commands/GenericCommands.h"
#include "poker/tableview/commands/PlayerCardCommands.h"
#include "poker/tableview/commands/RewardCommands.h"
#include "poker/tableview/commands/TableCommands.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker::commandsTest {
namespace {

using Commands = std::vector<Ref<AnimationCommand>>;

// A meter without a view: it keeps the number that the command sets, for picture() to print.
struct Meter : Object, IHandStrengthMeter {
    double progressBars() const override { return bars; }
    void setProgressBars(double value) override { bars = value; }
    double bars = 0;
};

// The parts of a table for five, without the view that listens to its model.
struct CommandsTest : TableViewWorld {
    CommandsTest() {
        for (const auto& layer :
             std::initializer_list<Ref<display::DisplayObject>>{seats, board, players, pots->layer()})
            show(layer);
        // The seats must exist before sit() looks one up for a player.
        seats->add(5);
        you = sit("you", 1), left = sit("2", 2), right = sit("3", 5);
        left->model()->bet = 100;
        right->model()->bet = 2500000;
        you->model()->card1 = "7s", you->model()->card2 = "2c";
        // Id 7 and 900 return in wonBy() and picture(), which must speak of this same pot.
        table->pots->setPots({{7, 900, {}}});
        board->start();
    }
    // GoogleTest leaves this method abstract. HandTest makes objects of this class directly,
    // without TEST_F, and needs a body for that.
    void TestBody() override {}

    Ref<PlayerView> sit(std::string_view id, int seatNumber) {
        const auto entity = player(id, seatNumber);
        entity->hasCards = true;
        // The player goes into the model and into the views, as some commands are given the table
        // and others the views.
        table->players.push_back(entity);
        const auto view = players->add(entity);
        view->setSeat(seats->getSeat(seatNumber));
        view->validate();
        // Sorted after each new player, since picture() walks through the sorted list.
        players->sortPlayersBySeats();
        return view;
    }
    static Ref<gpu::Texture> face() { return gpu::Texture::fromColour(84, 118, 0xFFFFFFFF); }

    // Both clocks, frame by frame.
    void run(double seconds) {
        // Rounded to whole frames: 0.15 seconds become 9 steps. The world counts in milliseconds,
        // the queue in seconds.
        for (int frames = static_cast<int>(std::round(seconds * 60)); frames > 0; --frames) {
            advance(1000.0 / 60);
            queue->update(1.0 / 60);
        }
    }
    bool isIdle() const { return queue->toString() == "size: 0; Current : null"; }
    // Tells how long the queue was busy, in seconds. It looks before the first frame, so a command
    // that ends as soon as it is added gives 0. A queue that is still busy after 600 frames gives
    // 10, which no scene expects.
    double runToEnd() {
        for (int frames = 0; frames < 600; ++frames, run(1.0 / 60))
            if (isIdle()) return frames / 60.0;
        return 10;
    }

    // What everybody must see the same, whether he saw how it came about or not.
    std::string picture() const {
        std::string text;
        const auto add = [&](std::string_view name, std::initializer_list<double> numbers) {
            text += name;
            // One decimal is enough to tell places apart and hides the tiny differences between a
            // finished movement and a value set directly.
            for (const double number : numbers) text += " " + base::fixedText(number, 1);
            text += "\n";
        };
        const auto addCard = [&](const CardView& card) {
            add(" card", {card.x(), card.y(), card.rotationY(), card.blackout()});
        };
        for (const auto& player : players->playersSortBySeats()) {
            add(player->model()->id + " " + player->state(), {});
            addCard(*player->card1());
            addCard(*player->card2());
            const BetView& bet = *player->seat()->bet;
            // A bet whose background is hidden counts as fully transparent, whatever its alpha
            // says, because nobody can see the difference.
            add(" bet", {bet.bg()->visible() ? bet.alpha() : 0, bet.view() ? 1.0 : 0.0});
        }
        for (const auto& card : board->cards()) addCard(*card);
        // The number of children betrays chips that were left flying in the layer after their
        // animation.
        add("pots",
            {static_cast<double>(pots->layer()->numChildren()), pots->potsView()->getPotViewById(7) ? 1.0 : 0.0});
        add("meter", {meter->bars});
        return text;
    }

    WinPotEntity wonBy(std::initializer_list<Ref<PlayerView>> winners) const {
        WinPotEntity pot;
        // The gain is half of the value, as for two winners, and stays so when a scene names just
        // one.
        pot.id = 7, pot.value = 900, pot.gain = 450;
        for (const auto& winner : winners) pot.winners.push_back(winner->model());
        return pot;
    }
    Ref<ShowWinPotAnimationCommand> showWinPot(const WinPotEntity& pot) const {
        return make<ShowWinPotAnimationCommand>(pot, players, board, table->cards, pots,
                                                ShowWinPotAnimationCommand::Winners());
    }

    // These members are made after the base class, whose injector they need, and before the
    // constructor body, which fills them.
    const Ref<TableEntity> table = make<TableEntity>("m1", nullptr, *inject<PokerModel>());
    const Ref<SeatViewsManager> seats = make<SeatViewsManager>();
    const Ref<CardViewsManager> board = make<CardViewsManager>();
    const Ref<PlayerViewsManager> players = make<PlayerViewsManager>();
    const Ref<PotViewsManager> pots = make<PotViewsManager>(make<display::Container>());
    const Ref<DealerView> dealer = make<DealerView>();
    const Ref<AnimationCommandQueue> queue = make<AnimationCommandQueue>();
    const Ref<Meter> meter = make<Meter>();
    const CardFaces faces{face(), face()};
    Ref<PlayerView> you, left, right;
};

// One step of a hand, with the time it should take in the queue.
struct Scene {
    const char* name;
    double seconds;
    bool endsWhenCut;  // else it stops in the middle
    // Takes the world as an argument, so that each of the three runs of the hand gets new commands
    // for its own objects.
    std::function<Commands(CommandsTest&)> commands;
};

// The order matters, because each scene begins with what the scenes before it have left: the bets
// must lie on the table before they go to the bank, and the second bet of a player takes no time
// since the first is already there.
const Scene HAND[] = {
    {"the deal", 1.0, false,
     [](auto& t) {
         // Two commands one after the other; the time of the scene is that of both.
         return Commands{make<DistributeCardsAnimationCommand>(t.players),
                         make<PlayerYouShowCardsAnimationCommand>(t.you, t.faces)};
     }},
    {"the meter rises", 0.5, false, [](auto& t) { return Commands{make<HandStrengthAnimationCommand>(t.meter, 12)}; }},
    {"a bet", 0.4, true, [](auto& t) { return Commands{make<PlayerMakeBetAnimationCommand>(t.left, t.pots)}; }},
    {"a raise", 0.4, true, [](auto& t) { return Commands{make<PlayerMakeBetAnimationCommand>(t.right, t.pots)}; }},
    {"a second bet", 0, true, [](auto& t) { return Commands{make<PlayerMakeBetAnimationCommand>(t.left, t.pots)}; }},
    {"the bets go to the bank", 0.8, true,
     [](auto& t) { return Commands{make<CollectBetsAnimationCommand>(t.table, t.pots, t.seats)}; }},
    {"the flop", 1.8, true,
     [](auto& t) { return Commands{make<FlopAnimationCommand>(t.face(), t.face(), t.face(), t.board)}; }},
    {"the turn", 1.0, true, [](auto& t) { return Commands{make<TurnAnimationCommand>(t.face(), t.board)}; }},
    {"the river", 1.0, true, [](auto& t) { return Commands{make<RiverAnimationCommand>(t.face(), t.board)}; }},
    {"an opponent folds", 0.2, true, [](auto& t) { return Commands{make<PlayerFoldAnimationCommand>(t.right)}; }},
    {"he leaves a fast table", 1.2, true,
     [](auto& t) { return Commands{make<PlayerFoldAnimationCommand>(t.right, 1000)}; }},
    {"the showdown", 1.0, true,
     [](auto& t) { return Commands{make<PlayerOpenCardsAnimationCommand>(t.left, t.faces)}; }},
    {"the pot is won", 1.8, true, [](auto& t) { return Commands{t.showWinPot(t.wonBy({t.left}))}; }},
    {"the cards go", 0.7, false,
     [](auto& t) {
         return Commands{make<PlayerHideCardsAnimationCommand>(t.left),
                         make<HideCardsOnTableAnimationCommand>(t.board)};
     }},
    {"an opponent goes", 0, true,
     [](auto& t) { return Commands{make<RemovePlayerAnimationCommand>(t.players, t.right->model())}; }},
    {"the user folds", 0.2, false, [](auto& t) { return Commands{make<PlayerFoldAnimationCommand>(t.you)}; }},
};

// Plays the same hand three times. The first run executes each command without the queue and its
// pictures are the measure for the other two: one shows every scene to its end, the other stops
// each after 0.15 seconds.
TEST(HandTest, EndsTheSameWhetherItIsShownSkippedOrCutShort) {
    std::vector<std::string> pictures;
    {
        // The blocks end the life of one world before the next is made.
        CommandsTest skipped;
        for (const Scene& scene : HAND) {
            for (const auto& command : scene.commands(skipped)) command->execute(), command->dispose();
            // The queue is empty here; the second lets anything that execute() has set in motion
            // come to rest.
            skipped.run(1);
            pictures.push_back(skipped.picture());
        }
    }
    {
        CommandsTest shown;
        for (std::size_t i = 0; i < std::size(HAND); ++i) {
            for (const auto& command : HAND[i].commands(shown)) shown.queue->add(command);
            // A tenth of a second, or 6 frames, is allowed either way.
            EXPECT_NEAR(shown.runToEnd(), HAND[i].seconds, 0.1) << HAND[i].name;
            EXPECT_EQ(shown.picture(), pictures[i]) << HAND[i].name;
        }
    }
    CommandsTest cut;
    for (std::size_t i = 0; i < std::size(HAND); ++i) {
        const Commands commands = HAND[i].commands(cut);
        for (const auto& command : commands) cut.queue->add(command);
        cut.run(0.15);
        cut.queue->clear();
        cut.run(2);  // nothing goes on, but cards that turn already
        // Where a cut leaves the scene in the middle, the commands are executed afterwards without
        // a comparison. Without that the later scenes would start from another state than in the
        // first run and their pictures could not match.
        if (HAND[i].endsWhenCut) EXPECT_EQ(cut.picture(), pictures[i]) << HAND[i].name;
        else
            for (const auto& command : commands) command->execute();
    }
}

// Players can be gone by the time their command has its turn. Such a command must end at once, as
// one that waited for them would hold up all that stand behind it.
TEST_F(CommandsTest, PassesOverWhatIsMissing) {
    const auto gone = make<PlayerEntity>();
    gone->id = "gone";
    const auto tip = std::make_shared<DealerTipVO>();
    tip->senderId = "gone";
    WinPotEntity pot;
    pot.id = 7, pot.winners = {gone};
    const auto crowd = make<PlayerViewsManager>();  // more than the table has seats
    // This player has a view and cards but was never given a seat, so commands that look for his
    // place find none.
    const auto standing = crowd->add(player("standing"));
    standing->model()->hasCards = true;
    crowd->sortPlayersBySeats();
    Ref<IErrorReport> report;
    ErrorsLogger::setActivateWindows(true);
    // Keeps the error that was reported last for the check at the end.
    ErrorsLogger::setWindow([&](const Ref<IErrorReport>& shown, const Handler&) { report = shown; });
    for (const Ref<AnimationCommand>& command :
         Commands{make<PlayerYouShowCardsAnimationCommand>(nullptr, faces),
                  make<PlayerYouOpenCardsAnimationCommand>(),
                  make<PlayerOpenCardsAnimationCommand>(nullptr, faces),
                  make<PlayerOpenCardsAnimationCommand>(left),
                  make<PlayerHideCardsAnimationCommand>(nullptr),
                  make<PlayerFoldAnimationCommand>(nullptr),
                  make<PlayerMakeBetAnimationCommand>(nullptr, pots),
                  make<CollectBetsAnimationCommand>(table, pots, seats),
                  showWinPot(pot),
                  showWinPot(WinPotEntity()),
                  make<MoneyReturnAnimationCommand>("gone", 5, players),
                  make<BrAnimationCommand>(nullptr),
                  make<GetDealerTipAnimationCommand>(tip, players, pots, dealer, Handler()),
                  make<RemovePlayerAnimationCommand>(players, gone),
                  make<PlayerSitoutAnimationCommand>(players, gone),
                  make<FlyReceivedGiftAnimationCommand>(gone, gone, std::make_shared<TableGiftVO>(), players),
                  make<FlyReceivedRespectAnimationCommand>(gone, left->model(), players),
                  make<DistributeCardsAnimationCommand>(crowd),
                  make<PlayerYouShowCardsAnimationCommand>(standing, faces),
                  make<PlayerMakeBetAnimationCommand>(standing, pots),
                  make<GetPointsAnimationCommand>(nullptr)}) {
        queue->add(command);
        // No frame has run yet, so the command must have finished while it was being added.
        EXPECT_TRUE(isIdle()) << queue->toString();
        // The direct way has to bear the missing parts as well as the way through the queue.
        command->execute();
        queue->clear();
    }
    EXPECT_EQ(report->errorInfo()->errorName, "serverConnector == null");
}

// The small blind is in seat 5, so the deal goes on to seats 1 and 2 and gives one card to each
// before the second round. The player in seat 3 is not in the game and gets none, though he is
// marked as having cards.
TEST_F(CommandsTest, DealsFromTheSmallBlindAndPassesOverWhoDoesNotPlay) {
    const auto fourth = sit("4", 3);
    fourth->model()->setState(PlayerEntity::PLAY_NO_GAME_STATE);
    left->model()->pos = "bb";
    right->model()->pos = "sb";
    queue->add(make<DistributeCardsAnimationCommand>(players));
    std::string order;
    for (int i = 0; i < 40; ++i, run(1.0 / 60))
        for (const auto& player : {you, left, right, fourth})
            for (const auto& card : {player->card1(), player->card2()}) {
                const std::string name = player->model()->id + (card == player->card1() ? "a " : "b ");
                // A card counts as dealt in the first frame in which it is fully visible. Cards of
                // one frame would be noted with "you" first, so a list that begins with 3 proves
                // that the deal began there.
                if (card->alpha() == 1 && order.find(name) == order.npos) order += name;
            }
    EXPECT_EQ(order, "3a youa 2a 3b youb 2b ");
}

TEST_F(CommandsTest, ThePlayerWaitsForHisCardsHoweverTheyEnd) {
    const auto temp = inject<TempModel>();
    const auto flop = [this] { return make<FlopAnimationCommand>(face(), face(), face(), board); };
    // The last way executes another flop while the queued one is still waiting, and the mark must
    // go then too.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"shown", [&] { runToEnd(); }},
        {"cleared", [&] { queue->clear(); }},
        {"disposed", [&] { queue->dispose(); }},
        {"executed", [&] { flop()->execute(); }},
    };
    for (const auto& [name, end] : ends) {
        queue->add(make<PauseAnimationCommand>(0.1));
        queue->add(flop());
        // The mark is set when the flop is added, although the pause before it has not ended.
        EXPECT_TRUE(temp->isRunningCardAnimation()) << name;
        end();
        EXPECT_FALSE(temp->isRunningCardAnimation()) << name;
        queue->clear();
    }
}

TEST_F(CommandsTest, WinnersShareAPot) {
    table->cards = {"7h", "7d", "Kc"};
    // The winning pair lies on the board, so the first two cards stay bright and the king is
    // darkened by 0.7.
    left->model()->combination =
        std::make_shared<PokerCombinationData>(PokerCombinationData{{"7h", "7d"}, {}, "One Pair", 2});
    // Puts the pot into the views before the children are counted, because the last check expects
    // it to be gone.
    pots->setPots(*table);
    const auto before = pots->layer()->numChildren();
    queue->add(showWinPot(wonBy({left, you})));
    run(0.3);
    EXPECT_EQ(board->one()->blackout(), 0);
    EXPECT_EQ(board->three()->blackout(), 0.7);
    // Two more children, one for each winner's share on its way.
    EXPECT_EQ(pots->layer()->numChildren(), before + 2);
    run(0.3);
    EXPECT_EQ(sounds->names, (std::vector<std::string>{"ZRpoker_another_win_02", "ZRpoker_my_win"}));
    queue->clear();
    // Cutting the command short must still lighten the board and take away both shares and the pot
    // itself, which leaves one child fewer than before.
    EXPECT_EQ(board->three()->blackout(), 0);
    EXPECT_EQ(pots->layer()->numChildren(), before - 1);
}

TEST_F(CommandsTest, LightsTheBestHand) {
    table->cards = {"7h", "7d", "Kc"};
    // Seven signs, five for the board and two for the user's cards, with a star where the light,
    // the first child of a card, is visible.
    const auto lit = [this] {
        std::string text;
        const auto add = [&](const CardView& card) { text += card.getChildAt(0)->visible() ? '*' : '.'; };
        for (const auto& card : board->cards()) add(*card);
        add(*you->card1());
        add(*you->card2());
        return text;
    };
    const auto highlight = [&] {
        return make<HighlightCombinationAnimationCommand>(board, players, table, table->cards);
    };
    queue->add(highlight());
    // The user holds 7s and 2c. With 7h and 7d on the board this makes three sevens, so two cards
    // of the board and his first one are lit.
    EXPECT_EQ(lit(), "**...*.");
    queue->add(make<HideHighlightCombinationAnimationCommand>(board, players));
    EXPECT_EQ(lit(), ".......");
    // Who has folded has no best hand to show, so the same command lights nothing.
    you->model()->status = "fold";
    queue->add(highlight());
    EXPECT_EQ(lit(), ".......");
}

// What a reward brings must not depend on its picture: the receiver gets his gift and the button
// is freed even if the flight is never finished.
TEST_F(CommandsTest, RewardsArriveAlsoWhenTheyAreCutShort) {
    const auto gift = std::make_shared<TableGiftVO>();
    const auto tip = std::make_shared<DealerTipVO>();
    tip->senderId = "you", tip->amount = 50, tip->textId = "dealer_tip_2";
    // Takes the call that the tip makes when it is done.
    struct Button : Object {
        void enable(bool enable) { isEnabled = enable; }
        bool isEnabled = false;
    };
    const auto button = make<Button>();
    const auto layers = [this] { return players->numChildren() + pots->layer()->numChildren(); };
    const auto before = layers();
    // Three animations start side by side outside the order of the queue, and a fourth is queued.
    // After 0.3 seconds there are four more children, and the gift has not arrived yet.
    queue->executeNow(make<FlyReceivedGiftAnimationCommand>(you->model(), left->model(), gift, players));
    queue->executeNow(make<FlyReceivedRespectAnimationCommand>(you->model(), left->model(), players));
    queue->executeNow(
        make<GetDealerTipAnimationCommand>(tip, players, pots, dealer, on(button.get(), &Button::enable)));
    queue->add(make<AddXPAnimationCommand>(1500, players));
    run(0.3);
    EXPECT_EQ(layers(), before + 4);
    EXPECT_FALSE(left->model()->gift());
    queue->clear();
    // All four pictures are gone again, and the effects that were still due have taken place.
    EXPECT_EQ(layers(), before);
    EXPECT_EQ(left->model()->gift(), gift);
    EXPECT_TRUE(button->isEnabled);
}

struct OpenedPopups : ITablePopups {
    void createPopup(std::string_view type, const Any& params) override {
        // Each popup brings its own kind of parameters. Read as the other kind they give an empty
        // reason, so the sum holds the one that was set.
        opened += std::string(type) + "(" + params.as<BuyChipsPopupParamsVO>().reason +
                  params.as<PromoPopupParamsVO>().reason + ") ";
    }
    // Empties the text, so each check sees only the popups opened since the last one.
    std::string read() { return std::exchange(opened, {}); }
    std::string opened;
};

TEST_F(CommandsTest, PopupsOpenInTheirTurn) {
    const auto popups = std::make_shared<OpenedPopups>();
    const auto model = inject<DataModel>();
    queue->add(make<ShowRebuyPopupAnimationCommand>(popups));
    EXPECT_EQ(popups->read(), "") << "he has left the table";
    // Only now is there a current table, which the command needs to open its popup.
    inject<PokerModel>()->onLogin();
    inject<PokerModel>()->restoreTable("m1", "c1");
    // The number 1 and the text "1" both choose the old popup; 0 and a value that is not set
    // choose the new one.
    for (const auto& [value, popup] : {std::pair(Value(1), "rebuy-popup() "),
                                       {Value("1"), "rebuy-popup() "},
                                       {Value(0), "new-rebuy-popup() "},
                                       {Value(), "new-rebuy-popup() "}}) {
        model->split = Value::map({{"auto_fill_in", value}});
        queue->add(make<ShowRebuyPopupAnimationCommand>(popups));
        EXPECT_EQ(popups->read(), popup);
    }

    const auto controlPanel = inject<UpdateControlPanelController>();
    for (const auto& [offer, popup] : {std::pair(Ref<const PromoVO>(), "buy-chips-popup(auto_instead_nomoney) "),
                                       {std::make_shared<const PromoVO>(), "super-sale-popup(no_money) "}}) {
        model->superSalePromoVO = offer;
        // Set to false first, so that the check below proves that the command itself allows the
        // update again.
        controlPanel->setCanUpdateChips(false);
        queue->add(make<ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand>(popups));
        EXPECT_EQ(popups->read(), popup);
        EXPECT_TRUE(controlPanel->canUpdateChips());
    }

    // The pause keeps both popups waiting, so neither may open before the queue is disposed.
    queue->add(make<PauseAnimationCommand>(1));
    queue->add(make<ShowPopupAnimationCommand>(popups, "dash_settings_popup"));
    queue->add(make<ShowPopupAnimationCommand>(popups, "tournament-end-popup"));
    EXPECT_EQ(popups->read(), "");
    queue->dispose();
    // Of the two waiting popups dispose() still opens the end of the tournament and drops the
    // settings.
    EXPECT_EQ(popups->read(), "tournament-end-popup() ");
}

}  // namespace
}  // namespace poker::commandsTest
