// Small tables that several features share. Servers and trackers compare these texts.
#pragma once

namespace poker {

// Why something was bought or a popup opened. The first four come before an underscore and a promotion's name.
struct TrackerEventsReason {
    static constexpr std::string_view PROMO_ON_BUY_MENU_CLOSED = "buy_menu_closed";
    static constexpr std::string_view PROMO_ON_LOGIN = "login";
    static constexpr std::string_view PROMO_ON_EXIT_TO_LOBBY = "exit_to_lobby";
    static constexpr std::string_view PROMO_ON_BTN_CLICK = "btn_click";
    static constexpr std::string_view PROMO_ON_CLOSED = "promo_closed";
    static constexpr std::string_view PROMO_NO_MONEY = "no_money";
    static constexpr std::string_view PROMO_ENTER_TO_DASH_POKER_NO_MONEY = "enter_to_dash_poker_no_money";
    static constexpr std::string_view PROMO_NEW_PROMO = "new_promo";
    static constexpr std::string_view PROMO_BY_FOLD = "fold";
    static constexpr std::string_view PROMO_INBOX_BTN_CLICK = "inbox_btn_click";
    static constexpr std::string_view BUY_BRACELET_TOURNAMENT_TICKET_BTN_CLICK = "buy_bracelet_tournament_ticket";
    static constexpr std::string_view OTHER = "other";
    static constexpr std::string_view BUY_MENU_AUTO = "auto";
    static constexpr std::string_view BUY_MENU_AUTO_REOPEN = "auto_reopen";
    static constexpr std::string_view BUY_MENU_AUTO_LOGIN = "auto_login";
    static constexpr std::string_view BUY_MENU_AUTO_NOMONEY = "auto_nomoney";
    static constexpr std::string_view BUY_MENU_AUTO_INSTEAD_NOMONEY = "auto_instead_nomoney";
    static constexpr std::string_view BUY_MENU_BTN_CLICK = "btn_click_menu";
    static constexpr std::string_view BTN_CLICK_AUTO_PRICE_HOLDEMTABLES = "btn_click_auto_price_HoldemTables";
    static constexpr std::string_view BTN_CLICK_MENU_HOLDEMTABLES = "btn_click_menu_HoldemTables";
    static constexpr std::string_view BTN_CLICK_MENU_TOURNAMENT = "btn_click_menu_Tournament";
    static constexpr std::string_view BTN_CLICK_MENU_DASH = "btn_click_menu_Dash";
    static constexpr std::string_view BTN_CLICK_MENU_BRACELET_TOURNAMENT = "btn_click_menu_Bracelet_Tournament";
    static constexpr std::string_view GAME_EVENT_AUTO = "auto_game_event";
    static constexpr std::string_view GAME_EVENT_BTN_CLICK = "btn_click_game_event";
    static constexpr std::string_view GAME_EVENT_TABLE_BTN_CLICK = "table_btn_click_game_event";
    static constexpr std::string_view VIP_CLUB_PROMO_CLICK = "vip_club_promo_click";
};

// Keys of the split tests that the server puts a player into. The values are small numbers.
struct Splits {
    static constexpr std::string_view TWO_SPLIT_50_50 = "two_split_50_50";
    static constexpr std::string_view TUTORIAL = "tutorial";
    static constexpr std::string_view AUTO_FILL_IN = "auto_fill_in";
    static constexpr std::string_view DAILY_BONUS_TIME = "daily_bonus_time";
};

struct MeasurementUnits {
    static constexpr int MILLISECONDS_IN_SECOND = 1000, MILLISECONDS_IN_MINUTE = 60000, SECONDS_IN_MINUTE = 60,
                         SECONDS_IN_HOUR = 3600, SECONDS_IN_24HOURS = 86400, SECONDS_IN_48HOURS = 172800;
};

struct Missions {  // of the Stars Journey
    static constexpr int STAR_COUNT = 3, STEP_COUNT_FOR_STAR = 10, STEP_COUNT = 30;
};

struct DailyEventsConstants {  // by what the table shows the progress of a daily event
    static constexpr std::string_view FOOLS_DAY_EVENTS[] = {"tableReward"};
    static constexpr std::string_view EASTER_EVENTS[] = {"missions"};
};

struct Star {
    static constexpr std::string_view BRONZE = "bronze", SILVER = "silver", GOLD = "gold";
    static constexpr std::string_view QUEUE[] = {BRONZE, SILVER, GOLD};
};

struct ManagerProfGroups {  // of tables, from the lowest stakes up
    static constexpr std::string_view BEGINNER = "beginner", AMATEUR = "amateur", ADVANCED = "advanced",
                                      BIG_SHOTS = "big_shots", MASTER = "master";
    static constexpr std::string_view QUEUE[] = {BEGINNER, AMATEUR, ADVANCED, BIG_SHOTS, MASTER};
};

}  // namespace poker
