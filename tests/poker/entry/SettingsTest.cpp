// Choosing a sit-and-go or a dash table, and what comes after it.
#include "poker/entry/EntryWorld.h"
#include "poker/entry/dash/DashSettingsView.h"
#include "poker/entry/waitnexthand/WaitNextHandView.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/popups/view/WelcomePopupView.h"
#include "poker/tournaments/result/TournamentEndView.h"
#include "poker/tournaments/settings/TournamentSettingsView.h"

namespace settingsTest {

using namespace poker;

// Puts four kinds of sit-and-go and three kinds of dash on offer before each test. A test then
// sets the balance, opens a popup and reads its labels, while the shell notes whether the player
// was let in or sent to buy chips.
struct SettingsTest : EntryWorld {
    SettingsTest() {
        // Small, middle and large; the middle one only for nine.
        for (const auto& [seats, buyin, prizes] :
             std::initializer_list<std::tuple<unsigned, double, std::vector<double>>>{
                 {5, 1000, {65, 35}}, {9, 1000, {50, 30, 20}}, {9, 5000, {50, 30, 20}}, {5, 200000, {65, 35}}}) {
            SngManagerVO kind;
            kind.id = "sng_" + std::to_string(seats) + "_" + base::numberText(buyin);
            // A tenth of the buy-in comes on top as rake, and the price is the sum: 1,000 costs
            // 1,100, 5,000 costs 5,500 and 200,000 costs 220,000. The balances in the tests sit
            // right at these limits.
            kind.numberOfSeats = seats, kind.buyin = buyin, kind.rakeX = buyin / 10, kind.price = buyin + kind.rakeX;
            // The bank is ten buy-ins and the prizes are percentages of it: a buy-in of 1,000
            // makes 10,000, which 65 and 35 split into 6,500 and 3,500.
            kind.bank = buyin * 10, kind.prizeOnLeave = prizes;
            // The order matters, as a test picks a kind by its index: sng[2] is the nine-seat
            // table for 5,000.
            sng.push_back(std::make_shared<const SngManagerVO>(kind));
        }
        Records<DashManagerVO> dash;
        for (const double bigBlind : {20, 100, 50000}) {
            DashManagerVO kind;
            kind.id = "dash_" + base::numberText(bigBlind);
            // A dash costs a hundred big blinds, so the three kinds cost 2,000, 10,000 and
            // 5,000,000.
            kind.numSeats = 5, kind.bigBlind = bigBlind, kind.buyInValue = bigBlind * 100;
            dash.push_back(std::make_shared<const DashManagerVO>(kind));
        }
        model->dashManagerVOs = dash;
        offer(sng);
    }
    // Replaces the tournaments and runs the login step again, so that a test can also start from
    // an empty list.
    void offer(const Records<SngManagerVO>& kinds) {
        model->sngManagerVOs = kinds;
        session->onLogin();
    }
    Ref<TournamentSettingsView> openTournaments() {
        return open<TournamentSettingsView>(
            "tournament-settings-popup",
            TournamentSettingsPopupParamsVO{on(shell.get(), &Shell::enter), on(shell.get(), &Shell::buy)});
    }
    template <class View> Ref<View> openDash(std::string_view type) {
        return open<View>(type,
                          DashSettingsPopupParamsVO{on(shell.get(), &Shell::enter), on(shell.get(), &Shell::buy)});
    }
    std::string stake() const { return shown("tournaments-settings-buyin-and-rake-value-label-style"); }
    std::string prizes() const { return shown("tournaments-settings-place-amount-label-style"); }

    Records<SngManagerVO> sng;
};

// The balance is compared with the whole price, rake included: 219,999 is one chip short of
// 220,000. That balance would also cover the nine-seat table for 5,500, yet the five-seat one for
// 1,000 is expected, as its two prizes show. With 500 nothing can be paid, so the cheapest stake
// stands there with an offer to buy chips.
TEST_F(SettingsTest, ProposesTheDearestTournamentThatThePlayerCanPay) {
    const struct {
        double balance;
        const char *stake, *prizes, *action;
    } cases[] = {{500, "1,000 + 100", "6,500|3,500", "Buy Chips"},
                 {219999, "1,000 + 100", "6,500|3,500", "Play Now"},
                 {220000, "200,000 + 20,000", "1.3M|700K", "Play Now"}};
    for (const auto& start : cases) {
        model->chips = start.balance;
        const auto view = openTournaments();
        advance(300);
        EXPECT_EQ(stake(), start.stake) << start.balance;
        EXPECT_EQ(prizes(), start.prizes) << start.balance;
        EXPECT_EQ(view->actionBtn->label(), start.action) << start.balance;
        // Without this the popup of the last balance would still be open when the next one is
        // read.
        manager->removeAll();
        advance(300);
    }
}

TEST_F(SettingsTest, ATournamentWithOneNumberOfSeatsChoosesIt) {
    model->chips = 2000;
    const auto view = openTournaments();
    advance(300);
    // There are three different buy-ins, 1,000, 5,000 and 200,000, at positions 0 to 2. A position
    // of 1.9 has to give 5,000, so the fraction is dropped and not rounded up.
    view->sliderGroup->config(0, 2, 1.9, 1);
    view->sliderGroup->emit(kit::CHANGE);
    advance(50);
    // The stake of 5,000 exists for nine seats alone. The toggle must therefore move to 9 by
    // itself and lock the button for the other number.
    EXPECT_EQ(view->playersToggle->value(), Value(9));
    EXPECT_FALSE(view->playersToggle->leftButton->isEnabled());
    EXPECT_EQ(stake(), "5,000 + 500");
    EXPECT_EQ(prizes(), "25,000|15,000|10,000");
    view->actionBtn->trigger();
    EXPECT_EQ(shell->read(), "buy btn_click_menu_Tournament");
    // This is exactly 5,000 plus the rake of 500. The popup stays open after the first click, and
    // the second click has to judge by the new balance.
    model->chips = 5500;
    view->actionBtn->trigger();
    EXPECT_EQ(shell->read(), "enter ");
    EXPECT_EQ(session->currentSngManagerVO, sng[2]);
    EXPECT_FALSE(manager->isOpenPopup());
}

// With nothing to choose from, a change of balance and a click on the seats must both pass without
// harm and leave the action disabled.
TEST_F(SettingsTest, NoTournamentAtAll) {
    offer({});
    const auto view = openTournaments();
    advance(300);
    model->chips = 7;
    view->playersToggle->rightButton->trigger();
    advance(50);
    EXPECT_FALSE(view->actionBtn->isEnabled());
}

// Having exactly the price is enough here: 10,000 pays for a hundred big blinds of 100. The label
// shows a buy-in of 2,000, but the button turns to buying chips as soon as the balance is one
// below 10,000.
TEST_F(SettingsTest, DashProposesWhatThePlayerCanJustPay) {
    model->chips = 10000;
    const auto view = openDash<DashSettingsView>("dash_settings_popup");
    advance(50);
    EXPECT_EQ(shown("up-blinds-label"), "50 / 100");
    EXPECT_EQ(shown("up-blinds-buyin-label"), "2,000");
    EXPECT_EQ(view->actionBtn->label(), "Dash Now");
    model->chips = 9999;
    // No time passes between the change and this check, so the label has to follow the balance at
    // once.
    EXPECT_EQ(view->actionBtn->label(), "Buy Chips");
    view->actionBtn->trigger();
    EXPECT_EQ(shell->read(), "buy ");
    model->chips = 10000;
    view->actionBtn->trigger();
    EXPECT_EQ(shell->read(), "enter ");
    EXPECT_EQ(session->currentDashManagerVO->id, "dash_100");
    EXPECT_FALSE(manager->isOpenPopup());
}

TEST_F(SettingsTest, ClosingDashAtATableLeavesIt) {
    restore(frames::snapshot("wait", ""));
    openDash<DashSettingsView>("dash_settings_popup")->emit("close");
    EXPECT_EQ(sent(), "c1# leave\n");
}

// Unlike the settings popup, the welcome popup wants more than the price: 10,000 still leads to
// the table for 2,000, and 10,001 is needed for the one for 10,000. The row with 2,000 follows a
// successful one on purpose of order: the earlier choice must be gone by then.
TEST_F(SettingsTest, TheFirstDash) {
    for (const auto& [balance, kind, heard] :
         {std::tuple{10000, "dash_20", "enter "}, {2000, "", "buy "}, {10001, "dash_100", "enter "}}) {
        model->chips = balance;
        const auto view = openDash<WelcomePopupView>("dash_welcome_popup");
        EXPECT_TRUE(inject<ShowWindowsInStartService>()->isRushPokerWelcomePopupShow());
        view->emit(WelcomePopupView::START_EVENT);
        const auto chosen = session->currentDashManagerVO;
        EXPECT_EQ(chosen ? chosen->id.value_or("") : "", kind) << balance;
        EXPECT_EQ(shell->read(), heard) << balance;
        // The popup stays when a table was chosen and goes away when the player is sent to buy
        // chips.
        EXPECT_EQ(manager->isOpenPopup(), chosen != nullptr) << balance;
        manager->removeAll();
        advance(300);
    }
}

// Both popups show a prize of 10,000 and are left the same way, but the held balance is released
// by the tournament's end alone. In the checks, rank 2 simply marks that row. The name of eleven
// letters is cut to nine and an ellipsis.
TEST_F(SettingsTest, OnlyTheTournamentsPrizeLetsTheBalanceGo) {
    const auto gate = inject<UpdateControlPanelController>();
    const auto temp = inject<TempModel>();
    model->firstName = Text("Maximiliane");
    for (const auto& [type, rank, place, line] :
         {std::tuple{"leaderboard-congratulation-popup", 4, "4|10K", "Maximilia…, you took\nthe prize place!"},
          {"tournament-end-popup", 2, "2nd|10K", "Maximilia…, you won\nthe tournament!"}}) {
        gate->setCanUpdateChips(false);
        temp->waitAwardForSngTournament = true;
        const auto view = open<TournamentEndView>(type, TournamentEndPopupParamsVO{rank, 10000});
        advance(300);
        EXPECT_EQ(shown("TournamentEndView.PLACE_AND_PRIZE_LABEL_STYLE"), place);
        EXPECT_EQ(shown("TournamentEndView.TEXT_LABEL_STYLE"), line);
        view->emit(TournamentEndView::CONTINUE_EVENT);
        EXPECT_EQ(gate->canUpdateChips(), rank == 2);
        EXPECT_EQ(temp->waitAwardForSngTournament, rank != 2);
        advance(300);
    }
}

// Nobody presses Continue here. Taking the popup away must open the gate too, or the shown balance
// would stay frozen.
TEST_F(SettingsTest, ALostConnectionDoesNotHoldTheBalanceForEver) {
    const auto gate = inject<UpdateControlPanelController>();
    gate->setCanUpdateChips(false);
    open<TournamentEndView>("tournament-end-popup", TournamentEndPopupParamsVO{1, 10000});
    manager->removeAll();
    advance(300);
    EXPECT_TRUE(gate->canUpdateChips());
}

struct WaitNextHandTest : EntryWorld {
    // The player sits at the table but waits, next to one opponent, so he is not yet part of a
    // hand.
    const Ref<TableEntity> table = restore(frames::snapshot(
        "wait", frames::seat("you", 4, 5000, R"(,"state":"wait")") + "," + frames::seat("p2", 6, 5000)));
};

TEST_F(WaitNextHandTest, FollowsTheTableAndLeavesByItself) {
    const auto lines = [this] {
        return shown("poker.view.popup.wait_next_hand.WaitNextHandView-LABEL_LEFT_STYLE") + " " +
               shown("poker.view.popup.wait_next_hand.WaitNextHandView-LABEL_RIGHT_STYLE");
    };
    open<WaitNextHandView>("wait-next-hand-popup", WaitNextHandPopupParamsVO{table});
    advance(300);
    // The count is taken before the opponent leaves, so the second comparison below proves that
    // the line was rewritten.
    const std::string seats = "Players: <b>" + std::to_string(table->participants().size());
    EXPECT_EQ(lines(), seats + "/9</b> Blinds: <b>50/100</b>");
    say("c1", frames::frame("leave", frames::player("p2")));
    EXPECT_NE(lines(), seats + "/9</b> Blinds: <b>50/100</b>");
    // Counted from the opening, the popup is still there at 2,800 and gone at 3,100, without a
    // click.
    advance(2500);
    EXPECT_TRUE(manager->isOpenPopup());
    advance(300);
    EXPECT_FALSE(manager->isOpenPopup());
}

// A start that does not include the player must leave the popup open. The server's own start
// message deals him in and closes it at once.
TEST_F(WaitNextHandTest, LeavesWhenThePlayerIsDealtIn) {
    open<WaitNextHandView>("wait-next-hand-popup", WaitNextHandPopupParamsVO{table});
    advance(300);
    table->emit(TableToViewEvent::START);  // without him
    EXPECT_TRUE(manager->isOpenPopup());
    say("c1", start());
    EXPECT_FALSE(manager->isOpenPopup());
}

}  // namespace settingsTest
