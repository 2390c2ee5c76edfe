/*
 * Reports what happens at the table to the tracker. The event methods name an event and its
 * fields, and track reads those fields from the table at that moment, through field, before it
 * sends them. A value that a method passes itself takes precedence over the table's. The croupier
 * is held weakly, so once he or his table is gone, events are dropped silently.
 */
#include "poker/table/hand/TableEventLogger.h"

#include "platform/base/Log.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/TableParams.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view SETTINGS = "settings";

Value listOf(const Cards& cards) {
    Value list = Value::list();
    for (const std::string& card : cards) list.add(card);
    return list;
}

// An undealt card becomes null, so a seated user has two entries; with no user at the table the
// list is empty.
Value handCards(const TableEntity& table) {
    Value cards = Value::list();
    if (const auto you = table.getPlayerById(PlayerEntity::YOU))
        for (const std::string& card : {you->card1, you->card2}) cards.add(card.empty() ? Value(nullptr) : Value(card));
    return cards;
}

// Whatever comes before the flop, no game included, is 0. The end of a hand counts as 3, whichever
// street it ended on.
int gamePhase(std::string_view gameState) {
    if (gameState == GameState::FLOP) return 1;
    if (gameState == GameState::TURN) return 2;
    return gameState == GameState::RIVER || gameState == GameState::END_GAME ? 3 : 0;
}

// The first match wins, so the order decides if several flags are set.
std::string_view preselection(const PossibleActionsEntity& actions) {
    if (actions.selectCallAnyOption) return "call any";
    if (actions.selectCallOption) return "call";
    if (actions.selectCheckFoldOption) return "check/fold";
    if (actions.selectCheckOption) return "check";
    return actions.selectFoldOption ? "fold" : "none";
}

std::string combinationName(const TableEntity& table) {
    Cards cards = table.cards;
    // Undealt cards go in as empty strings, which the calculator skips. With no cards at all the
    // name is "High card".
    if (const auto you = table.getPlayerById(PlayerEntity::YOU)) cards.insert(cards.end(), {you->card1, you->card2});
    return PokerCombinationCalculator::findCombinationString(cards);
}

}  // namespace

// tournamentSettings_ reads the member because the parameter has been moved from, so sngManagerVO_
// must be declared before it. Without a manager the buy-in is 0.
TableEventLogger::TableEventLogger(const Ref<CroupierEntity>& croupier, const PresetsVO& presets,
                                   Ref<const SngManagerVO> sngManagerVO)
    : croupier_(croupier),
      sngManagerVO_(std::move(sngManagerVO)),
      tableSettings_(tableParams(presets)),
      tournamentSettings_(Value::map({{"buy_in", sngManagerVO_ ? sngManagerVO_->buyin : 0}})) {
    base::log("VeltoTracker", LogLevel::LOG, tableSettings_);
}

void TableEventLogger::take_a_sit() const {
    track("take_a_sit", {"game_phase", "table_id", "round_id", "table_players_count", "manager", SETTINGS});
}

void TableEventLogger::game_start_event() const {
    const auto croupier = croupier_.lock();
    if (!croupier || !croupier->table()) return;
    const TableEntity& table = *croupier->table();
    // Goes out ahead of the game start, so the start of a tournament sends two events.
    if (table.isTournamentStart()) track("tournament_start_event", {"tournament_settings"});
    // Outside a game the user is left out: the bet is then 0 and the participation false.
    const auto you = table.isInGameState() ? table.getPlayerById(PlayerEntity::YOU) : nullptr;
    track("game_start_event", {"table_id", "round_id", "table_players_count", "manager", SETTINGS},
          Value::map({{"poker_bet", you ? you->currentBet : 0},
                      {"user_participation", you && (you->isPlay() || you->isPlayNoGame())}}));
}

void TableEventLogger::cards_get_event() const { track("cards_get_event", {"table_id", "round_id", "hand_cards"}); }

void TableEventLogger::table_cards_change_event() const {
    track("table_cards_change_event", {"table_id", "round_id", "game_phase", "table_cards", SETTINGS});
}

// The decision comes from the pre-selection flags, so they must be changed before this call.
void TableEventLogger::player_auto_decision_state_change() const {
    track("player_auto_decision_state_change", {"decision", "table_cards", "hand_cards", "game_phase", "table_id",
                                                "round_id", "player_stack", "pot", "bet_to_call", SETTINGS});
}

void TableEventLogger::player_decision_btn_click(std::string_view decision, bool isAuto, double bet) const {
    Value params = Value::map({{"is_auto_decision", isAuto},
                               {"is_all_in", decision == "allin" || decision == AUTO_ALLIN},
                               {"poker_bet", bet}});
    // An automatic move leaves the decision out, and track fills in the pre-selection, such as
    // "check/fold". The flags must therefore still be set when this is called.
    if (!isAuto) params.set("decision", decision);
    track("player_decision_btn_click",
          {"decision", "table_cards", "hand_cards", "game_phase", "table_id", "round_id", "table_players_count",
           "player_stack", "pot", "bet_to_call", "left_decision_time", "total_decision_time", "manager", SETTINGS},
          params);
}

void TableEventLogger::game_finish_event() const {
    const auto croupier = croupier_.lock();
    // Has to be called while the table is still in its game state; after that nothing is sent.
    if (!croupier || !croupier->table() || !croupier->table()->isInGameState()) return;
    const auto you = croupier->table()->getPlayerById(PlayerEntity::YOU);
    // The sign of the returned money is turned: 30 is sent as -30. Without a user at the table
    // both amounts are 0.
    track("game_finish_event",
          {"table_cards", "hand_cards", "combination_name", "game_phase", "table_id", "round_id", "table_players_count",
           "manager", SETTINGS},
          Value::map({{"poker_win_amount", you ? you->gain : 0},
                      {"user_participation_in_last_step", you && you->isPlayNoGame()},
                      {"bet_return", you ? -you->moneyReturn : 0}}));
}

void TableEventLogger::sit_out_btn_click() const { track("sit_out_btn_click", {"sit_back_time"}); }
void TableEventLogger::sit_back_btn_click() const { track("sit_back_btn_click", {"sit_back_time_left"}); }
void TableEventLogger::stand_up_btn_click() const { track("stand_up_btn_click", {}); }
void TableEventLogger::back_to_main_lobby_btn_click() const { track("back_to_main_lobby_btn_click", {}); }

void TableEventLogger::chat_message_send_event(const std::string& message) const {
    track("chat_message_send_event", {}, Value::map({{"text", message}}));
}

void TableEventLogger::tournament_finish_event() const {
    // Place and prize are read from the table, so they must be there before this call.
    track("tournament_finish_event", {"place", "tournament_win_amount", "tournament_settings"});
}

// A failing tracker must not stop the hand.
void TableEventLogger::track(std::string_view event, Names fields, Value params) const {
    // The lock also keeps the croupier alive until the event has been handed over.
    const auto croupier = croupier_.lock();
    if (!croupier || !croupier->table()) return;
    const TableEntity& table = *croupier->table();
    for (std::string_view name : fields) {
        // The mark is swapped before the lookup, so the event carries the settings under their
        // real name.
        if (name == SETTINGS) name = table.buyinFixedAmount() ? "tournament_settings" : "table_settings";
        if (!params.has(name)) params.set(name, field(name, table));
    }
    // The guard covers the sending alone; the fields have been read by now.
    loop::Loop::current().guard([&] { Tracker::track(event, {}, params); });
}

Value TableEventLogger::field(std::string_view name, const TableEntity& table) const {
    using You = const Ref<PlayerEntity>&;
    using Read = Value (*)(const TableEntity&, You);
    // Built at the first call and shared by all loggers. The lambdas capture nothing, which lets
    // them serve as plain function pointers.
    static const std::map<std::string_view, Read> FIELDS{
        {"table_id", [](const TableEntity& t, You) { return Value(t.croupier()->id()); }},
        {"round_id", [](const TableEntity& t, You) { return Value(t.croupier()->id() + t.gameID()); }},
        {"manager", [](const TableEntity& t, You) { return Value(t.managerId()); }},
        {"game_phase", [](const TableEntity& t, You) { return Value(gamePhase(t.gameState())); }},
        {"table_players_count", [](const TableEntity& t, You) { return Value(t.players.size()); }},
        {"hand_cards", [](const TableEntity& t, You) { return handCards(t); }},
        {"table_cards", [](const TableEntity& t, You) { return listOf(t.cards); }},
        {"combination_name", [](const TableEntity& t, You) { return Value(combinationName(t)); }},
        {"pot", [](const TableEntity& t, You) { return Value(t.pots->totalPot()); }},
        {"bet_to_call", [](const TableEntity& t, You) { return Value(t.pots->diff()); }},
        {"decision", [](const TableEntity& t, You) { return Value(preselection(*t.possibleActions)); }},
        {"sit_back_time", [](const TableEntity& t, You) { return Value(t.sitoutTimeout()); }},
        {"sit_back_time_left", [](const TableEntity& t, You) { return Value(t.sitoutTimeoutEntity()->timeLeft()); }},
        {"place", [](const TableEntity& t, You) { return Value(t.tournamentRank()); }},
        {"tournament_win_amount", [](const TableEntity& t, You) { return Value(t.tournamentPrize()); }},
        {"player_stack", [](const TableEntity&, You you) { return Value(you ? you->stack : 0); }},
        {"left_decision_time",
         [](const TableEntity&, You you) { return Value(you ? you->actionTimeoutTimer().timeLeft() : 0); }},
        {"total_decision_time", [](const TableEntity&, You you) { return Value(you ? you->actionTimeout() : 0); }},
    };
    if (name == "table_settings") return tableSettings_;
    if (name == "tournament_settings") return tournamentSettings_;
    // at() throws for an unknown name, so a new field needs a row above unless the event method
    // passes the value itself. The user may be null, which the readers of his stack and times
    // answer with 0.
    return FIELDS.at(name)(table, table.getPlayerById(PlayerEntity::YOU));
}

}  // namespace poker
