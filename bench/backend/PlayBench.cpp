/*
 * Measures the poker engine and its computer players without a server. One benchmark plays whole
 * hands at a table of nine, the other repeats a single decision. The first depends on a listener
 * that keeps everybody in chips and counts what was played.
 */
#include <benchmark/benchmark.h>

#include "backend/players/ComputerPlayers.h"

namespace backend {
namespace {

// Whoever goes broke gets 10000 new chips at once, so the table does not run empty before the
// count is reached.
struct Bank : TableListener {
    explicit Bank(Table& served) : table(served) { table.add(*this); }
    void onBroke(const Seat& seat) override { table.addChips(std::string(seat.player), 10000); }
    void onEnd(const Hand::Result&) override { ++hands; }
    Table& table;
    int hands = 0;
};

void playTenThousandHands(benchmark::State& state) {
    for (auto _ : state) {
        Chance chance;
        Table table({.seats = 9}, chance);
        ComputerPlayers players(table, chance);
        Bank bank(table);
        table.add(players);
        for (int seat = 1; seat <= 9; ++seat) {
            const std::string name = "p" + std::to_string(seat);
            players.add(name, {chance.unit(), chance.unit()});
            table.reserve(name, seat);
            table.sitIn(name, 10000);
        }
        while (bank.hands < 10000) {
            // Jumps to whichever comes first, the table's next moment or a player's, so no time is
            // spent waiting.
            players.advance(std::min(table.nextMoment(), players.nextMoment()));
        }
    }
}
BENCHMARK(playTenThousandHands)->Unit(benchmark::kSecond);

void decideAgainstEight(benchmark::State& state) {
    Chance chance;
    const std::array board{Card{7, 0}, Card{9, 1}, Card{2, 2}};
    const std::array choices{Choice{Act::FOLD}, Choice{Act::CALL, 200, 200}, Choice{Act::RAISE, 400, 9000}};
    const Outlook outlook{{Card{14, 2}, Card{9, 3}}, board, choices, 8, 1200, 9000, 100};
    // Cards and choices stay the same, only chance moves on between the decisions.
    for (auto _ : state) benchmark::DoNotOptimize(decide(outlook, {}, chance));
}
BENCHMARK(decideAgainstEight)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace backend
