#include "backend/api/Ratings.h"

#include "backend/api/Paths.h"
#include "backend/api/Profile.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

constexpr int ROWS = 50, OTHERS = 12;

struct Board {
    std::string_view name;
    std::array<double, 3> prizes;
};
constexpr std::array<Board, 2> BOARDS{{{"biggestWin", {100000, 50000, 25000}}, {"handsWon", {50000, 25000, 10000}}}};

Value rowOf(Casino& casino, const std::string& id, int place, const Value& rating) {
    const Value profile = publicProfile(casino, casino.accounts.get(id));
    const Value payload = Value::map({{"id", id},
                                      {"first_name", profile["first_name"]},
                                      {"photo", profile["photo"]},
                                      {"vipExpiration", profile["vipExpiration"]}});
    return Value::map({{"socId", profile["socId"]}, {"place", place}, {"rating", rating}, {"payload", payload}});
}

std::vector<Row> scores(Casino& casino, std::string_view board, std::int64_t day) {
    return casino.database.run(
        "SELECT account, score FROM scores WHERE board = ? AND day = ? ORDER BY score DESC, account", board, day);
}

Value ratings(Casino& casino, const std::vector<Row>& rows) {
    Value list = Value::list();
    for (std::size_t i = 0; i < std::min<std::size_t>(ROWS, rows.size()); ++i)
        list.add(rowOf(casino, rows[i].text(0), static_cast<int>(i) + 1, rows[i].number(1)));
    return list;
}

Value boardOf(Call& call, const Board& board) {
    const std::int64_t today = call.casino.time() / DAY;
    const std::vector<Row> last = scores(call.casino, board.name, today - 1);
    const auto own = std::ranges::find(last, call.me.id, [](const Row& row) { return row.text(0); });
    const Value yours = Value::map({{"prevPosition", own == last.end() ? 0 : own - last.begin() + 1},
                                    {"rating", own == last.end() ? 0 : own->number(1)}});
    const auto [first, second, third] = board.prizes;
    return Value::map(
        {{"today", Value::map({{"ratings", ratings(call.casino, scores(call.casino, board.name, today))},
                               {"bonus", Value::map({{"1", first}, {"2", second}, {"3", third}})},
                               {"endDay", (today + 1) * DAY}})},
         {"yesterday",
          Value::map({{"ratings", ratings(call.casino, last)}, {"players", last.size()}, {"your", yours}})}});
}

// Whoever plays at tables that nobody sees. So there are leaders from the first day on.
void playElsewhere(Casino& casino, std::int64_t day) {
    if (casino.fact("played elsewhere").asNumber().value_or(0) >= static_cast<double>(day)) return;
    for (const std::string& player : casino.regulars->some(OTHERS)) {
        Account& account = casino.accounts.get(player);
        const double win = std::floor(casino.chance.between(20, 200) * account.number("big_blind"));
        account.set("biggest_win", std::max(win, account.number("biggest_win")));
        for (const auto& [board, score] : {std::pair{"biggestWin", win}, {"handsWon", casino.chance.between(2, 40)}})
            casino.database.run("INSERT OR IGNORE INTO scores VALUES(?, ?, ?, ?)", day, board, player,
                                static_cast<Chips>(score));
    }
    casino.setFact("played elsewhere", day);
}

void getRating(Call& call) {
    const std::int64_t today = call.casino.time() / DAY;
    for (const std::int64_t day : {today - 1, today}) playElsewhere(call.casino, day);
    Value leaderboard = Value::map();
    for (const Board& board : BOARDS) leaderboard.set(board.name, boardOf(call, board));
    Value bracelets = Value::list();
    const auto rows = call.casino.database.run(
        "SELECT id, json_extract(data, '$.bracelets') AS bracelets, json_extract(data, '$.goldbars') AS goldbars "
        "FROM accounts WHERE json_extract(data, '$.bracelets') + json_extract(data, '$.goldbars') > 0 "
        "ORDER BY bracelets DESC, goldbars DESC LIMIT ?",
        ROWS);
    for (int place = 0; const Row& row : rows)
        bracelets.add(rowOf(call.casino, std::to_string(row.number(0)), ++place,
                            Value::map({{"bracelets", row.number(1)}, {"goldbars", row.number(2)}})));
    call.answer.set("leaderboard", leaderboard.set("braceletsWon", bracelets));
}

void payBest(Casino& casino, const Board& board, std::int64_t day) {
    const std::vector<Row> rows = scores(casino, board.name, day);
    for (std::size_t i = 0; i < std::min(rows.size(), board.prizes.size()); ++i) {
        if (!casino.accounts.get(rows[i].text(0)).isPerson()) continue;
        const Value place = Value::map({{"place", i + 1}});
        const std::string id =
            give(casino, rows[i].text(0), {.type = "leaderboard", .amount = board.prizes[i], .more = place});
        push(casino, rows[i].text(0), poker::ZrIncomingAction::INBOX_PUB,
             Value::map({{"type", "leaderboard"},
                         {"id", id},
                         {"attributes", Value::map({{"place", i + 1}, {"amount", board.prizes[i]}})}}));
    }
}

}  // namespace

Paths ratingPaths() {
    static constexpr Path PATHS[]{{"ratingApi/getRating", getRating}};
    return PATHS;
}

void rate(Casino& casino, Account& winner, Chips gain) {
    const std::int64_t today = casino.time() / DAY;
    casino.database.run(
        "INSERT INTO scores VALUES(?, 'biggestWin', ?, ?) ON CONFLICT DO UPDATE SET score = MAX(score, excluded.score)",
        today, winner.id, gain);
    casino.database.run("INSERT INTO scores VALUES(?, 'handsWon', ?, 1) ON CONFLICT DO UPDATE SET score = score + 1",
                        today, winner.id);
}

void closeDays(Casino& casino) {
    const std::int64_t today = casino.time() / DAY;
    const std::int64_t paid = static_cast<std::int64_t>(casino.fact("paid day").asNumber().value_or(0));
    for (const Row& row :
         casino.database.run("SELECT DISTINCT day FROM scores WHERE day > ? AND day < ? ORDER BY day", paid, today)) {
        playElsewhere(casino, row.number(0));  // nobody may have looked at the board that day
        for (const Board& board : BOARDS) payBest(casino, board, row.number(0));
    }
    casino.setFact("paid day", std::max(paid, today - 1));
    casino.database.run("DELETE FROM scores WHERE day < ? OR day > ?", today - 1, today);
}

}  // namespace backend
