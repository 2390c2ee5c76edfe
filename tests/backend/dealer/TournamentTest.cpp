/*
 * Plays tournaments at a table without real time passing. Each step moves the table to the nearest
 * moment that it or the tournament waits for, and then lets the tournament react. Whoever is out
 * is reported through onOut, which adds player and place to one string, so order and places are
 * checked together. The last test needs no tournament: it asks after each event which players may
 * already go on from a table that deals a single hand.
 */
#include "backend/dealer/Dash.h"
#include "backend/dealer/Tournament.h"

namespace backend::tournamentTest {
namespace {

struct TournamentTest : testing::Test, Tournament::Listener {
    Chance chance{3};
    Table table{Tournament::rules(5, 15), chance};
    Tournament tournament{table, 2, *this};
    std::string places;

    void onOut(const std::string& player, int place) override { places += player + std::to_string(place) + " "; }
    void enter(std::initializer_list<const char*> players) {
        // The seat follows from the letter, a in 1 to e in 5, so who leaves and enters again gets
        // the same seat.
        for (const char* player : players) tournament.enter(player, static_cast<int>(player[0] - 'a') + 1);
    }
    void step() {
        table.advance(std::min(table.nextMoment(), tournament.nextMoment()));
        tournament.advance();
    }
};

TEST_F(TournamentTest, BeginsWhenFullAndEndsWithOneWinner) {
    enter({"a", "b", "c", "d"});
    // Leaving before the start costs no place, as the result below shows. With two of five seats
    // free the table has nothing to wait for.
    tournament.leave("d");
    EXPECT_EQ(table.nextMoment(), Seat::NEVER);
    enter({"d", "e"});
    while (table.phase() != Table::Phase::SHOWDOWN) {  // e loses the small blind
        if (!table.turn() || !table.act(Act::FOLD)) step();
    }
    std::vector<Card> aces;
    // The aces are c's. The others all play the board, kings and sixes with the jack, so e, who is
    // short by the small blind, comes out last.
    for (const char* card : {"7c", "2d", "8c", "3d", "Ah", "As", "9c", "4d", "Tc", "5d", "Kh", "Ks", "6s", "6d", "Jc"})
        aces.push_back(cardOf(card).value());
    table.setNextCards(aces);
    // Each entry takes three characters, such as "e5 ", so fifteen mean that all five places are
    // given.
    while (places.size() < 15) {
        if (!table.turn() || !table.act(Act::ALLIN)) step();
    }
    EXPECT_EQ(places, "e5 b4 d3 a2 c1 ");
    EXPECT_TRUE(table.seatOf("c"));  // sees his prize
    step();
    EXPECT_FALSE(table.seatOf("c"));
}

TEST_F(TournamentTest, WhoLeavesIsOutInHisPresentPlace) {
    enter({"a", "b", "c", "d", "e"});
    while (!table.turn()) step();
    // Places are given from the bottom in the order of leaving, 5 for e to 2 for a, whatever chips
    // they still had.
    for (const char* player : {"e", "b", "c", "a"}) tournament.leave(player);
    while (table.seatOf("d")) step();
    EXPECT_EQ(places, "e5 b4 c3 a2 d1 ");
}

struct WaysBack : TableListener {
    void onSatOut(const Seat& seat) override { offered += seat.player; }
    std::string offered;
};

TEST_F(TournamentTest, AbsentPlayersLoseToTheRisingBlinds) {
    WaysBack ways;
    table.add(ways);
    for (const char* player : {"a", "b", "c", "d", "e"})
        tournament.enter(player, static_cast<int>(player[0] - 'a') + 1);
    while (table.seatOf("a")) {
        // Nobody but a acts. For the others step lets the time for their turn run out.
        if (!table.isTurnOf("a") || !table.act(Act::ALLIN)) step();
    }
    EXPECT_EQ(places.substr(places.size() - 3), "a1 ");
    EXPECT_GT(table.rules().bigBlind, 100);
    EXPECT_GT(std::ranges::count(ways.offered, 'b'), 1) << "until then he may come back";
}

TEST(Dash, WhoHasFoldedGoesOnAtOnceAndTheTableHasNoSecondHand) {
    Chance chance(3);
    Table table({.seats = 5, .hasOneHand = true}, chance);
    for (const char* player : {"a", "b", "c"}) {
        table.reserve(player, static_cast<int>(player[0] - 'a') + 1);
        table.sitIn(player, 1000);
    }
    EXPECT_TRUE(dash::isOpen(table));
    while (!table.turn()) table.advance(table.nextMoment());
    EXPECT_FALSE(dash::isOpen(table));

    using Players = std::vector<std::string>;
    table.fold("a");  // out of turn
    EXPECT_EQ(dash::goingOn(table), Players{"a"});
    table.leave("a");
    // This folds whoever has the turn, which is b, as the next line shows. Then c alone is left in
    // the hand, and after one more moment he may go on too.
    table.act(Act::FOLD);
    EXPECT_EQ(dash::goingOn(table), Players{"b"});
    table.advance(table.nextMoment());
    EXPECT_EQ(dash::goingOn(table), (Players{"b", "c"}));
    EXPECT_EQ(table.nextMoment(), Seat::NEVER);
}

}  // namespace
}  // namespace backend::tournamentTest
