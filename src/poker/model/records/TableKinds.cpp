/*
 * Reads the table kinds and the default tables from server data into records. Each public list
 * function hands one parser to parseAll, and that parser fills a fresh record: first the fields
 * shared with a sibling kind, through a template, then its own. The configuration goes down in
 * levels instead, from user status to a pair of tables to the numbers of one table. The functions
 * keep no state, so they may be called in any order.
 */
#include "poker/model/records/TableKinds.h"

namespace poker {

namespace {

// By place. One that wins nothing is left out, and later ones move up.
template <class Parse> auto parsePrizes(const Value& data, Parse parse) {
    const Value& prizes = require(data, "prize_on_leave");
    // The element type follows from the parser: plain percentages for SngManagerVO, shared prize
    // records for BraceletManagerVO.
    std::vector<decltype(parse(prizes))> result;
    // An entry's index is not its place: with "1" and "3" present and "2" absent, the prize for
    // place 3 lands at index 1.
    for (const std::string_view place : {"1", "2", "3"})
        if (prizes.has(place)) result.push_back(parse(prizes[place]));
    return result;
}

std::optional<std::vector<std::vector<double>>> parseGroups(const Value& data) {
    // Anything but a list gives nullopt, while an empty list gives an empty vector, so readers can
    // tell the two apart.
    return data.isList() ? std::optional(parseAll(data, reals)) : std::nullopt;
}

// What cash and dash tables have in common.
template <class Manager> void fillManager(Manager& vo, const Value& data) {
    // The two records share no base class, so this relies on equal field names; renaming one in
    // either struct breaks the build here.
    vo.id = text(data, "manager");
    vo.numSeats = integer(data, "number_of_seats");
    vo.actionTimeout = integer(data, "action_timeout");
    vo.bigBlind = real(data, "big_blind");
    vo.minBuyin = real(data, "min_buyin");
    vo.maxBuyIn = real(data, "max_buyin");
    vo.defBuyin = real(data, "def_buyin");
    vo.statuses = texts(data, "sp_step");
}

// What all tournaments have in common.
template <class Manager> void fillTournament(Manager& vo, const Value& data) {
    vo.id = text(data, "manager");
    vo.numberOfSeats = unsignedInteger(data, "number_of_seats");
    vo.actionTimeout = real(data, "action_timeout");
    vo.chips = real(data, "chips");
    vo.price = real(data, "price");
    vo.bank = real(data, "bank");
    vo.rakeX = real(data, "rake_x");
    vo.buyin = real(data, "buyin");
}

Ref<const ManagerVO> parseManager(const Value& data) {
    auto vo = std::make_shared<ManagerVO>();
    fillManager(*vo, data);
    vo->profGroup = text(data, "prof_group");
    return vo;
}

Ref<const DashManagerVO> parseDashManager(const Value& data) {
    auto vo = std::make_shared<DashManagerVO>();
    fillManager(*vo, data);
    // Needs fillManager to have run, since both factors come from the record. A minimum of 20 big
    // blinds at a big blind of 100 gives 2000 chips.
    vo->buyInValue = vo->bigBlind * vo->minBuyin;
    return vo;
}

Ref<const SngManagerVO> parseSngManager(const Value& data) {
    auto vo = std::make_shared<SngManagerVO>();
    fillTournament(*vo, data);
    vo->prizeOnLeave = parsePrizes(data, [](const Value& percent) { return real(percent); });
    return vo;
}

Ref<const BraceletManagerPrizeVO> parseBraceletPrize(const Value& data) {
    auto vo = std::make_shared<BraceletManagerPrizeVO>();
    vo->chips = real(data, "chips");
    vo->ticket = text(data, "ticket");
    vo->goldBars = integer(data, "goldbars");
    return vo;
}

Ref<const BraceletManagerVO> parseBraceletManager(const Value& data) {
    auto vo = std::make_shared<BraceletManagerVO>();
    fillTournament(*vo, data);
    vo->round = integer(data, "round");
    vo->prizeOnLeave = parsePrizes(data, parseBraceletPrize);
    vo->ticketProductId = integer(data, "ticket_product_id");
    vo->tournamentLevel = integer(data, "tournament_level");
    vo->isSkippable = flag(data, "is_skippable");
    vo->isFreeroll = flag(data, "is_freeroll");
    return vo;
}

}  // namespace

Records<ManagerVO> parseManagers(const Value& data) { return parseAll(data, parseManager); }
Records<DashManagerVO> parseDashManagers(const Value& data) { return parseAll(data, parseDashManager); }
Records<SngManagerVO> parseSngManagers(const Value& data) { return parseAll(data, parseSngManager); }
Records<BraceletManagerVO> parseBraceletManagers(const Value& data) { return parseAll(data, parseBraceletManager); }

ManagersConfig parseManagersConfig(const Value& data) {
    ManagersConfig config;
    // One entry per user status, and each must hold both tables, since parseTablesConfig requires
    // them.
    for (const auto& [status, tables] : data.entries()) config[status] = parseTablesConfig(tables);
    return config;
}

Ref<const TablesConfigVO> parseTablesConfig(const Value& data) {
    auto vo = std::make_shared<TablesConfigVO>();
    vo->defaultTableVO = parseDefaultTable(require(data, "default_table"));
    vo->holdemTableVO = parseDefaultTable(require(data, "holdem_table"));
    return vo;
}

Ref<const DefaultTableVO> parseDefaultTable(const Value& data) {
    auto vo = std::make_shared<DefaultTableVO>();
    vo->bigBlind = real(data, "big_blind");
    vo->bankroll = real(data, "bankroll");
    vo->bankrollRange = real(data, "bankroll_range");
    vo->actionTimeout = real(data, "action_timeout");
    vo->numberOfSeats = integer(data, "number_of_seats");
    vo->bbCount = real(data, "bb_count");
    vo->managersGroups = parseGroups(data["managers_groups"]);
    vo->blindsGroups = parseGroups(data["blinds_groups"]);
    vo->reserveKoef = real(data, "reserve_koef");
    return vo;
}

}  // namespace poker
