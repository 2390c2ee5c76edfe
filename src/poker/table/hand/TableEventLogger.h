// Tells the analytics what happens at one table and what the user does there.
#pragma once

#include "poker/model/records/TableKinds.h"

namespace poker {

class CroupierEntity;
class PlayerEntity;
class TableEntity;

class TableEventLogger {
public:
    // Decisions of the raise panel when the user's time is over.
    static constexpr std::string_view AUTO_RAISE = "auto_raise", AUTO_BET = "auto_bet", AUTO_ALLIN = "auto_allin";

    // The presets come by reference and no member of their type holds them, while sngManagerVO is
    // kept in a field.
    TableEventLogger(const Ref<CroupierEntity>& croupier, const PresetsVO& presets,
                     Ref<const SngManagerVO> sngManagerVO);

    void take_a_sit() const;
    void game_start_event() const;
    void cards_get_event() const;
    void table_cards_change_event() const;
    void player_auto_decision_state_change() const;
    // A caller that gives just the decision reports a click by hand with a bet of 0.
    void player_decision_btn_click(std::string_view decision, bool isAuto = false, double bet = 0) const;
    void game_finish_event() const;
    void sit_out_btn_click() const;
    void sit_back_btn_click() const;
    void stand_up_btn_click() const;
    void back_to_main_lobby_btn_click() const;
    void chat_message_send_event(const std::string& message) const;
    void tournament_finish_event() const;

private:
    using Names = std::initializer_list<std::string_view>;

    // Names is a list of views that owns nothing, so fields may be read during the call but must
    // not be kept. The default params is a new map at each call.
    void track(std::string_view event, Names fields, Value params = Value::map()) const;
    Value field(std::string_view name, const TableEntity& table) const;

    // Does not keep the croupier alive, so it must be locked before each use and gives null once
    // he is gone.
    std::weak_ptr<CroupierEntity> croupier_;
    Ref<const SngManagerVO> sngManagerVO_;
    Value tableSettings_, tournamentSettings_;
};

}  // namespace poker
