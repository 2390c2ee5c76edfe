/*
 * Plays a tournament player's way through the cabinet and the result popups, with two levels of
 * rounds given as JSON. Each test sets what the player owns or has won, opens a popup, and checks
 * what it shows and where it leads. The targets are collected as text: Shell notes the rounds
 * entered, and the popups of the world note what was opened. Reading empties these notes, so each
 * read covers what happened since the last one.
 */
#include "platform/base/Texts.h"
#include "poker/popups/PopupWorld.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetMediator.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetView.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR1.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR2.h"

namespace poker::braceletTournamentTest {
namespace {

// Two levels. The first has a free round and sells its second one, the other does neither.
constexpr std::string_view ROUNDS = R"([
{"manager":"a0","round":0,"tournament_level":1,"buyin":0,"prize_on_leave":{"1":{"chips":2000}}},
{"manager":"b1","round":1,"tournament_level":2,"buyin":50000,"prize_on_leave":{"1":{"chips":100000}}},
{"manager":"a1","round":1,"tournament_level":1,"buyin":10000,"prize_on_leave":{"1":{"chips":20000}}},
{"manager":"a2","round":2,"tournament_level":1,"buyin":0,"prize_on_leave":{"1":{"chips":80000}},"ticket_product_id":501,"is_skippable":true},
{"manager":"b2","round":2,"tournament_level":2,"buyin":0,"prize_on_leave":{"1":{"chips":400000,"goldbars":3},"2":{"chips":9000}}}])";

struct BraceletTournamentTest : PopupWorld {
    // Where the popups send the player.
    struct Shell : Object {
        // Takes the round from the model, so it shows which one the popup had chosen there before
        // it called.
        void enter() { entered += inject<PokerModel>()->currentBraceletManagerVO->id.value() + " "; }
        void go(const Ref<const BraceletManagerVO>& round) { entered += round->id.value() + " "; }
        std::string read() { return std::exchange(entered, {}); }
        std::string entered;
    };

    BraceletTournamentTest() {
        model->braceletManagerVOs = parseBraceletManagers(*Value::tryParse(ROUNDS));
        // Product 501 is the ticket of round a2; its price is what the buttons show as $1.99.
        sell({price(501, 1.99, 0)});
        session->onLogin();
        session->addEventListener(PokerEvent::GO_TO_BRACELET_TOURNAMENT, on(shell.get(), &Shell::go));
        popups->setDefaultParams(CABINET, BraceletTournamentSettingsPopupParamsVO{on(shell.get(), &Shell::enter), ""});
    }
    void hold(std::string_view tickets) {
        Value held = Value::map();
        for (const std::string& ticket : base::split(tickets, " ")) held.set(ticket, true);
        model->braceletsTickets = std::make_shared<const BraceletsTicketsVO>(BraceletsTicketsVO{held});
    }
    BraceletTournamentResultPopupParamsVO result(std::string_view manager, int place) const {
        // A copy, so that place and manager can change without touching the bars that a test has
        // set in the member of the same name.
        const auto end = std::make_shared<ZrBraceletTournamentEndVO>(this->end);
        end->place = place, end->manager = manager;
        return {session->tableOfBraceletManagers()->findById(manager), end};
    }
    void pay(bool isSold) {
        // A failed payment sends just this event, with false; a sold one sends both.
        store->emit(StoreSystemEventType::PAYMENT_COMPLETED, isSold);
        if (isSold) store->emit(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED);
    }

    static constexpr std::string_view CABINET = "bracelet-tournaments-cabinet-popup";
    const Ref<PokerModel> session = inject<PokerModel>();
    const Ref<Shell> shell = make<Shell>();
    ZrBraceletTournamentEndVO end;
};

TEST_F(BraceletTournamentTest, TheCabinetOpensAtTheBestLevelAndLeadsOn) {
    // A ticket for round 2 comes first, at the highest level held: a2 and b2 lead to b2. Next
    // comes the ticket of the free round, a0, even with 50,000 chips. Without tickets the chips
    // choose the highest level they can pay, or the first level if they pay for none: 10,000 is
    // just enough for a1, 9,999 is not. Level 2 sells no ticket, so its second button is missing.
    const struct {
        double chips;
        std::string_view tickets, buyIn, round1, round2, way;  // no label: the button is not there
    } cases[] = {
        {9999, "", "10,000", "Buy Chips", "Buy-In: $1.99", "buy-chips-popup:btn_click_menu_Bracelet_Tournament "},
        {10000, "", "10,000", "Play Now", "Buy-In: $1.99", "a1 "},
        {50000, "", "50,000", "Play Now", "", "b1 "},
        {50000, "a0", "FREE", "Play Now", "Buy-In: $1.99", "a0 "},
        {0, "a0 a2", "10,000", "", "Play Now", "a2 "},
        {0, "a2 b2", "50,000", "", "Play Now", "b2 "}};
    std::string greeting = "bracelet-tournaments-info-popup ";  // once
    for (const auto& c : cases) {
        SCOPED_TRACE(std::string(c.tickets) + " " + base::numberText(c.chips));
        model->chips = c.chips;
        hold(c.tickets);
        const auto popup =
            open<BraceletTournamentsCabinetMediator>(BraceletTournamentSettingsPopupParamsVO{{}, "lobby"});
        popup->setPopupType(std::string(CABINET));
        advance(100);
        // The info popup comes with the first cabinet, and the exchange leaves an empty greeting
        // for the later ones. Reading here also keeps it out of the way that is checked below.
        EXPECT_EQ(popups->read(), std::exchange(greeting, ""));
        const auto view = std::static_pointer_cast<BraceletTournamentsCabinetView>(popup->view());
        EXPECT_TRUE(sees(c.buyIn, *view)) << shownTexts(*view);
        const auto labelOf = [](const MButton& button) { return button.visible() ? button.label() : ""; };
        EXPECT_EQ(labelOf(*view->round1Button), c.round1);
        EXPECT_EQ(labelOf(*view->round2Button), c.round2);
        (c.round1.empty() ? view->round2Button : view->round1Button)->trigger();
        EXPECT_EQ(popups->read() + shell->read(), c.way);
        view->removeFromParent(true);
    }
}

// The bars before the prize follow from the result: the balance may have arrived already.
TEST_F(BraceletTournamentTest, GoldBarsGrowOneByOneIntoOneBracelet) {
    // A row holds ten bars and starts from remaining + 10 * bracelets - got. In the second case
    // that is 2 + 10 - 5 = 7, so three bars fill it and three sounds play, though five were won. A
    // full row celebrates even when no bracelet is counted yet, as in the last case.
    const struct {
        int remaining, got, bracelets;
        std::size_t sounds;
        bool celebrates;
    } cases[] = {
        {5, 2, 0, 2, false}, {2, 5, 1, 3, true}, {0, 10, 1, 10, true}, {7, 0, 0, 0, false}, {10, 3, 0, 3, true}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.remaining);
        end.remainingGoldBars = c.remaining, end.gotGoldBars = c.got, end.gotBracelets = c.bracelets;
        model->goldBars = c.remaining;
        const auto popup = open<BraceletTournamentResult1stR2Mediator>(result("b2", 1));
        sounds->names.clear();
        advance(2000);
        ASSERT_EQ(sounds->names.size(), c.sounds);
        if (c.sounds > 0) {
            // The sound follows the number of new bars, not their place in the row: bars 8 to 10
            // use the first three sounds.
            EXPECT_EQ(sounds->names.back(), Sounds::GOLD_BLOCKS_RATE_SOUNDS[c.sounds - 1]);
        }
        EXPECT_EQ(popups->read(), c.celebrates ? "bracelet-tournament-get-popup " : "");
        popup->view()->removeFromParent(true);
    }
}

TEST_F(BraceletTournamentTest, TheWinnerOfRound1IsTakenIntoRound2Once) {
    // The popup counts down 30 seconds: nothing has happened at 29, and by 31 the player is in a2.
    // Closing it at 29 stops the countdown. The second pass also shows that the first popup, which
    // was not closed, does not send him again.
    for (const bool closes : {false, true}) {
        const auto popup = open<BraceletTournamentResult1stR1Mediator>(result("a0", 1));
        EXPECT_TRUE(sees(" 30s", *popup->view()));
        advance(29000);
        EXPECT_EQ(shell->read(), "");
        if (closes) popup->view()->emit(kit::CLOSE);
        advance(2000);
        EXPECT_EQ(shell->read(), closes ? "" : "a2 ");
    }
}

TEST_F(BraceletTournamentTest, AResultOffersWhatThePlayerCanPay) {
    // The ticket a0 lets him play again without chips. Level 2 has no ticket for sale, so b1 lacks
    // both the second round and its price.
    const struct {
        double chips;
        std::string_view tickets, manager, ways;
    } cases[] = {{9999, "", "a1", "Start Round 1|Start Round 2|Buy Chips|Start $1.99|"},
                 {10000, "", "a1", "Start Round 1|Start Round 2|Play again!|Start $1.99|"},
                 {0, "a0", "a2", "Start Round 1|Start Round 2|Play again!|Start $1.99|"},
                 {0, "", "b1", "Start Round 1|Buy Chips|"}};
    for (const auto& c : cases) {
        model->chips = c.chips;
        hold(c.tickets);
        const auto popup = open<BraceletTournamentResultMediator>(result(c.manager, 4));
        const std::string texts = shownTexts(*popup->view());
        EXPECT_TRUE(texts.ends_with(c.ways)) << texts;
    }
}

// Only the ticket that was bought here moves him.
TEST_F(BraceletTournamentTest, ABoughtTicketStartsRound2) {
    model->chips = 0;
    const auto popup = open<BraceletTournamentResultMediator>(result("a1", 2));
    const auto view = std::static_pointer_cast<BraceletTournamentResultView>(popup->view());
    // A payment before the button is pressed belongs to something else. The failed one ends the
    // wait for the ticket, so the next sale does not move him either, although the new chips let
    // him play again.
    pay(true);
    view->startAtButton->trigger();
    pay(false);
    model->chips = 10000;
    pay(true);
    EXPECT_EQ(shell->read(), "");
    EXPECT_TRUE(view->playAgainButton->visible());
    view->startAtButton->trigger();
    pay(true);
    EXPECT_EQ(shell->read(), "a2 ");
}

}  // namespace
}  // namespace poker::braceletTournamentTest
