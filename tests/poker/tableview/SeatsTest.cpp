/*
 * Tests the seats around a table and how players cover them. SeatViewsManager gets the number of
 * seats from add() and the number of the bottom seat from setZero(), and then translates between
 * seat numbers and views. Its state calls decide what the empty seats offer, and a press on one
 * sends an event up to the stage, where Wishes writes it down. Player views take their place from
 * a seat and hide it unless it is reserved.
 */
#include "poker/table/PokerModel.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tableview/dealer/DealerButtonView.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/seats/SeatViewsManager.h"

namespace poker::seatsTest {
namespace {

struct SeatsTest : TableViewWorld {
    struct Wishes : Object {
        // The event carries the number as a double; without the cast the text would read 4.000000.
        void reserve(double seatNumber) { heard += "seat " + std::to_string(static_cast<int>(seatNumber)) + " "; }
        void invite() { heard += "invite "; }
        std::string read() { return std::exchange(heard, {}); }
        std::string heard;
    };
    Ref<SeatViewsManager> seats = show(make<SeatViewsManager>());
    Ref<Wishes> wishes = make<Wishes>();

    SeatsTest() {
        stage->addEventListener(SeatViewsManager::RESERVE_SEAT, on(wishes.get(), &Wishes::reserve));
        stage->addEventListener(SeatViewsManager::INVITE_FRIEND_IN_GAME, on(wishes.get(), &Wishes::invite));
    }
    Ref<TableEntity> sitAndGo() {
        SngManagerVO kind;
        kind.id = "m2";
        const auto model = inject<PokerModel>();
        // The kind is in place before onLogin(), so that the model knows "m2" when the table is
        // made from it.
        inject<DataModel>()->sngManagerVOs = {std::make_shared<const SngManagerVO>(kind)};
        model->onLogin();
        return make<TableEntity>("m2", nullptr, *model);
    }
    std::string states() const {  // of all seats by their first letters, "-" for an invisible one
        std::string all;
        for (const auto& seat : seats->seats())
            all += seat->state() == SeatView::INVISIBLE_STATE ? '-' : seat->state()[0];
        return all;
    }
};

TEST_F(SeatsTest, TheUserSitsAtTheBottomWhateverHisNumber) {
    struct Case {
        int seats, zero, number, place, back;
    };
    // place is number - zero, wrapped into 0 to seats - 1: with 9 seats and 4 at the bottom, seat
    // 1 gives 1 - 4 + 9 = 6. back is the number within 1 to seats, so asking for 0 at a table of
    // five finds seat 5.
    for (const Case& c : {Case{9, 4, 4, 0, 4},
                          {9, 4, 9, 5, 9},
                          {9, 4, 1, 6, 1},
                          {9, 4, 3, 8, 3},
                          {5, 1, 5, 4, 5},
                          {5, 1, 0, 4, 5},
                          {9, 1, 9, 8, 9}}) {
        seats->add(c.seats);
        seats->setZero(c.zero);
        const auto seat = seats->getSeat(c.number);
        EXPECT_EQ(seat, seats->seats()[static_cast<std::size_t>(c.place)]) << c.number;
        EXPECT_EQ(seats->getSeatNumber(seat.get()), c.back);
    }
    // Numbers far out of range give no seat, and a view that the manager does not hold gives -1.
    EXPECT_FALSE(seats->getSeat(20));
    EXPECT_FALSE(seats->getSeat(-20));
    EXPECT_EQ(seats->getSeatNumber(make<SeatView>().get()), -1);

    const Ref<SeatView> first = seats->seats()[0];
    seats->add(5);
    EXPECT_EQ(seats->numChildren(), 10U) << "nothing of the larger table is left";
    seats->add(7);
    EXPECT_EQ(seats->numSits(), 0);
}

TEST_F(SeatsTest, EmptySeatsOfferWhatTheTableAllows) {
    seats->add(5);
    seats->sitState();
    // The letters are s for sit, r for reserved and i for invite. Changing what the empty seats
    // offer passes over a reserved one.
    seats->reserve(2);
    EXPECT_EQ(states(), "srsss");
    seats->inviteFriendState();
    EXPECT_EQ(states(), "iriii");
    // A sit-and-go hides its empty seats but keeps the reservation. Refreshing seat 2 by itself
    // ends that and leaves an invitation there.
    seats->setTableModel(sitAndGo());
    seats->refresh();
    EXPECT_EQ(states(), "-r---");
    seats->refreshSeatState(2);
    EXPECT_EQ(states(), "-i---");
    seats->clear();
    seats->add(5);
    seats->setTableModel(nullptr);
    seats->refresh();
    EXPECT_EQ(states(), "iiiii");
}

TEST_F(SeatsTest, ButtonsAskOnce) {
    seats->add(5);
    seats->setZero(3);
    seats->sitState();
    const auto seat = seats->seats()[1];
    const auto press = [&](const Ref<MButton>& button) {
        // The point lies within the 78 by 78 that the buttons are given below, and tap() wants it
        // in the stage's coordinates.
        const display::Point at = button->localToGlobal({30, 30});
        tap(at.x, at.y);
    };
    seat->buttonSit()->setWidth(78), seat->buttonSit()->setHeight(78);  // there are no pictures here
    seat->buttonInvite()->setWidth(78), seat->buttonInvite()->setHeight(78);
    press(seat->buttonSit());
    // The view at index 1 is seat 3 + 1 = 4, as 3 is at the bottom; the event names the seat, not
    // the index.
    EXPECT_EQ(wishes->read(), "seat 4 ");
    seats->inviteFriendState();
    press(seat->buttonInvite());
    // A second press right after the first is ignored; 3000 later the button asks again.
    press(seat->buttonInvite());
    EXPECT_EQ(wishes->read(), "invite ");
    advance(3000);
    press(seat->buttonInvite());
    EXPECT_EQ(wishes->read(), "invite ");
    seats->setEnable(false);
    // Waits out that pause, so the silence can come from nothing but setEnable(false).
    advance(3000);
    press(seat->buttonInvite());
    EXPECT_EQ(wishes->read(), "");
}

TEST_F(SeatsTest, APlayerCoversHisSeatAndTheDealerButtonSlidesToTheNext) {
    const auto players = show(make<PlayerViewsManager>());
    const auto button = make<DealerButtonView>(inject<AssetsProxy>()->getTexture("game/dealer-button"));
    seats->add(9);
    seats->reserve(2);
    for (const int number : {1, 2, 6})
        players->add(player(std::to_string(number), number))->setSeat(seats->getSeat(number));
    const auto view = players->getPlayerById("6");
    EXPECT_EQ(view->x(), seats->getSeat(6)->x());
    EXPECT_FALSE(seats->getSeat(6)->visible());
    EXPECT_TRUE(seats->getSeat(2)->visible()) << "a reserved one goes on saying so";
    EXPECT_EQ(view->chatCalloutDirection(), kit::Direction::DOWN);
    EXPECT_EQ(players->getPlayerById("1")->chatCalloutDirection(), kit::Direction::UP);

    // The first player gets the button at once. For the next it starts from where it lies, so its
    // x is unchanged right after the call and reaches seat 6 within 550.
    button->setPlayer(players->getPlayerById("1"));
    EXPECT_EQ(button->x(), seats->getSeat(1)->info.dealerBtnX);
    button->setPlayer(view);
    EXPECT_EQ(button->x(), seats->getSeat(1)->info.dealerBtnX);
    advance(550);
    EXPECT_EQ(button->x(), seats->getSeat(6)->info.dealerBtnX);

    // Removing the player uncovers his seat.
    players->remove("6");
    EXPECT_TRUE(seats->getSeat(6)->visible());
    EXPECT_EQ(players->add(player("7", 3)), view) << "its view waits for the next one";
}

}  // namespace
}  // namespace poker::seatsTest
