/*
 * Books the outcome of a finished hand for each player who was in it. creditHand turns the result
 * into one Deed per seat, and credit passes it on in a fixed order: points and levels, statistics,
 * ratings and then, for persons only, the journey, the event and the applause. Deeds of other
 * types can go through credit too, but skip the points and statistics. A cash win may end with an
 * invitation to higher blinds.
 */
#include "backend/api/Progress.h"

#include "backend/api/Events.h"
#include "backend/api/Journey.h"
#include "backend/api/Ratings.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

constexpr double POINTS_FOR_PLAYING = 5, POINTS_FOR_WINNING = 10;
constexpr int HIGHER_BLINDS = 7, NEXT_GROUP = 8;  // the styles of the game's invitations to other tables

struct Applause {
    std::string_view textId, title;
    double chips;
};
constexpr std::array<Applause, 7> HANDS{{{"card_three_of_a_kind", "Three of a Kind!", 100},
                                         {"card_straight", "Straight!", 200},
                                         {"card_flush", "Flush!", 300},
                                         {"card_full_house", "Full House!", 500},
                                         {"card_four_of_a_kind", "Four of a Kind!", 2000},
                                         {"card_straight_flush", "Straight Flush!", 5000},
                                         {"card_royal_flush", "Royal Flush!", 20000}}};
// From the highest factor down, since applaud stops at the first that fits: a gain of 1200 at a
// big blind of 10 misses 200 times the blind and takes big_win_x100.
constexpr std::array<std::pair<int, Applause>, 4> BIG_WINS{{{200, {"big_win_x200", "Incredible win!", 1000}},
                                                            {100, {"big_win_x100", "Awesome win!", 500}},
                                                            {50, {"big_win_x50", "Huge Win!", 250}},
                                                            {20, {"big_win_x20", "Big win!", 100}}}};

void addPoints(Casino& casino, Account& account, double points) {
    account.add("points", points);
    const auto& levels = casino.catalogue["levels"].items();
    // levels[level - 1] holds the points that end the current level, and levels[level] is the row
    // of the next one. At level 1, reaching the points of levels[0] sets level 2 and rewards him
    // by levels[1]. The loop climbs several levels in turn when the points suffice and stops at
    // the last row. The level must be at least 1, or the index would wrap around.
    for (auto level = static_cast<std::size_t>(account.number("level"));
         level < levels.size() && account.number("points") >= base::real(levels[level - 1], "points"); ++level) {
        account.set("level", level + 1);
        addStatusPoints(
            casino, account,
            std::round(base::real(levels[level], "status_points") * base::real(tierOf(casino, account), "pointsMult")));
        if (account.isPerson())
            congratulate(casino, account.id,
                         {.action = "level_up",
                          .textId = "level_up",
                          .title = "Level up",
                          .userdata = Value::map({{"level", level + 1}}),
                          .chips = base::real(levels[level], "bonus_chips")});
    }
}

void applaud(Casino& casino, Account& account, const Deed& deed) {
    // Gives false when this text was already shown today; a strong hand then still gets its chance
    // among the big wins.
    const auto show = [&](const Applause& applause, std::string_view action, const Value& userdata) {
        if (!mayToday(casino, account, applause.textId)) return false;
        noteToday(casino, account, applause.textId);
        congratulate(casino, account.id,
                     {.action = action,
                      .textId = applause.textId,
                      .title = applause.title,
                      .userdata = userdata,
                      .chips = applause.chips,
                      .style = action == "hand_id" ? 1 : 2,
                      .hand = deed.hand});
        return true;
    };
    const int id = static_cast<int>(deed.made);
    // The first row of HANDS belongs to id 4, so the table must follow the order of Made from
    // THREE on, without gaps.
    if (deed.made >= Made::THREE &&
        show(HANDS[static_cast<std::size_t>(id - 4)], "hand_id", Value::map({{"hand_id", id}})))
        return;
    // The first factor reached ends the search even if it was shown today, so a second x200 win is
    // not applauded as x100.
    for (const auto& [bigBlinds, applause] : BIG_WINS)
        if (deed.gain >= bigBlinds * deed.bigBlind) {
            show(applause, "big_win", Value::map({{"amount", deed.gain}}));
            return;
        }
}

void keepStatistics(Account& account, const Deed& deed) {
    account.add("hands_played", 1);
    account.add("hands_won", deed.won);
    // hands_played was raised above, so it is not 0 here. One win in three hands gives 33.
    account.set("win_ratio", std::floor(100 * account.number("hands_won") / account.number("hands_played")));
    account.set("last_game", static_cast<double>(static_cast<std::int64_t>(loop::unixTime())));
    if (deed.game >= Kind::Game::SIT_AND_GO) return;
    account.set("biggest_win", std::max(account.number("biggest_win"), static_cast<double>(deed.gain)));
    account.set("max_bb", std::max(account.number("max_bb"), static_cast<double>(deed.bigBlind)));
    const base::List& before = account["recent_wins"].items();
    // The comparison moves the start by one when the list is full, which drops the oldest hand.
    // Lost hands enter too, with their gain of 0.
    base::List recent(before.begin() + (before.size() >= RECENT_HANDS), before.end());
    recent.emplace_back(deed.gain);
    account.set("recent_wins", Value::list(recent));
}

// When his stack has outgrown the blinds, once a session.
void suggestHigherBlinds(Casino& casino, const Kind& kind, Account& account, Chips stack, Chips gain) {
    const Chips chips = casino.book.balance(account.id) + stack;
    // At a big blind of 10 he needs a stack of 2000. def_buyin counts big blinds: 50 of them at 20
    // make a buy-in of 1000, which his stack and balance together must cover.
    if (stack < 200 * kind.rules.bigBlind) return;
    const Kind* next = casino.floor.nextBlinds(kind);
    const Chips buyin = next ? next->rules.bigBlind * static_cast<Chips>(base::real(next->row, "def_buyin")) : 0;
    // isFirstTime comes last: asked earlier, it could use up the session's one invitation on a
    // hand that fails the other tests.
    if (!next || buyin > chips || !casino.sessions.isFirstTime(account.id, "higher blinds")) return;
    const bool isOtherGroup = !(next->row["prof_group"] == kind.row["prof_group"]);
    push(casino, account.id, poker::ZrIncomingAction::EVENT_PUB,
         Value::map({{"title", ""},
                     {"text", ""},
                     {"text_id", ""},
                     {"image", "new_blinds.png"},
                     {"style", isOtherGroup ? NEXT_GROUP : HIGHER_BLINDS},
                     {"gn", ""},
                     {"userdata", Value::map({{"manager", next->id},
                                              {"buyin", buyin},
                                              {"chips", chips},
                                              {"last_win_amount", gain},
                                              {"stack", stack}})},
                     {"action", ""}}));
}

}  // namespace

void keepBestHand(Account& account, CardSet cards) {
    const HandValue value = valueOf(cards);
    // An equal value keeps the older hand.
    if (value.code <= account.number("best_value")) return;
    Value names = Value::list();
    for (const Card card : bestFive(cards)) names.add(text(card));
    account.set("best_value", value.code);
    account.set("best_hand", names);
    account.set("hand_id", value.id());
}

void credit(Casino& casino, Account& account, Deed deed) {
    if (deed.type == Deed::Type::HAND) {
        // A hand brings 5 points and a won one 15. They are set on the deed itself, so that the
        // journey and the event get them too.
        deed.points = POINTS_FOR_PLAYING + (deed.won ? POINTS_FOR_WINNING : 0);
        addPoints(casino, account, deed.points);
        keepStatistics(account, deed);
        const Chips chips = casino.book.balance(account.id) + casino.book.locked(account.id);
        account.set("max_chips", std::max(account.number("max_chips"), static_cast<double>(chips)));
    }
    if (deed.gain > 0) rate(casino, account, deed.gain);
    // Players who are no persons still get points, statistics and ratings.
    if (!account.isPerson()) return;
    countForJourney(casino, account, deed);
    countForEvent(casino, account, deed);
    // applaud measures the gain in big blinds. creditHand sets the blind to 0 in tournaments,
    // where even a gain of 0 would pass as x200.
    if (deed.won && deed.game < Kind::Game::SIT_AND_GO) applaud(casino, account, deed);
}

void creditHand(Casino& casino, const Kind& kind, const Table& table, const Hand::Result& result,
                const std::set<int>& allIn, const std::string& hand) {
    const auto isBroke = [&](const Hand::Player& player) { return !player.stack; };
    const auto buyin = static_cast<Chips>(kind.row["buyin"].asNumber().value_or(0));
    const auto broke = static_cast<int>(std::ranges::count_if(table.hand()->players(), isBroke));
    for (const Seat& seat : table.seats()) {
        const Hand::Player* player = table.inHand(seat);
        if (!player) continue;
        Deed deed{.type = Deed::Type::HAND, .game = kind.game, .buyin = buyin, .hand = hand};
        deed.bigBlind = kind.isTournament() ? 0 : table.rules().bigBlind;
        deed.hole = player->hole;
        deed.wentAllIn = allIn.contains(seat.number);
        for (const Pot& pot : result.pots) {
            if (!std::ranges::count(pot.winners, seat.number)) continue;
            deed.won = true;
            deed.pot += pot.amount;
            deed.gain += pot.gain;
        }
        // The result must hold a stake for each player in the hand, as the iterator is
        // dereferenced at once.
        const Stake& stake = *std::ranges::find(result.stakes, seat.number, &Stake::seat);
        // The net outcome: 100 paid, 180 gained and 20 returned make 100, while 100 paid with
        // nothing back makes -100.
        deed.balance = deed.gain + stake.returned - player->paid;
        // Folded hands and those not shown never become a best hand, and their made stays unset.
        if (result.shown && !player->folded) {
            deed.made = stake.value.made();
            keepBestHand(casino.accounts.get(seat.player), CardSet(table.hand()->board()) | CardSet(player->hole));
        }
        // The first pot is the main one. Each of its winners is credited with all the players
        // whose stack is 0; winners of side pots alone get none.
        const bool hasMainPot = !result.pots.empty() && std::ranges::count(result.pots[0].winners, seat.number);
        deed.knockedOut = hasMainPot ? broke : 0;
        // won, made and knockedOut stay as they are, so the hand still brings points and counts as
        // won, but a gain of 0 keeps it out of the ratings.
        if (kind.isTournament()) deed.pot = deed.gain = deed.balance = 0;  // these chips are no money
        Account& account = casino.accounts.get(seat.player);
        credit(casino, account, deed);
        if (deed.won && account.isPerson() && kind.game == Kind::Game::CASH)
            suggestHigherBlinds(casino, kind, account, player->stack, deed.gain);
    }
}

}  // namespace backend
