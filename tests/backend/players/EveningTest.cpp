/*
 * Lets computer players play thousands of hands and keeps a second account of the chips beside the
 * table's own. The stacks are rebuilt from what the listener is told, from the start over blinds
 * and moves to the end, and then compared with the seats. The bank pays for every buy-in and takes
 * back what is carried away, so bank and seats together must give zero. Two shorter tests check
 * that a jump of the clock puts nobody away and that decide stays within bounds with a weak hand.
 */
#include "backend/players/ComputerPlayers.h"

namespace backend::eveningTest {
namespace {

// Computer players who come, go, sit out, go broke and lose their connection, while every chip is counted.
struct Evening : TableListener {
    // The seed depends on the size, 102 for two seats and 109 for nine, so a failure at one size
    // can be repeated alone.
    explicit Evening(int seats) : chance(100 + seats), table({.seats = seats}, chance), players(table, chance) {
        table.add(*this);
        table.add(players);
    }

    void play(int count) {
        while (hands < count) {
            // The limit of a minute keeps time moving when nobody sits at the table and neither
            // side waits for anything. Otherwise no disturbance could bring the first player.
            players.advance(std::min({table.nextMoment(), players.nextMoment(), table.now() + 60}));
            if (chance.happens(0.05)) disturb();
        }
    }

    void disturb() {
        const Seat& seat = chance.pick(table.seats());
        // A copy, because the seat may change during the calls that get the name.
        const std::string player = seat.player;
        if (player.empty()) return sitDown(seat.number);
        switch (chance.below(5)) {
            case 0: return table.leave(player);
            case 1: return table.sitOut(player);
            case 2: return players.remove(player);  // he does not answer any more
            case 3: return table.fold(player);
            // Also brings back whoever case 2 has silenced: he needs a temper again before the
            // table counts on his answers.
            default: players.add(player, temper()); return table.back(player);
        }
    }
    void sitDown(int seat) {
        const std::string player = "p" + std::to_string(++created);
        players.add(player, temper());
        table.reserve(player, seat);
        table.sitIn(player, pay(static_cast<Chips>(chance.between(150, 20000))));
    }
    Temper temper() { return {chance.unit(), chance.unit()}; }
    // The comma takes the chips from the bank and then returns them. After pay(5000) from an empty
    // bank it stands at -5000, which the seat balances.
    Chips pay(Chips chips) { return bank -= chips, chips; }

    void onStoodUp(const Seat& seat) override {
        bank += seat.stack;
        stacks.erase(seat.number);
    }
    void onBroke(const Seat& seat) override {
        if (chance.happens(0.5)) table.addChips(std::string(seat.player), pay(5000));
    }

    void onStart() override {
        stacks.clear();
        int bigBlind = table.hand()->players()[1].seat;
        for (const Seat& seat : table.seats()) {
            if (!seat.inHand) continue;
            stacks[seat.number] = seat.stack;
            // Counts seats after the last big blind. With five seats and the last one at 2, seat 3
            // gives 0, seat 1 gives 3 and seat 2 itself gives 4, so the new big blind must have
            // the smallest number of all who play.
            const auto distance = [&](int number) {
                return (number - lastBigBlind + table.rules().seats - 1) % table.rules().seats;
            };
            ASSERT_GE(distance(seat.number), distance(bigBlind));  // nobody is passed over
        }
        lastBigBlind = bigBlind;
    }
    void onBlinds() override {
        // The stacks were noted at the start, before the blinds were posted, so these come off
        // here.
        for (const Move& post : table.hand()->blinds()) stacks[post.seat] -= post.added;
    }
    void onMove(const Move& move) override { stacks[move.seat] -= move.added; }
    void onEnd(const Hand::Result& result) override {
        ++hands;
        for (const Pot& pot : result.pots)
            for (const int winner : pot.winners) stacks[winner] += pot.gain;
        for (const Stake& stake : result.stakes)
            if (stacks.contains(stake.seat)) stacks[stake.seat] += stake.returned;

        Chips sum = bank;
        for (const Seat& seat : table.seats()) {
            sum += seat.stack;
            ASSERT_GE(seat.stack, 0);
            // Seats outside the hand are left out, as their chips may change without a move being
            // told.
            ASSERT_TRUE(!seat.inHand || seat.stack == stacks[seat.number]) << "hand " << hands;
        }
        ASSERT_EQ(sum, 0) << "hand " << hands;

        // A card dealt twice would count once in the set. Three players and a full board must give
        // 5 + 2 * 3 = 11.
        CardSet cards(table.hand()->board());
        for (const Hand::Player& player : table.hand()->players()) cards.add(player.hole);
        ASSERT_EQ(cards.size(), static_cast<int>(table.hand()->board().size() + 2 * table.hand()->players().size()));
    }

    Chance chance;
    Table table;
    ComputerPlayers players;
    std::map<int, Chips> stacks;  // by what was told
    Chips bank = 0;
    int hands = 0, created = 0, lastBigBlind = 0;
};

TEST(Evening, NoChipIsLostInTenThousandHands) {
    // Eight sizes of 1250 hands each make the ten thousand.
    for (int seats = 2; seats <= 9; ++seats) {
        Evening evening(seats);
        evening.play(1250);
    }
}

TEST(Evening, NobodySitsOutBecauseTheMachineSlept) {
    Evening evening(3);
    for (int seat = 1; seat <= 3; ++seat) evening.sitDown(seat);
    for (int i = 0; i < 100; ++i) {
        // Goes a whole minute on at once, past moments at which somebody should have answered, as
        // after a sleep.
        evening.players.advance(evening.table.now() + 60);
        for (const Seat& seat : evening.table.seats()) ASSERT_NE(seat.state, Seat::State::AWAY);
    }
}

TEST(Evening, NobodyGoesAllInBeforeTheFlopWithAWeakHand) {
    Chance chance(5);
    const std::array<Choice, 3> choices{{{Act::FOLD}, {Act::CALL, 100, 100}, {Act::RAISE, 200, 1500}}};
    for (int i = 0; i < 2000; ++i) {
        const Outlook outlook{{Card{9, 0}, Card{4, 1}}, {}, choices, 1 + i % 8, 150, 1500, 100};
        const Answer answer = decide(outlook, {chance.unit(), chance.unit()}, chance);
        ASSERT_NE(answer.act, Act::ALLIN);
        // Half of the stack of 1500, though the choices would allow a raise with all of it.
        ASSERT_LT(answer.amount, 750);
        ASSERT_GE(answer.seconds, 0.8);
        ASSERT_LE(answer.seconds, 6);
    }
}

}  // namespace
}  // namespace backend::eveningTest
