/*
 * Reads the kinds of tables out of the catalogue. Each list in it stands for one game, and each
 * row becomes a Kind with its rules, limits and skill, found by its id.
 */
#include "backend/tables/Kind.h"

#include "backend/dealer/Tournament.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

using enum Kind::Game;
constexpr std::array<std::pair<std::string_view, Kind::Game>, 4> LISTS{
    {{"managers", CASH}, {"dashManagers", DASH}, {"sngManagers", SIT_AND_GO}, {"braceletManagers", BRACELET}}};

// The order counts: kindOf() makes the skill from the index.
constexpr std::array<std::string_view, 5> GROUPS{"beginner", "amateur", "advanced", "big_shots", "master"};

Kind kindOf(const Value& row, Kind::Game game) {
    Kind kind{base::linkText(row, "manager"), game, {}, 0, 0, row};
    const int seats = base::integer(row, "number_of_seats");
    const double actionTime = base::real(row, "action_timeout");
    if (kind.isTournament()) {
        kind.rules = Tournament::rules(seats, actionTime);
        return kind;
    }
    const auto bigBlind = static_cast<Chips>(base::real(row, "big_blind"));
    kind.rules = {.smallBlind = bigBlind / 2, .bigBlind = bigBlind, .seats = seats, .actionTime = actionTime};
    kind.rules.hasOneHand = game == DASH;
    // The catalogue counts buyins in big blinds: 20 at a big blind of 50 are 1000 chips.
    kind.leastBuyin = bigBlind * base::integer(row, "min_buyin");
    kind.mostBuyin = bigBlind * base::integer(row, "max_buyin");
    const auto group = std::ranges::find(GROUPS, base::linkText(row, "prof_group"));
    // "advanced" has index 2 of 0 to 4, which gives 2 / 4 = 0.5. An unknown group keeps the skill
    // of 1.
    if (group != GROUPS.end()) kind.skill = static_cast<double>(group - GROUPS.begin()) / (GROUPS.size() - 1);
    return kind;
}

}  // namespace

std::map<std::string, Kind> kindsOf(const Value& catalogue) {
    std::map<std::string, Kind> kinds;
    for (const auto& [list, game] : LISTS)
        for (const Value& row : catalogue[list].items()) {
            const Kind kind = kindOf(row, game);
            // When two rows have the same id, the first one stays.
            kinds.emplace(kind.id, kind);
        }
    return kinds;
}

}  // namespace backend
