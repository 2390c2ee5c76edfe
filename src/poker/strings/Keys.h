// Keys that several places share, or that are put together. New code writes its keys as plain text, and a test looks
// them up. Some keys are spelt oddly; the string files on the servers spell them the same.
#pragma once

namespace poker::keys {

using Key = std::string_view;

// Words
inline constexpr Key CLOSE = "close";
// Capitals are needed here: and in lower case is an operator in C++, so the constant could not be
// named exactly like its value.
inline constexpr Key AND = "and";
// Ten keys run from 20 down to 2 in steps of two, with the number inside the key and not at its
// end. A key put together from a number has to use an even one in that range to match one of
// these.
inline constexpr Key PREFLOP_COMBINATIONS_LIST_20_BAR = "PREFLOP_COMBINATIONS_LIST_20_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_18_BAR = "PREFLOP_COMBINATIONS_LIST_18_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_16_BAR = "PREFLOP_COMBINATIONS_LIST_16_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_14_BAR = "PREFLOP_COMBINATIONS_LIST_14_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_12_BAR = "PREFLOP_COMBINATIONS_LIST_12_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_10_BAR = "PREFLOP_COMBINATIONS_LIST_10_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_8_BAR = "PREFLOP_COMBINATIONS_LIST_8_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_6_BAR = "PREFLOP_COMBINATIONS_LIST_6_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_4_BAR = "PREFLOP_COMBINATIONS_LIST_4_BAR";
inline constexpr Key PREFLOP_COMBINATIONS_LIST_2_BAR = "PREFLOP_COMBINATIONS_LIST_2_BAR";
// The word order here is BARS_LIST, while the preflop keys above have LIST, a number and then BAR.
// Swapping PREFLOP for POSTFLOP does not turn one kind into the other.
inline constexpr Key POSTFLOP_COMBINATIONS_BARS_LIST_EQUAL = "POSTFLOP_COMBINATIONS_BARS_LIST_EQUAL";
inline constexpr Key POSTFLOP_COMBINATIONS_BARS_LIST_NOT_EQUAL = "POSTFLOP_COMBINATIONS_BARS_LIST_NOT_EQUAL";
// From here the values turn to lower case. A key is plain text and its case is part of it, so copy
// the value as it stands and do not derive it from the name.
inline constexpr Key COMBINATIONS_ON_TABLE = "combinations_on_table";
inline constexpr Key COMBINATIONS_ON_PANEL = "combinations_on_panel";
// The value ends with another phrase that the name leaves out, and so does the next one. The name
// alone does not tell the key.
inline constexpr Key PHRASE_LABEL = "phrase_label_phrase";
inline constexpr Key PHRASE_TEXT = "phrase_text_phrase";
inline constexpr Key SMILES_LIST = "smiles_list";
// The ending _key belongs to the value; it is not just a mark on the constant.
inline constexpr Key BANS_KEY = "bans_key";
inline constexpr Key DIGITS_DELIMITER = "digits_delimiter";
// By its beginning this goes with the holdem_tables_ keys further down, in the section on Hold'em
// tables.
inline constexpr Key HOLDEM_TABLES_PROF_GROUPS = "holdem_tables_prof_groups";
// The other bracelet_tournament_result_ keys stand in the section on bracelet tournaments, in two
// separate runs. A change to that family has to take in all three places.
inline constexpr Key BRACELET_TOURNAMENT_RESULT_HEADERS = "bracelet_tournament_result_headers";

// Buy-in and rebuy popups
inline constexpr Key BUY_INTO_GAME_TITLE = "buy_into_game_title";
inline constexpr Key BUY_INTO_GAME_BUTTON = "buy_into_game_button";
// NEW_BUY_IN_TIME_LEFT below is a separate text. Both sets have a title and a time left, so new
// wording for one does not reach the other.
inline constexpr Key BUY_INTO_GAME_TIME_LEFT = "buy_into_game_time_left";
// The NEW_BUY_IN_ values are in capitals, unlike buy_into_game_ above. Putting them in lower case
// to match would ask for a different key.
inline constexpr Key NEW_BUY_IN_TITLE = "NEW_BUY_IN_TITLE";
inline constexpr Key NEW_BUY_IN_MIN = "NEW_BUY_IN_MIN";
inline constexpr Key NEW_BUY_IN_MAX = "NEW_BUY_IN_MAX";
inline constexpr Key NEW_BUY_IN_YOUR_BALANCE = "NEW_BUY_IN_YOUR_BALANCE";
// The hint for this option is NEW_BUY_IN_HINT_REBUY, without AUTO, whereas the hint for the
// top-off keeps that word. Putting HINT_ into the option's name gives the right key for the second
// but not for the first.
inline constexpr Key NEW_BUY_IN_AUTO_REBUY = "NEW_BUY_IN_AUTO_REBUY";
inline constexpr Key NEW_BUY_IN_AUTO_TOP_OFF = "NEW_BUY_IN_AUTO_TOP_OFF";
inline constexpr Key NEW_BUY_IN_TIME_LEFT = "NEW_BUY_IN_TIME_LEFT";
inline constexpr Key NEW_BUY_IN_PLAY = "NEW_BUY_IN_PLAY";
inline constexpr Key NEW_BUY_IN_BUY_CHIPS = "NEW_BUY_IN_BUY_CHIPS";
inline constexpr Key NEW_BUY_IN_HINT_REBUY = "NEW_BUY_IN_HINT_REBUY";
inline constexpr Key NEW_BUY_IN_HINT_AUTO_TOP_OFF = "NEW_BUY_IN_HINT_AUTO_TOP_OFF";

// Action panel
inline constexpr Key TABLE_POT = "table_pot";
inline constexpr Key RAISE_ALL_IN_BUTTON_TEXT = "raise_all_in_button_text";
// Sitting out has three keys: this one, TABLE_ACTIONS_SIT_OUT and PLAYER_SIT_OUT. They are
// separate texts, so a change of wording has to be made in each of them.
inline constexpr Key CHAT_SIT_OUT = "chat_sit_out";
// LOBBY_PLAY_NOW and MISSION_BUST_PLAY_NOW are keys of their own. Do not merge them because the
// names end alike: the texts can differ, above all in a translation.
inline constexpr Key AD_BANNER_PLAY_NOW = "ad_banner_play_now";

// Table menu, seats and players
inline constexpr Key IN_HAND = "in_hand";
// USER_INFO_PANEL_LEVEL_LABEL and PROFILE_LEVEL are other keys for a level. The three are
// independent, and this one is in capitals.
inline constexpr Key PLAYER_LEVEL = "PLAYER_LEVEL";
inline constexpr Key ADD_XP = "ADD_XP";
// TABLE_ACTIONS_RETURN and TABLE_ACTIONS_BACK are two keys of one family with names that mean
// nearly the same. Look at their texts before using one in place of the other.
inline constexpr Key TABLE_ACTIONS_RETURN = "table_actions_return";
inline constexpr Key TABLE_ACTIONS_SIT_OUT = "table_actions_sit_out";
inline constexpr Key TABLE_ACTIONS_BACK = "table_actions_back";
inline constexpr Key TABLE_ACTIONS_STAND_UP = "table_actions_stand_up";
inline constexpr Key TABLE_ACTIONS_EXIT_TO_LOBBY = "table_actions_exit_to_lobby";
inline constexpr Key SEAT_SIT = "seat_sit";
inline constexpr Key SEAT_RESERVED = "seat_reserved";
inline constexpr Key SEAT_INVITE = "seat_invite";
// CHAT_DEALER below is another key for the dealer. The first word of a key tells its family, here
// seat_ and there chat_.
inline constexpr Key SEAT_DEALER = "seat_dealer";
inline constexpr Key PLAYER_FOLD = "player_fold";
inline constexpr Key PLAYER_SIT_OUT = "player_sit_out";
inline constexpr Key FAKE_FRIEND_VIEW_ONLINE = "FAKE_FRIEND_VIEW_ONLINE";
inline constexpr Key FAKE_FRIEND_VIEW_CALL_TO_TABLE = "FAKE_FRIEND_VIEW_CALL_TO_TABLE";
inline constexpr Key GAME_RESULT = "GAME_RESULT";
inline constexpr Key CHAT_DEALER = "chat_dealer";
inline constexpr Key CHAT_ADMIN = "chat_admin";
// TIP_DEALER and TIPPING_DEALER are two texts. A mix-up still compiles, since both are plain keys
// of the same type.
inline constexpr Key TIP_DEALER = "TIP_DEALER";
inline constexpr Key TIPPING_DEALER = "TIPPING_DEALER";
// The next key, chat_won, is the beginning of this one. A plain search and replace for the shorter
// key would change this one as well.
inline constexpr Key CHAT_WON_WITH = "chat_won_with";
inline constexpr Key CHAT_WON = "chat_won";
// This one starts with ban_, so a search for keys that begin with chat_ passes it by.
inline constexpr Key BAN_CHAT_DEALER_MESSAGE = "ban_chat_dealer_message";
inline constexpr Key CHAT_BACK = "chat_back";
inline constexpr Key CHAT_SEND = "chat_send";

// Hold'em tables and table preferences
inline constexpr Key HOLDEM_TABLES_TITLE = "holdem_tables_title";
inline constexpr Key HOLDEM_TABLES_PLAY = "holdem_tables_play";
inline constexpr Key HOLDEM_TABLES_BUY_CHIPS_AND_PLAY = "holdem_tables_buy_chips_and_play";
inline constexpr Key HOLDEM_TABLES_XP = "holdem_tables_xp";

// Dash Poker
inline constexpr Key RUSH_POKER_WELCOME_TITLE = "rush_poker_title";
// The button and the three labels have values that begin with rush_poker_welcome_, but the title's
// value is just rush_poker_title, although its constant says WELCOME. Adding title to the common
// beginning would miss it.
inline constexpr Key RUSH_POKER_WELCOME_BUTTON_TEXT = "rush_poker_welcome_button_text";
// The labels are counted as 1st, 2nd and 3rd, so a loop cannot simply add a number. The welcome
// labels of Stars Journey are counted in the same way.
inline constexpr Key RUSH_POKER_WELCOME_1ST_LABEL = "rush_poker_welcome_1st_label";
inline constexpr Key RUSH_POKER_WELCOME_2ND_LABEL = "rush_poker_welcome_2nd_label";
inline constexpr Key RUSH_POKER_WELCOME_3RD_LABEL = "rush_poker_welcome_3rd_label";
inline constexpr Key DASH_TITLE = "dash_title";
// The one value in capitals in this section; its neighbours dash_title and dash_buy_in are in
// lower case.
inline constexpr Key DASH_NOW = "DASH_NOW";
inline constexpr Key DASH_BUY_IN = "dash_buy_in";

// Raise blinds
inline constexpr Key RAISE_BLINDS = "raise_blinds";
// raise_blinds without an ending is a key in its own right, and the other values of this section
// begin with it. It has no closing underscore, unlike the beginnings near the end of the file that
// ids are added to.
inline constexpr Key RAISE_BLINDS_TITLE = "raise_blinds_title";
inline constexpr Key RAISE_BLINDS_TEXT = "raise_blinds_text";
inline constexpr Key RAISE_BLINDS_CHANGE_GROUP_TEXT = "raise_blinds_change_group_text";
// The name has a small l in DIAlOG, and so do the two below, while the value says dialog as usual.
// Code that uses the constant has to copy that letter, and a search for DIALOG that minds the case
// does not find it.
inline constexpr Key RAISE_BLINDS_DIAlOG_MESSAGE = "raise_blinds_dialog_message";
inline constexpr Key RAISE_BLINDS_DIAlOG_YES = "raise_blinds_dialog_yes";
inline constexpr Key RAISE_BLINDS_DIAlOG_NO = "raise_blinds_dialog_no";

// Bracelet tournaments
inline constexpr Key BRACELET_TOURNAMENT_RESULT_TITLE = "bracelet_tournament_result_title";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_START_AT = "bracelet_tournament_result_start_at";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_TOOLTIP = "bracelet_tournament_result_tooltip";
// These are seconds in the plural. SECOND in the next key counts the texts instead: its partner is
// BRACELET_TOURNAMENT_GET_FIRST_TEXT further down.
inline constexpr Key BRACELET_TOURNAMENT_RESULT_SECONDS = "bracelet_tournament_result_seconds";
inline constexpr Key BRACELET_TOURNAMENT_GET_SECOND_TEXT = "bracelet_tournament_get_second_text";
inline constexpr Key BRACELET_TOURNAMENT_RAISE_BUY_IN = "bracelet_tournament_raise_buy_in";
inline constexpr Key BRACELET_TOURNAMENT_TITLE = "bracelet_tournament_title";
inline constexpr Key BRACELET_TOURNAMENT_GET_BRACELET = "bracelet_tournament_get_bracelet";
inline constexpr Key BRACELET_TOURNAMENT_ROUND_COMPLETE = "bracelet_tournament_round_complete";
inline constexpr Key BRACELET_TOURNAMENT_NEED_ROUND_COMPLETE = "bracelet_tournament_need_round_complete";
inline constexpr Key BRACELET_TOURNAMENT_BUY_IN = "bracelet_tournament_buy_in";
// Not a short form of BRACELET_TOURNAMENT_BUY_IN above: the values differ, so these are two
// entries in the string files.
inline constexpr Key BRACELET_BUY_IN = "bracelet_buy_in";
// There are two rounds and three places, counted from 1. An index that starts at 0 needs one
// added: index 0 is round_1, and index 2 has a place but no round.
inline constexpr Key BRACELET_TOURNAMENT_ROUND_1 = "bracelet_tournament_round_1";
inline constexpr Key BRACELET_TOURNAMENT_ROUND_2 = "bracelet_tournament_round_2";
inline constexpr Key BRACELET_TOURNAMENT_PLACE_1 = "bracelet_tournament_place_1";
inline constexpr Key BRACELET_TOURNAMENT_PLACE_2 = "bracelet_tournament_place_2";
inline constexpr Key BRACELET_TOURNAMENT_PLACE_3 = "bracelet_tournament_place_3";
inline constexpr Key BRACELET_TOURNAMENT_FREE_ROUND_2 = "bracelet_tournament_free_round_2";
inline constexpr Key BRACELET_TOURNAMENT_HELLO_TITLE = "bracelet_tournament_hello_title";
// This value is also the beginning of the key of the free roll hint and of the free second round.
// All three are complete keys.
inline constexpr Key BRACELET_TOURNAMENT_FREE = "bracelet_tournament_free";
inline constexpr Key BRACELET_TOURNAMENT_FREE_ROLL_HINT = "bracelet_tournament_free_roll_hint";
inline constexpr Key TOURNAMENTS_PANEL_TITLE = "tournaments_panel_title";
inline constexpr Key TOURNAMENTS_PANEL_BRACELETS = "tournaments_panel_bracelets";
inline constexpr Key TOURNAMENTS_PANEL_SHOW_BRACELET = "tournaments_panel_show_bracelet";
inline constexpr Key TOURNAMENTS_PANEL_BARS = "tournaments_panel_bars";
// The profile and the leaderboard have their own keys for opening tournaments:
// LEADERBOARD_OPEN_TOURNAMENTS, and PROFILE_OPEN_TOURNAMENT in the singular.
inline constexpr Key TOURNAMENTS_PANEL_OPEN_TOURNAMENTS = "tournaments_panel_open_tournaments";
inline constexpr Key TOURNAMENT_INFO_TITLE = "TOURNAMENT_INFO_TITLE";
inline constexpr Key TOURNAMENT_INFO_ACTION_BTN_TEXT = "TOURNAMENT_INFO_ACTION_BTN_TEXT";
// Among the picture headers just number 3 has a constant, while the bottoms run from 1 to 3. Code
// that walks from 1 to 3 for both would ask for two headers that are not listed here.
inline constexpr Key TOURNAMENT_INFO_PICTURE_HEADER_3 = "TOURNAMENT_INFO_PICTURE_HEADER_3";
inline constexpr Key TOURNAMENT_INFO_PICTURE_BOTTOM_1 = "TOURNAMENT_INFO_PICTURE_BOTTOM_1";
inline constexpr Key TOURNAMENT_INFO_PICTURE_BOTTOM_2 = "TOURNAMENT_INFO_PICTURE_BOTTOM_2";
inline constexpr Key TOURNAMENT_INFO_PICTURE_BOTTOM_3 = "TOURNAMENT_INFO_PICTURE_BOTTOM_3";
inline constexpr Key WAITING_START_SNG_TOURNAMENT_HEADER = "WAITING_START_SNG_TOURNAMENT_HEADER";
// The round number sits in the middle of the key, so the two rounds have two full constants
// instead of one beginning with the number added. WAITING_START_SNG_TOURNAMENT_HEADER above has no
// round.
inline constexpr Key WAITING_START_ROUND_1_BRACELETS_TOURNAMENT_HEADER =
    "WAITING_START_ROUND_1_BRACELETS_TOURNAMENT_HEADER";
inline constexpr Key WAITING_START_ROUND_2_BRACELETS_TOURNAMENT_HEADER =
    "WAITING_START_ROUND_2_BRACELETS_TOURNAMENT_HEADER";
inline constexpr Key MISSING_PLAYERS = "MISSING_PLAYERS";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_CONGRATS = "bracelet_tournament_result_congrats";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_WIN = "bracelet_tournament_result_win";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_PLAY_AGAIN = "bracelet_tournament_result_play_again";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_START_ROUND_2 = "bracelet_tournament_result_start_round_2";
inline constexpr Key BRACELET_TOURNAMENT_RESULT_TIMER_TEXT = "bracelet_tournament_result_timer_text";
inline constexpr Key BRACELET_TOURNAMENT_GET_TITLE = "bracelet_tournament_get_title";
inline constexpr Key BRACELET_TOURNAMENT_GET_FIRST_TEXT = "bracelet_tournament_get_first_text";
inline constexpr Key BRACELET_TOURNAMENT_GET_BUTTON = "bracelet_tournament_get_button";
// The raise_blinds_ keys have a section of their own above; this one about changed blinds is not
// part of that family.
inline constexpr Key EVENT_PUB_CHANGED_BLINDS = "event_pub_changed_blinds";
inline constexpr Key YOU_NEED_WIN_BRACELET = "YOU_NEED_WIN_BRACELET";

// Lobby, loading and connection
inline constexpr Key PRELOADER_LOADING = "preloader_loading";
inline constexpr Key LOADING_HD_UPDATE = "loading_hd_update";
// The word chips comes twice because the family is bonus_chips_ and the rest is chips_in. The
// phone's key puts phone_ between the two, so it is not this key with something added at the end.
inline constexpr Key BONUS_CHIPS_CHIPS_IN = "bonus_chips_chips_in";
inline constexpr Key BONUS_CHIPS_PHONE_CHIPS_IN = "bonus_chips_phone_chips_in";
inline constexpr Key BONUS_CHIPS_PHONE_COLLECT = "bonus_chips_phone_collect";
// hd_update_ and hd_cancel_ each have a text, a title, a yes and a no. The two texts stand here
// and the other six further down, so a change to one set means looking in both places.
inline constexpr Key HD_UPDATE_TEXT = "hd_update_text";
inline constexpr Key HD_CANCEL_TEXT = "hd_cancel_text";
// The control panel values are written with hyphens, not underscores. A C++ name cannot hold a
// hyphen, so the value cannot be had by putting the name in lower case.
inline constexpr Key CONTROL_PANEL_FRIENDS_BUTTON_LABEL = "control-panel-friends-button-label";
inline constexpr Key CONTROL_PANEL_LEADERS_BUTTON_LABEL = "control-panel-leaders-button-label";
inline constexpr Key CONTROL_PANEL_INBOX_BUTTON_LABEL = "control-panel-inbox-button-label";
inline constexpr Key CONTROL_PANEL_EARN_CHIPS_BUTTON_LABEL = "control-panel-earn-chips-button-label";
// The name says IPHONE, but the value ends with for-phone, and the value is what is looked up. It
// begins with the whole of the key above, so a search for that one finds both.
inline constexpr Key CONTROL_PANEL_EARN_CHIPS_BUTTON_LABEL_FOR_IPHONE =
    "control-panel-earn-chips-button-label-for-phone";
inline constexpr Key CONTROL_PANEL_SETTINGS_BUTTON_LABEL = "control-panel-settings-button-label";
inline constexpr Key CONTROL_PANEL_BUY_BUTTON_LABEL = "control-panel-buy-button-label";
inline constexpr Key CONTROL_PANEL_BE_SOCIAL_BUTTON_LABEL = "control-panel-be-social-button-label";
inline constexpr Key CHIPS_INFO_FREE = "chips_info_free";
inline constexpr Key LOBBY_INVITE_FRIENDS = "lobby_invite_friends";
// The lobby has its own texts for things that have a title elsewhere too, such as
// STARS_JOURNEY_TITLE, HOLDEM_TABLES_TITLE and DASH_TITLE. To rename one of them, change both.
inline constexpr Key LOBBY_STARS_JOURNEY = "lobby_stars_journey";
inline constexpr Key LOBBY_PLAY_NOW = "lobby_play_now";
inline constexpr Key LOBBY_HOLDEM_TABLES = "lobby_holdem_tables";
inline constexpr Key LOBBY_SIT_N_GO_TOURNAMENTS = "lobby_sit_n_go_tournaments";
inline constexpr Key LOBBY_JACKPOT_SLOT = "lobby_jackpot_slot";
inline constexpr Key LOBBY_DASH_POKER = "lobby_dash_poker";
inline constexpr Key LOBBY_BRACELET_TOURNAMENTS = "lobby_bracelet_tournaments";
inline constexpr Key PROCESSING_PURCHASE = "processing_purchase";
// A complete key by itself, although loading_hd_update and the loading_poker_phrase_ keys begin
// with the same word.
inline constexpr Key LOADING = "loading";
inline constexpr Key DISCONNECTED_TITLE = "disconnected_title";
inline constexpr Key DISCONNECTED_TEXT = "disconnected_text";
inline constexpr Key DISCONNECTED_BUTTON_TEXT = "disconnected_button_text";
inline constexpr Key SERVICE_NOTIFICATION_TITLE = "service_notification_title";
inline constexpr Key SERVICE_NOTIFICATION_BUTTON_TEXT = "service_notification_button_text";
inline constexpr Key HD_UPDATE_TITLE = "hd_update_title";
inline constexpr Key HD_UPDATE_YES = "hd_update_yes";
inline constexpr Key HD_UPDATE_NO = "hd_update_no";
inline constexpr Key HD_CANCEL_TITLE = "hd_cancel_title";
inline constexpr Key HD_CANCEL_YES = "hd_cancel_yes";
inline constexpr Key HD_CANCEL_NO = "hd_cancel_no";
// The words are split over two keys here, BONUS_CHIPS_BONUS_IS and BONUS_CHIPS_READY, but stand in
// one for the phone, BONUS_CHIPS_PHONE_BONUS_IS_READY. A translation has to work both in parts and
// as a whole.
inline constexpr Key BONUS_CHIPS_BONUS_IS = "bonus_chips_bonus_is";
inline constexpr Key BONUS_CHIPS_READY = "bonus_chips_ready";
inline constexpr Key BONUS_CHIPS_COLLECT = "bonus_chips_collect";
inline constexpr Key BONUS_CHIPS_PHONE_BONUS_IS_READY = "bonus_chips_phone_bonus_is_ready";
inline constexpr Key LOBBY_TUTORIAL_TEXT = "LOBBY_TUTORIAL_TEXT";
// Not one of the hints that follow: FULL_SCREEN_HINTS_LIST holds just the six numbered ones.
inline constexpr Key SLOT_HINT_TEXT = "slot_hint_text";
// FULL_SCREEN_HINTS_LIST near the end of the file names these six one by one. A seventh would have
// to be added there too, and index 0 of the list is number 1.
inline constexpr Key FULL_SCREEN_HINT_TEXT_1 = "full_screen_hint_text_1";
inline constexpr Key FULL_SCREEN_HINT_TEXT_2 = "full_screen_hint_text_2";
inline constexpr Key FULL_SCREEN_HINT_TEXT_3 = "full_screen_hint_text_3";
inline constexpr Key FULL_SCREEN_HINT_TEXT_4 = "full_screen_hint_text_4";
inline constexpr Key FULL_SCREEN_HINT_TEXT_5 = "full_screen_hint_text_5";
inline constexpr Key FULL_SCREEN_HINT_TEXT_6 = "full_screen_hint_text_6";

// Buy menu and purchases
inline constexpr Key BUY_MENU_STATUS_POINTS = "buy_menu_status_points";
inline constexpr Key BUY_MENU_BONUS = "buy_menu_bonus";
// The number follows POINTS without an underscore, and the third key of the set stands further
// down, after the header. A key built with _1 at its end would match none of them.
inline constexpr Key BUY_MENU_ACTION_STATUS_POINTS1 = "buy_menu_action_status_points1";
inline constexpr Key BUY_MENU_ACTION_STATUS_POINTS2 = "buy_menu_action_status_points2";
inline constexpr Key BUY_MENU_RAISE_YOUR_STATUS = "buy_menu_raise_your_status";
inline constexpr Key BUY_MENU_BEST_VALUE = "buy_menu_best_value";
inline constexpr Key BUY_MENU_MOST = "buy_menu_most";
// The name leaves out a word that the value has: POPULAR stands for buy_menu_most_popular.
// BUY_MENU_MOST above is a key of its own, and its value is the beginning of this one.
inline constexpr Key BUY_MENU_POPULAR = "buy_menu_most_popular";
inline constexpr Key BUY_MENU_ITEM_WAS_TEXT = "buy_menu_item_was_text";
inline constexpr Key BUY_MENU_HEADER = "buy_menu_header";
inline constexpr Key BUY_MENU_ACTION_STATUS_POINTS3 = "buy_menu_action_status_points3";
inline constexpr Key BUY_COMPLETE_TITLE = "buy_complete_title";
inline constexpr Key BUY_COMPLETE_BOUGHT_LABEL = "buy_complete_bought_label";
inline constexpr Key BUY_COMPLETE_DESIRE_LABEL = "buy_complete_desire_label";
inline constexpr Key BUY_COMPLETE_OK_BUTTON = "buy_complete_ok_button";
// From here to the skipped mission, a product has a name and a description that differ just in
// their ending. A new product needs the pair.
inline constexpr Key PURCHASE_CHIPS_NAME = "purchase_chips_name";
inline constexpr Key PURCHASE_CHIPS_DESCRIPTION = "purchase_chips_description";
inline constexpr Key PURCHASE_SPINS_NAME = "purchase_spins_name";
inline constexpr Key PURCHASE_SPINS_DESCRIPTION = "purchase_spins_description";
// The combined pack has its own pair and is not put together from the texts for chips and for
// spins, so a change to those does not reach it.
inline constexpr Key PURCHASE_CHIPS_AND_SPINS_NAME = "purchase_chips_and_spins_name";
inline constexpr Key PURCHASE_CHIPS_AND_SPINS_DESCRIPTION = "purchase_chips_and_spins_description";
inline constexpr Key PURCHASE_AVATAR_NAME = "purchase_avatar_name";
inline constexpr Key PURCHASE_AVATAR_DESCRIPTION = "purchase_avatar_description";
inline constexpr Key PURCHASE_SKIP_MISSION_NAME = "purchase_skip_mission_name";
inline constexpr Key PURCHASE_SKIP_MISSION_DESCRIPTION = "purchase_skip_mission_description";
inline constexpr Key BUY_MENU_MAKE_PURCHASE = "buy_menu_make_purchase";
// The block_ keys repeat the best value, the most popular and the raised status from above as
// separate texts. If the wording is meant to agree, change both sets.
inline constexpr Key BUY_MENU_BLOCK_BEST_VALUE = "buy_menu_block_best_value";
inline constexpr Key BUY_MENU_BLOCK_MOST_POPULAR = "buy_menu_block_most_popular";
inline constexpr Key BUY_MENU_BLOCK_RAISE_YOUR_STATUS = "buy_menu_block_raise_your_status";

// Promotions
inline constexpr Key WHALE_PROMO_FOR_ONLY = "whale_promo_for_only";
// PromoWhaleChipsAndSpinsView fills the place in this text with nothing and writes the price on
// the next line. The text therefore has to read well with {0} blank. The key without the 2 is a
// different entry.
inline constexpr Key WHALE_PROMO_2_FOR_ONLY = "whale_promo_2_for_only";
inline constexpr Key WHALE_PROMO_GET = "whale_promo_get";
inline constexpr Key PROMO_NOTIFICATION_PER = "promo_notification_per";
// PromoWhaleChipsAndSpinsView writes this key as plain text, as the other promotion views do with
// theirs. A value changed here does not reach them, so the two have to be changed together.
inline constexpr Key WHALE_PROMO_CHIPS_AND_SPINS_TITLE = "whale_promo_chips_and_spins_title";
// get_chips and get_spins are the captions below the two amounts in PromoWhaleChipsAndSpinsView. A
// caption is left out together with its amount when the pack lacks the product.
inline constexpr Key GET_CHIPS = "get_chips";
inline constexpr Key GET_SPINS = "get_spins";
// The value starts with vio_promo_, which the name does not show. Nor is this PromoBaseView::BUY:
// that one is sent along with the price on a tap, while this is the key of a button's text.
inline constexpr Key BUY = "vio_promo_buy";
inline constexpr Key LEFT_TIME = "left_time";
// The value has ships in it, and PromoWhaleChipsView asks for it in that spelling. LEFT_TIME, the
// title of the other countdown, is the beginning of this key but a separate text.
inline constexpr Key LEFT_TIME_SHIPS_ACTION = "left_time_ships_action";
inline constexpr Key PROMO_WELCOME_OFFER_TITLE = "promo_welcome_offer_title";
inline constexpr Key PROMO_WELCOME_OFFER_SALE_LABEL = "promo_welcome_offer_sale_label";
// In this constant and the next three the last word is written lABEL, with a small l, while
// SALE_LABEL above has a capital. The compiler reports a mix-up; a text search that minds the case
// just finds nothing.
inline constexpr Key PROMO_WELCOME_OFFER_LIMITED_OFFER_lABEL = "promo_welcome_offer_limited_offer_label";
// Four layouts print this text above their price: the card of the welcome offer, the welcome sale,
// the super sale and the whale chips. New wording has to fit them all.
inline constexpr Key PROMO_WELCOME_OFFER_FOR_ONLY_lABEL = "promo_welcome_offer_for_only_label";
// On a card's badge this line comes first, then the percentage, then
// PROMO_WELCOME_OFFER_CHIPS_lABEL. The code fixes that order, so a translation cannot move the
// number.
inline constexpr Key PROMO_WELCOME_OFFER_MORE_lABEL = "promo_welcome_offer_more_label";
inline constexpr Key PROMO_WELCOME_OFFER_CHIPS_lABEL = "promo_welcome_offer_chips_label";
inline constexpr Key PROMO_SPECIAL_OFFER_TIME_LEFT = "promo_special_offer_time_left";
// There are benefits for x2, x3 and x5, and none for x4. PromoWelcomeSaleView does not build the
// key from the multiplier; WelcomeSale brings both, so the two have to be chosen to match.
inline constexpr Key PROMO_WELCOME_SALE_X2_BENEFITS = "promo_welcome_sale_x2_benefits";
inline constexpr Key PROMO_WELCOME_SALE_X3_BENEFITS = "promo_welcome_sale_x3_benefits";
inline constexpr Key PROMO_WELCOME_SALE_X5_BENEFITS = "promo_welcome_sale_x5_benefits";
inline constexpr Key PROMO_WELCOME_SALE_MULTIPLY_YOUR_BANKROLL = "promo_welcome_sale_multiply_your_bankroll";
inline constexpr Key PROMO_SUPER_SALE_TITLE = "promo_super_sale_title";
inline constexpr Key PROMO_SUPER_SALE_GET_ON_CHIPS_LABEL = "promo_super_sale_get_on_chips_label";
// The one value in capitals among the promotions. PromoWhaleChipsView uses it for its title.
inline constexpr Key PROMO_BEST_OFFER_TITLE = "PROMO_BEST_OFFER_TITLE";
inline constexpr Key PROMO_NOTIFICATION_TIME_LEFT = "promo_notification_time_left";

// Earn free chips
inline constexpr Key BUY_CHIP_VKS_FREE_CHIPS_TEXT = "buy_chip_vks_free_chips_text";
inline constexpr Key EARN_CHIPS_BUTTON_LOG_IN = "earn_chips_button_log_in";
inline constexpr Key EARN_CHIPS_BUTTON_LIKE = "earn_chips_button_like";
inline constexpr Key EARN_CHIPS_BUTTON_INVITE = "earn_chips_button_invite";
inline constexpr Key EARN_CHIPS_BUTTON_SEND = "earn_chips_button_send";
inline constexpr Key EARN_CHIPS_BUTTON_RATE = "earn_chips_button_rate";
// The titles from here on are in capitals, while the earn_chips_button_ values above are in lower
// case. Swapping a word in a button's key does not give the title's.
inline constexpr Key EARN_CHIPS_BE_SOCIAL_TITLE = "EARN_CHIPS_BE_SOCIAL_TITLE";
inline constexpr Key EARN_CHIPS_VKS_TITLE = "EARN_CHIPS_VKS_TITLE";
// The title above has no word between VKS and TITLE, but the six from here do. Their words are not
// those of the buttons, which go by log_in, like, invite, send and rate, so the two lists do not
// pair off one to one.
inline constexpr Key EARN_CHIPS_VKS_VIDEO_TITLE = "EARN_CHIPS_VKS_VIDEO_TITLE";
inline constexpr Key EARN_CHIPS_VKS_CHIPS_TITLE = "EARN_CHIPS_VKS_CHIPS_TITLE";
inline constexpr Key EARN_CHIPS_VKS_LIKE_TITLE = "EARN_CHIPS_VKS_LIKE_TITLE";
inline constexpr Key EARN_CHIPS_VKS_FB_TITLE = "EARN_CHIPS_VKS_FB_TITLE";
inline constexpr Key EARN_CHIPS_VKS_MAIL_TITLE = "EARN_CHIPS_VKS_MAIL_TITLE";
inline constexpr Key EARN_CHIPS_VKS_RATE_TITLE = "EARN_CHIPS_VKS_RATE_TITLE";
// This family is spelt buy_chip_vks_, with chip in the singular, even where the rest of the key
// says free_chips. GET_TEXT and GET_UP_TO_TEXT below are separate keys and not parts of this one.
inline constexpr Key BUY_CHIP_VKS_GET_FREE_CHIPS_TEXT = "buy_chip_vks_get_free_chips_text";
inline constexpr Key BUY_CHIP_VKS_EARN_FREE_CHIPS_TEXT = "buy_chip_vks_earn_free_chips_text";
inline constexpr Key BUY_CHIP_VKS_GET_UP_TO_TEXT = "buy_chip_vks_get_up_to_text";
inline constexpr Key BUY_CHIP_VKS_GET_TEXT = "buy_chip_vks_get_text";
inline constexpr Key DONT_VIDEO_MESSAGE = "dont_video_message";
inline constexpr Key FREE_CHIPS_VKS_COMPLETE_TEXT = "free_chips_vks_complete_text";
inline constexpr Key VKS_WATCH_VIDEO = "VKS_WATCH_VIDEO";
inline constexpr Key VKS_GET_FREE = "VKS_GET_FREE";

// Friends, invitations and gifts to friends
inline constexpr Key USER_INFO_PANEL_LEVEL_LABEL = "user_info_panel_level_label";
inline constexpr Key JOIN = "join";
// A bare word, separate from seat_invite, lobby_invite_friends and earn_chips_button_invite.
// Changing this text leaves those three as they are.
inline constexpr Key INVITE = "invite";
inline constexpr Key FRIENDS_POPUP_FRIENDS_LABEL = "friends_popup_friends_label";
inline constexpr Key FRIENDS_POPUP_SEND_GIFTS_LABEL = "friends_popup_send_gifts_label";
inline constexpr Key FRIENDS_POPUP_INVITE_MORE_FRIENDS_LABEL = "friends_popup_invite_more_friends_label";
// In lower case this would be a C++ keyword. The Windows headers define a macro named DELETE as
// well, so a source that includes them before this file has to undefine it.
inline constexpr Key DELETE = "delete";
inline constexpr Key FREE_SPINS = "free_spins";
// Spins and chips have the same two keys each: the plain one, and one for sending to all that has
// the plain one inside it. A search for free_spins finds both.
inline constexpr Key SEND_FREE_SPINS_TO_ALL = "send_free_spins_to_all";
inline constexpr Key FREE_CHIPS = "free_chips";
inline constexpr Key SEND_FREE_CHIPS_TO_ALL = "send_free_chips_to_all";

// Profile
inline constexpr Key PROFILE_HANDS_LEFT = "PROFILE_HANDS_LEFT";
inline constexpr Key PROFILE_LEFT_RESPECTS = "PROFILE_LEFT_RESPECTS";
inline constexpr Key PROFILE_LEFT_REPORTS = "PROFILE_LEFT_REPORTS";
// The 10 is part of the key, so a different number calls for a different key. PROFILE_GOLD_BARS
// further down says gold, not golden.
inline constexpr Key PROFILE_WIN_10_GOLDEN_BARS = "PROFILE_WIN_10_GOLDEN_BARS";
// The hints for a report, the avatar, the name and the mute stand at the very end of this section.
inline constexpr Key PROFILE_HINT_RESPECT = "PROFILE_HINT_RESPECT";
// These four are in lower case in a section that is otherwise in capitals. Saving a name has a
// plain key and one for the web; cancelling and changing have just the one for the web.
inline constexpr Key USER_PROFILE_SAVE_NAME = "user_profile_save_name";
inline constexpr Key USER_PROFILE_WEB_SAVE_NAME = "user_profile_web_save_name";
inline constexpr Key USER_PROFILE_WEB_CANCEL_SAVE_NAME = "user_profile_web_cancel_save_name";
inline constexpr Key USER_PROFILE_WEB_CHANGE_NAME = "user_profile_web_change_name";
inline constexpr Key PROFILE_TITLE = "PROFILE_TITLE";
inline constexpr Key PROFILE_RESPECTS = "PROFILE_RESPECTS";
inline constexpr Key PROFILE_LEVEL = "PROFILE_LEVEL";
inline constexpr Key PROFILE_DAILY_RESPECTS = "PROFILE_DAILY_RESPECTS";
inline constexpr Key PROFILE_DAILY_REPORTS = "PROFILE_DAILY_REPORTS";
inline constexpr Key PROFILE_CHANGE_AVATAR = "PROFILE_CHANGE_AVATAR";
inline constexpr Key PROFILE_EDIT_NAME = "PROFILE_EDIT_NAME";
inline constexpr Key PROFILE_SEND_GIFT = "PROFILE_SEND_GIFT";
// PROFILE_RESPECT, PROFILE_RESPECTED and PROFILE_RESPECTS above are three texts a letter or two
// apart, and REMOVE and REMOVED below are just as close. A slip still compiles and shows another
// text.
inline constexpr Key PROFILE_RESPECT = "PROFILE_RESPECT";
inline constexpr Key PROFILE_RESPECTED = "PROFILE_RESPECTED";
inline constexpr Key PROFILE_REMOVE = "PROFILE_REMOVE";
inline constexpr Key PROFILE_REMOVED = "PROFILE_REMOVED";
// The answers to this question, PROFILE_REMOVE_YES and PROFILE_REMOVE_NO, stand near the end of
// the section.
inline constexpr Key PROFILE_REMOVE_QUESTION = "PROFILE_REMOVE_QUESTION";
inline constexpr Key PROFILE_REMOVE_CAN_NOT = "PROFILE_REMOVE_CAN_NOT";
inline constexpr Key PROFILE_ADD_FRIEND = "PROFILE_ADD_FRIEND";
inline constexpr Key PROFILE_REQUEST_SENT = "PROFILE_REQUEST_SENT";
inline constexpr Key PROFILE_GIFT_SENT = "PROFILE_GIFT_SENT";
inline constexpr Key PROFILE_REPORT = "PROFILE_REPORT";
inline constexpr Key PROFILE_CHAT = "PROFILE_CHAT";
inline constexpr Key PROFILE_ON = "PROFILE_ON";
inline constexpr Key PROFILE_OFF = "PROFILE_OFF";
inline constexpr Key PROFILE_TOTAL_CHIPS = "PROFILE_TOTAL_CHIPS";
inline constexpr Key PROFILE_HIGHEST_BANKROLL = "PROFILE_HIGHEST_BANKROLL";
inline constexpr Key PROFILE_HANDS_PLAYED = "PROFILE_HANDS_PLAYED";
inline constexpr Key PROFILE_AVERAGE_WINNING_HAND = "PROFILE_AVERAGE_WINNING_HAND";
inline constexpr Key PROFILE_BIGGEST_POT_WON = "PROFILE_BIGGEST_POT_WON";
inline constexpr Key PROFILE_HIGHEST_PLAYED_TABLE = "PROFILE_HIGHEST_PLAYED_TABLE";
inline constexpr Key PROFILE_BEST_HAND = "PROFILE_BEST_HAND";
inline constexpr Key PROFILE_TOURNAMENT_WINS = "PROFILE_TOURNAMENT_WINS";
inline constexpr Key PROFILE_IN_GAME_SINCE = "PROFILE_IN_GAME_SINCE";
inline constexpr Key PROFILE_GAME_FRIENDS = "PROFILE_GAME_FRIENDS";
inline constexpr Key PROFILE_WIN_RATE = "PROFILE_WIN_RATE";
// PROFILE_STATUS and PROFILE_STATUS_POINTS below are both beginnings of this key. Replace whole
// keys with their quotes, or the longer ones change along with the shorter.
inline constexpr Key PROFILE_STATUS_POINTS_TO_REACH_NEXT = "PROFILE_STATUS_POINTS_TO_REACH_NEXT";
inline constexpr Key PROFILE_OPEN_IN_GAME_BENEFITS = "PROFILE_OPEN_IN_GAME_BENEFITS";
inline constexpr Key PROFILE_SHOW_BRACELET = "PROFILE_SHOW_BRACELET";
inline constexpr Key PROFILE_GOLD_BARS = "PROFILE_GOLD_BARS";
inline constexpr Key PROFILE_OPEN_TOURNAMENT = "PROFILE_OPEN_TOURNAMENT";
inline constexpr Key PROFILE_EARN_STATUS = "PROFILE_EARN_STATUS";
// PROFILE_HIGHEST_STATUS below is the same key without CONGRATS, and a text of its own.
inline constexpr Key PROFILE_HIGHEST_STATUS_CONGRATS = "PROFILE_HIGHEST_STATUS_CONGRATS";
inline constexpr Key PROFILE_STATUS_POINTS = "PROFILE_STATUS_POINTS";
inline constexpr Key PROFILE_HIGHEST_STATUS = "PROFILE_HIGHEST_STATUS";
inline constexpr Key PROFILE_STATISTICS = "PROFILE_STATISTICS";
inline constexpr Key PROFILE_STATUS = "PROFILE_STATUS";
inline constexpr Key PROFILE_BRACELETS = "PROFILE_BRACELETS";
inline constexpr Key PROFILE_REMOVE_YES = "PROFILE_REMOVE_YES";
inline constexpr Key PROFILE_REMOVE_NO = "PROFILE_REMOVE_NO";
inline constexpr Key PROFILE_COMING_SOON_HEADER = "PROFILE_COMING_SOON_HEADER";
inline constexpr Key PROFILE_COMING_SOON_TEXT = "PROFILE_COMING_SOON_TEXT";
inline constexpr Key PROFILE_HINT_REPORT = "PROFILE_HINT_REPORT";
inline constexpr Key PROFILE_HINT_CHANGE_AVATAR = "PROFILE_HINT_CHANGE_AVATAR";
inline constexpr Key PROFILE_HINT_CHANGE_NAME = "PROFILE_HINT_CHANGE_NAME";
inline constexpr Key PROFILE_HINT_MUTE = "PROFILE_HINT_MUTE";

// Avatar shop and avatar names
inline constexpr Key CHANGE_AVATAR_CHIPS_TITLE_TEXT = "change_avatar_chips_title_text";
inline constexpr Key CHANGE_AVATAR_LEVEL_TITLE_TEXT = "change_avatar_level_title_text";
inline constexpr Key CHANGE_AVATAR_FACES_TAB_TEXT = "change_avatar_faces_tab_text";
inline constexpr Key CHANGE_AVATAR_FLAGS_TAB_TEXT = "change_avatar_flags_tab_text";
inline constexpr Key CHANGE_AVATAR_LUXURY_TAB_TEXT = "change_avatar_luxury_tab_text";
inline constexpr Key CHANGE_AVATAR_SELECT_BUTTON = "change_avatar_select_button";
// The three texts for an item end with _text, while the key for selecting above ends with _button.
// SELECT and SELECTED are therefore more than one ending apart.
inline constexpr Key CHANGE_AVATAR_ITEM_OWNED_TEXT = "change_avatar_item_owned_text";
inline constexpr Key CHANGE_AVATAR_ITEM_UNLOCK_TEXT = "change_avatar_item_unlock_text";
inline constexpr Key CHANGE_AVATAR_ITEM_SELECTED_TEXT = "change_avatar_item_selected_text";

// Settings, language, table design and rating
inline constexpr Key LANGUAGE_ALERT_MESSAGE = "language_alert_message";
inline constexpr Key RATE_US_NO = "rate_us_no";
inline constexpr Key RATE_US_YES = "rate_us_yes";
// This family is spelt setting_popup_ in the singular; from SETTINGS_FACEBOOK_CONNECT on it is
// settings_. A search for settings_ misses the first five.
inline constexpr Key SETTING_POPUP_CUSTOMER_SUPPORT_LABEL = "setting_popup_customer_support_label";
inline constexpr Key SETTING_POPUP_SUPPORT = "setting_popup_support";
inline constexpr Key SETTING_POPUP_SELECT_TABLE_LABEL = "setting_popup_select_table_label";
inline constexpr Key SETTING_POPUP_SELECT = "setting_popup_select";
inline constexpr Key SETTING_POPUP_SELECT_LANGUAGE_LABEL = "setting_popup_select_language_label";
inline constexpr Key SETTINGS_FACEBOOK_CONNECT = "settings_facebook_connect";
// The bare key and the two with _on and _off are three separate texts; the shorter one is not put
// together with a word for the state.
inline constexpr Key SETTINGS_PUSH_NOTIFICATIONS = "settings_push_notifications";
inline constexpr Key SETTINGS_PUSH_NOTIFICATIONS_ON = "settings_push_notifications_on";
inline constexpr Key SETTINGS_PUSH_NOTIFICATIONS_OFF = "settings_push_notifications_off";
inline constexpr Key SETTINGS_HD_OPTIONS = "settings_hd_options";
inline constexpr Key SETTINGS_RATE_US = "settings_rate_us";
// Rating has three families: rate_us_ above, settings_rate_us here and change_table_rate_us_
// below. They share no text.
inline constexpr Key SETTINGS_RATE_US_BUTTON = "settings_rate_us_button";
inline constexpr Key SETTINGS_DEALER_MESSAGES_OPTIONS = "settings_dealer_messages_options";
inline constexpr Key SETTINGS_PLAYERS_MESSAGES_OPTIONS = "settings_players_messages_options";
inline constexpr Key SETTINGS_FULL_SCREEN_OPTIONS = "settings_full_screen_options";
inline constexpr Key SETTINGS_TABLE_SOUNDS_OPTIONS = "settings_table_sounds_options";
inline constexpr Key SETTINGS_HIGHLIGHT_COMBINATIONS_OPTIONS = "settings_highlight_combinations_options";
inline constexpr Key SETTINGS_HAND_STRENGTH_OPTIONS = "settings_hand_strength_options";
// The number is attached to TITLE directly, without an underscore, in both the name and the value.
inline constexpr Key CHANGE_TABLE_TITLE1_TEXT = "change_table_title1_text";
inline constexpr Key CHANGE_TABLE_TITLE2_TEXT = "change_table_title2_text";
inline constexpr Key CHANGE_TABLE_RATE_US_BUTTON_TEXT = "change_table_rate_us_button_text";
inline constexpr Key CHANGE_TABLE_RATE_US_TITLE_TEXT = "change_table_rate_us_title_text";
inline constexpr Key CHANGE_TABLE_RATE_US_TITLE_DESCRIPTION_TEXT = "change_table_rate_us_title_description_text";
inline constexpr Key CHANGE_TABLE_BUTTON_TEXT = "change_table_button_text";
// The message that goes with this title stands at the start of the section, apart from the title,
// the yes and the no.
inline constexpr Key LANGUAGE_ALERT_TITLE = "language_alert_title";
inline constexpr Key LANGUAGE_ALERT_YES = "language_alert_yes";
inline constexpr Key LANGUAGE_ALERT_NO = "language_alert_no";

// Table gifts
inline constexpr Key TABLE_GIFTS_TITLE = "table_gifts_title";
inline constexpr Key TABLE_GIFTS_BUY_FOR_TABLE = "table_gifts_buy_for_table";
inline constexpr Key TABLE_GIFTS_BUY_GIFT = "table_gifts_buy_gift";
inline constexpr Key TABLE_GIFTS_BUY_CHIPS = "table_gifts_buy_chips";

// Inbox
inline constexpr Key INBOX_COLLECT_FREESPINS = "inbox_collect_freespins";
// The value says velto, and it has to stay so to match the string files.
inline constexpr Key INBOX_VELTO_USER_GIFT = "inbox_velto_user_gift";
inline constexpr Key INBOX_FREE_GIFTS = "inbox_free_gifts";
// The one key in this section without inbox_ in front.
inline constexpr Key DAILY_REWARD = "daily_reward";
inline constexpr Key INBOX_ACCEPT_ALL = "inbox_accept_all";
inline constexpr Key INBOX_DAILY_BONUS_TITLE = "inbox_daily_bonus_title";

// Leaderboard
inline constexpr Key LEADERBOARD_BIGGEST_POT = "leaderboard_biggest_pot";
inline constexpr Key LEADERBOARD_HANDS_WON = "leaderboard_hands_won";
inline constexpr Key LEADERBOARD_BRACELETS_WON = "leaderboard_bracelets_won";
inline constexpr Key LEADERBOARD_TODAY_RESULTS = "leaderboard_today_results";
inline constexpr Key LEADERBOARD_LAST_WINNERS = "leaderboard_last_winners";
inline constexpr Key LEADERBOARD_OPEN_TOURNAMENTS = "leaderboard_open_tournaments";
inline constexpr Key LEADERBOARD_WIN = "leaderboard_win";
inline constexpr Key LEADERBOARD_TIME_LEFT = "leaderboard_time_left";
inline constexpr Key LEADERBOARD_YOUR_PLACE = "leaderboard_your_place";
inline constexpr Key LEADERBOARD_PLAYERS = "leaderboard_players";
// Spelt BIGGETS in both the name and the value, and a different key from LEADERBOARD_BIGGEST_POT
// above. Changing the spelling would look up that other text, and a constant renamed to match
// would clash with the one that exists.
inline constexpr Key LEADERBOARD_BIGGETS_POT = "leaderboard_biggets_pot";
inline constexpr Key LEADERBOARD_HANDS_WON_LAST_WINNERS = "leaderboard_hands_won_last_winners";
inline constexpr Key LEADERBOARD_YOU_HAVE = "leaderboard_you_have";
inline constexpr Key LEADERBOARD_BRACELETS = "leaderboard_bracelets";
inline constexpr Key LEADERBOARD_BARS = "leaderboard_bars";
inline constexpr Key LEADERBOARD_TOOLTIP = "leaderboard_tooltip";

// VIP club
inline constexpr Key BUY_MENU_VIP_HEADER = "BUY_MENU_VIP_HEADER";
inline constexpr Key VIP_ACCOUNT = "VIP_ACCOUNT";
inline constexpr Key VIP_BONUS_CHIPS = "VIP_BONUS_CHIPS";
inline constexpr Key VIP_EVERY_DAY = "VIP_EVERY_DAY";
inline constexpr Key VIP_RIBBON_BEFORE = "VIP_RIBBON_BEFORE";
inline constexpr Key VIP_RIBBON_AFTER = "VIP_RIBBON_AFTER";
inline constexpr Key VIP_NEXT_BONUS = "VIP_NEXT_BONUS";
inline constexpr Key VIP_DAILY = "VIP_DAILY";
inline constexpr Key VIP_LEFT = "VIP_LEFT";
// VIP_LEFT and VIP_LEFT1 differ in a single digit, again without an underscore before it. They are
// two texts.
inline constexpr Key VIP_LEFT1 = "VIP_LEFT1";
inline constexpr Key VIP_END_SUBSCRIBE = "VIP_END_SUBSCRIBE";
// A whole key and also the beginning of others in this section, so replacing it without its quotes
// would change those too.
inline constexpr Key VIP = "VIP";
inline constexpr Key BUY_MENU_VIP_TEXT = "BUY_MENU_VIP_TEXT";

// Status levels
inline constexpr Key STATUS_INFO_BRONZE_TEXT = "STATUS_INFO_BRONZE_TEXT";
// The levels go bronze, silver, gold, platinum, diamond, and are told apart by word. The bonuses
// and their hints below also come in fives but are told apart by number.
inline constexpr Key STATUS_INFO_SILVER_TEXT = "STATUS_INFO_SILVER_TEXT";
inline constexpr Key STATUS_INFO_GOLD_TEXT = "STATUS_INFO_GOLD_TEXT";
inline constexpr Key STATUS_INFO_PLATINUM_TEXT = "STATUS_INFO_PLATINUM_TEXT";
inline constexpr Key STATUS_INFO_DIAMOND_TEXT = "STATUS_INFO_DIAMOND_TEXT";
// The number stands before _TEXT, not at the end. A key put together from a number needs both
// parts around it: STATUS_INFO_BONUS_HINT_, then 3, then _TEXT.
inline constexpr Key STATUS_INFO_BONUS_HINT_1_TEXT = "STATUS_INFO_BONUS_HINT_1_TEXT";
inline constexpr Key STATUS_INFO_BONUS_HINT_2_TEXT = "STATUS_INFO_BONUS_HINT_2_TEXT";
inline constexpr Key STATUS_INFO_BONUS_HINT_3_TEXT = "STATUS_INFO_BONUS_HINT_3_TEXT";
inline constexpr Key STATUS_INFO_BONUS_HINT_4_TEXT = "STATUS_INFO_BONUS_HINT_4_TEXT";
inline constexpr Key STATUS_INFO_BONUS_HINT_5_TEXT = "STATUS_INFO_BONUS_HINT_5_TEXT";
// STATUS_INFO_FINAL_STATUS_POINTS_TEXT below is another text, with POINTS before the ending.
inline constexpr Key STATUS_INFO_FINAL_STATUS_TEXT = "STATUS_INFO_FINAL_STATUS_TEXT";
inline constexpr Key STATUS_INFO_CURRENT_STATUS_TEXT = "STATUS_INFO_CURRENT_STATUS_TEXT";
inline constexpr Key STATUS_INFO_NEXT_STATUS_TEXT = "STATUS_INFO_NEXT_STATUS_TEXT";
inline constexpr Key STATUS_INFO_GET_STATUS_POINTS_TEXT = "STATUS_INFO_GET_STATUS_POINTS_TEXT";
inline constexpr Key STATUS_INFO_STATUS_POINTS_TEXT = "STATUS_INFO_STATUS_POINTS_TEXT";
inline constexpr Key STATUS_INFO_FINAL_STATUS_POINTS_TEXT = "STATUS_INFO_FINAL_STATUS_POINTS_TEXT";
inline constexpr Key STATUS_INFO_BONUSES_TEXT = "STATUS_INFO_BONUSES_TEXT";
inline constexpr Key STATUS_INFO_BONUS_1_TEXT = "STATUS_INFO_BONUS_1_TEXT";
inline constexpr Key STATUS_INFO_BONUS_2_TEXT = "STATUS_INFO_BONUS_2_TEXT";
inline constexpr Key STATUS_INFO_BONUS_3_TEXT = "STATUS_INFO_BONUS_3_TEXT";
inline constexpr Key STATUS_INFO_BONUS_4_TEXT = "STATUS_INFO_BONUS_4_TEXT";
inline constexpr Key STATUS_INFO_BONUS_5_TEXT = "STATUS_INFO_BONUS_5_TEXT";
// The status_get_ values are in lower case, unlike STATUS_INFO_ above.
inline constexpr Key STATUS_GET_CONGRATULATIONS = "status_get_congratulations";
inline constexpr Key STATUS_GET_GOT_NEW_STATUS = "status_get_got_new_status";
inline constexpr Key STATUS_GET_THANK_YOU = "status_get_thank_you";
inline constexpr Key STATUS_GET_SEE_BONUSES = "status_get_see_bonuses";

// Stars Journey
inline constexpr Key SERVER_TITLE_MISSION_COMPLETE = "server_title_mission_complete";
// The value is what SERVER_TEXT gives with the id mission_complete added, and the title above is
// what SERVER_TITLE gives. The text can thus be asked for without this constant, so a search for
// its name may not show every use.
inline constexpr Key SERVER_TEXT_MISSION_COMPLETE = "server_text_mission_complete";
// The value begins with staer_, while the name and the other values of the family say stars_. It
// has to stay so to match the string files.
inline constexpr Key STARS_JOURNEY_INFO_TITLE_LABEL = "staer_journey_info_title_label";
inline constexpr Key STARS_JOURNEY_INFO_TABLE_LABEL = "stars_journey_info_table_label";
inline constexpr Key STARS_JOURNEY_INFO_REWARD_LABEL = "stars_journey_info_reward_label";
inline constexpr Key STARS_JOURNEY_INFO_START_BUTTON = "stars_journey_info_start_button";
inline constexpr Key STARS_JOURNEY_INFO_OK_BUTTON = "stars_journey_info_ok_button";
inline constexpr Key STARS_JOURNEY_INFO_JOURNEY_BUTTON = "stars_journey_info_journey_button";
inline constexpr Key STARS_JOURNEY_INFO_SKIP_BUTTON = "stars_journey_info_skip_button";
inline constexpr Key STARS_JOURNEY_INFO_ANY_LABEL = "stars_journey_info_any_label";
inline constexpr Key GET_STAR_TITLE_LABEL = "get_star_title_label";
inline constexpr Key GET_STAR_REWARD_LABEL = "get_star_reward_label";
// From here on the values are STARS_JOURNEY_MISSION_TEXT with an id added: the id games gives this
// one. The part after the beginning therefore has to equal the id letter for letter.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_GAMES = "stars_journey_mission_text_games";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WINS = "stars_journey_mission_text_wins";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_POINTS = "stars_journey_mission_text_points";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TWO_PAIR = "stars_journey_mission_text_two_pair";
// Numbers 10 and 11 of the hands come much further down. The order in this list follows neither
// the number nor the alphabet, so search for a key before adding one.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_HANDS_12 = "stars_journey_mission_text_hands_12";
// Three keys of this form differ just in their zeros: 100000 here has five, and the two below have
// seven and eight. Count them when copying.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WINS_100000 = "stars_journey_mission_text_wins_100000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_ROW = "stars_journey_mission_text_win_row";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_ALLIN = "stars_journey_mission_text_win_allin";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_PAIRS = "stars_journey_mission_text_win_pairs";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_STRAIGHT = "stars_journey_mission_text_straight";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WINS_10000000 = "stars_journey_mission_text_wins_10000000";
// AK is in capitals in the value too, in a key that is otherwise in lower case. An id put into
// lower case would miss it.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_AK = "stars_journey_mission_text_win_AK";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_FLUSH = "stars_journey_mission_text_flush";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WINS_100000000 = "stars_journey_mission_text_wins_100000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_27 = "stars_journey_mission_text_win_27";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_OPPONENT_STACK_OFF = "stars_journey_mission_text_opponent_stack_off";
// The name has OPPONENT in it, the value does not: the id is manager_dash.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_OPPONENT_MANAGER_DASH = "stars_journey_mission_text_manager_dash";
// Neither WINS_100000 above nor WIN_CHIPS_1000000 below: this one has both the S and the word
// CHIPS, and one zero less than the latter.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WINS_CHIPS_100000 = "stars_journey_mission_text_wins_chips_100000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TOURNAMENTS = "stars_journey_mission_text_tournaments";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_ALL_CHIP_IN_OPPONENT =
    "stars_journey_mission_text_win_all_chip_in_opponent";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_CHIPS_1000000 = "stars_journey_mission_text_win_chips_1000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TOURNAMENT_WINS = "stars_journey_mission_text_tournament_wins";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TOURNAMENT_WINS_CHIPS_1000000 =
    "stars_journey_mission_text_tournament_wins_chips_1000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_HANDS_10 = "stars_journey_mission_text_hands_10";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_DAYS_ROW = "stars_journey_mission_text_days_row";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_FRIENDS_IN = "stars_journey_mission_text_friends_in";
// Winning chips has a key for 1000000 and one for 5000000 in three forms: plain, in tournaments
// and here in dash. The three pairs are scattered over this list.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_DASH_WIN_CHIPS_1000000 =
    "stars_journey_mission_text_dash_win_chips_1000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TOURNAMENT_FIRST_PLACE_WINS =
    "stars_journey_mission_text_tournament_first_place_wins";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_WIN_CHIPS_5000000 = "stars_journey_mission_text_win_chips_5000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_TOURNAMENT_WINS_CHIPS_5000000 =
    "stars_journey_mission_text_tournament_wins_chips_5000000";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_HANDS_11 = "stars_journey_mission_text_hands_11";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_FULL_HOUSE = "stars_journey_mission_text_full_house";
inline constexpr Key STARS_JOURNEY_MISSION_TEXT_DASH_WIN_CHIPS_5000000 =
    "stars_journey_mission_text_dash_win_chips_5000000";
inline constexpr Key STARS_JOURNEY_INFO_SUBTITLE = "stars_journey_info_subtitle";
inline constexpr Key STARS_JOURNEY_INFO_DESCRIPTION = "stars_journey_info_description";
inline constexpr Key STARS_JOURNEY_TITLE = "stars_journey_title";
inline constexpr Key STARS_JOURNEY_MISSIONS_COMPLETED = "stars_journey_missions_completed";
// From here the names still say STARS_JOURNEY, but the values are shortened to sj_. A search for
// stars_journey_ in the string files does not find them.
inline constexpr Key STARS_JOURNEY_KEEP_PLAYING_NOTIFICATION = "sj_keep_playing_notification";
inline constexpr Key STARS_JOURNEY_WELCOME_TITLE = "sj_welcome_title";
inline constexpr Key STARS_JOURNEY_WELCOME_BUTTON_TEXT = "sj_welcome_button_text";
inline constexpr Key STARS_JOURNEY_WELCOME_1ST_LABEL = "sj_welcome_1st_label";
inline constexpr Key STARS_JOURNEY_WELCOME_2ND_LABEL = "sj_welcome_2nd_label";
inline constexpr Key STARS_JOURNEY_WELCOME_3RD_LABEL = "sj_welcome_3rd_label";

// Event announcements
inline constexpr Key SERVER_TITLE_LEVEL_UP = "server_title_level_up";
inline constexpr Key SERVER_TEXT_LEVEL_UP = "server_text_level_up";
// The seven hands from here go up in rank, from three of a kind to a royal flush, with a title and
// a text for each. The word card_ is part of the id: card_flush gives server_title_card_flush.
inline constexpr Key SERVER_TITLE_CARD_THREE_OF_A_KIND = "server_title_card_three_of_a_kind";
inline constexpr Key SERVER_TEXT_CARD_THREE_OF_A_KIND = "server_text_card_three_of_a_kind";
inline constexpr Key SERVER_TITLE_CARD_STRAIGHT = "server_title_card_straight";
inline constexpr Key SERVER_TEXT_CARD_STRAIGHT = "server_text_card_straight";
inline constexpr Key SERVER_TITLE_CARD_FLUSH = "server_title_card_flush";
inline constexpr Key SERVER_TEXT_CARD_FLUSH = "server_text_card_flush";
inline constexpr Key SERVER_TITLE_CARD_FULL_HOUSE = "server_title_card_full_house";
inline constexpr Key SERVER_TEXT_CARD_FULL_HOUSE = "server_text_card_full_house";
inline constexpr Key SERVER_TITLE_CARD_FOUR_OF_A_KIND = "server_title_card_four_of_a_kind";
inline constexpr Key SERVER_TEXT_CARD_FOUR_OF_A_KIND = "server_text_card_four_of_a_kind";
inline constexpr Key SERVER_TITLE_CARD_STRAIGHT_FLUSH = "server_title_card_straight_flush";
inline constexpr Key SERVER_TEXT_CARD_STRAIGHT_FLUSH = "server_text_card_straight_flush";
inline constexpr Key SERVER_TITLE_CARD_ROYAL_FLUSH = "server_title_card_royal_flush";
inline constexpr Key SERVER_TEXT_CARD_ROYAL_FLUSH = "server_text_card_royal_flush";
// The big wins have four steps: x20, x50, x100 and x200. The id holds the x as well, so 20 alone
// does not lead to this key.
inline constexpr Key SERVER_TITLE_BIG_WIN_X20 = "server_title_big_win_x20";
inline constexpr Key SERVER_TEXT_BIG_WIN_X20 = "server_text_big_win_x20";
inline constexpr Key SERVER_TITLE_BIG_WIN_X50 = "server_title_big_win_x50";
inline constexpr Key SERVER_TEXT_BIG_WIN_X50 = "server_text_big_win_x50";
inline constexpr Key SERVER_TITLE_BIG_WIN_X100 = "server_title_big_win_x100";
inline constexpr Key SERVER_TEXT_BIG_WIN_X100 = "server_text_big_win_x100";
inline constexpr Key SERVER_TITLE_BIG_WIN_X200 = "server_title_big_win_x200";
inline constexpr Key SERVER_TEXT_BIG_WIN_X200 = "server_text_big_win_x200";
// Just the first number changes in these keys, from 1 to 3; the closing 3 stays. The id for the
// second place is place_2_3.
inline constexpr Key SERVER_TITLE_PLACE_1_3 = "server_title_place_1_3";
inline constexpr Key SERVER_TEXT_PLACE_1_3 = "server_text_place_1_3";
inline constexpr Key SERVER_TITLE_PLACE_2_3 = "server_title_place_2_3";
inline constexpr Key SERVER_TEXT_PLACE_2_3 = "server_text_place_2_3";
inline constexpr Key SERVER_TITLE_PLACE_3_3 = "server_title_place_3_3";
inline constexpr Key SERVER_TEXT_PLACE_3_3 = "server_text_place_3_3";

// Daily events and missions
inline constexpr Key DAILY_EVENT_ENABLE = "daily_event_enable";
inline constexpr Key DAILY_EVENT_DISABLE = "daily_event_disable";
inline constexpr Key DAILY_EVENT_TIME_LEFT = "daily_event_time_left";
inline constexpr Key DAILY_EVENT_STATUS = "daily_event_status";
inline constexpr Key DAILY_EVENT_BUY_CHIPS = "daily_event_buy_chips";
inline constexpr Key DAILY_EVENT_LOBBY = "daily_event_lobby";
inline constexpr Key DAILY_EVENT_CONTINUE = "daily_event_continue";
// The values from here to the chests are in capitals, while the daily_event_ ones above are in
// lower case, so the same beginning comes in two spellings.
inline constexpr Key PRIZE_POOL = "PRIZE_POOL";
inline constexpr Key PRIZE_POOL_CHIPS = "PRIZE_POOL_CHIPS";
inline constexpr Key DAILY_EVENT_CHIPS = "DAILY_EVENT_CHIPS";
inline constexpr Key DAILY_EVENT_REWARD = "DAILY_EVENT_REWARD";
inline constexpr Key DAILY_EVENT_CHEST_COMMON = "DAILY_EVENT_CHEST_COMMON";
inline constexpr Key DAILY_EVENT_CHEST_RARE = "DAILY_EVENT_CHEST_RARE";
inline constexpr Key DAILY_EVENT_CHEST_LEGENDARY = "DAILY_EVENT_CHEST_LEGENDARY";
inline constexpr Key EASTER_REWARD = "easter_reward";
inline constexpr Key EASTER_BUY_MENU = "easter_buy_menu";
inline constexpr Key EASTER_CONTINUE = "easter_continue";
// Blinds and the buy-in below have the same three keys: 1, 2 and VALUE. The value has a text of
// its own and is not part of the numbered ones.
inline constexpr Key PLAY_ON_BLINDS_1 = "PLAY_ON_BLINDS_1";
inline constexpr Key PLAY_ON_BLINDS_2 = "PLAY_ON_BLINDS_2";
inline constexpr Key PLAY_ON_BLINDS_VALUE = "PLAY_ON_BLINDS_VALUE";
inline constexpr Key PLAY_ON_BUY_IN_1 = "PLAY_ON_BUY_IN_1";
inline constexpr Key PLAY_ON_BUY_IN_2 = "PLAY_ON_BUY_IN_2";
inline constexpr Key PLAY_ON_BUY_IN_VALUE = "PLAY_ON_BUY_IN_VALUE";
inline constexpr Key MISSION_BUST_PLAY_NOW = "MISSION_BUST_PLAY_NOW";
inline constexpr Key MISSION_BUST_CONTINUE = "MISSION_BUST_CONTINUE";
inline constexpr Key BUY_NOW = "BUY_NOW";
// Spelt HELLOWEEN in the name and the value alike; a search for the usual spelling misses it.
inline constexpr Key HELLOWEEN_EVENT_BUY_MENU_STRING = "HELLOWEEN_EVENT_BUY_MENU_STRING";

// Notices
inline constexpr Key NOTICE_COLLECT = "notice_collect";
inline constexpr Key NOTICE_OK = "notice_ok";
inline constexpr Key NOTICE_VIEW = "notice_view";
// CHAT_SEND and EARN_CHIPS_BUTTON_SEND are other keys for sending, with texts of their own.
inline constexpr Key NOTICE_SEND = "notice_send";

// Loading phrases
inline constexpr Key LOADING_POKER_PHRASE_1 = "loading_poker_phrase_1";
// There are forty of these, counted from 1. Adding a constant is not enough for a new phrase:
// LOADING_POKER_PHRASES near the end of the file names its members one by one.
inline constexpr Key LOADING_POKER_PHRASE_2 = "loading_poker_phrase_2";
inline constexpr Key LOADING_POKER_PHRASE_3 = "loading_poker_phrase_3";
inline constexpr Key LOADING_POKER_PHRASE_4 = "loading_poker_phrase_4";
inline constexpr Key LOADING_POKER_PHRASE_5 = "loading_poker_phrase_5";
inline constexpr Key LOADING_POKER_PHRASE_6 = "loading_poker_phrase_6";
inline constexpr Key LOADING_POKER_PHRASE_7 = "loading_poker_phrase_7";
inline constexpr Key LOADING_POKER_PHRASE_8 = "loading_poker_phrase_8";
inline constexpr Key LOADING_POKER_PHRASE_9 = "loading_poker_phrase_9";
inline constexpr Key LOADING_POKER_PHRASE_10 = "loading_poker_phrase_10";
// Not to be confused with LOADING_POKER_PHRASE_1_1: there the underscore separates the set from
// the number, here 11 is the number itself.
inline constexpr Key LOADING_POKER_PHRASE_11 = "loading_poker_phrase_11";
inline constexpr Key LOADING_POKER_PHRASE_12 = "loading_poker_phrase_12";
inline constexpr Key LOADING_POKER_PHRASE_13 = "loading_poker_phrase_13";
inline constexpr Key LOADING_POKER_PHRASE_14 = "loading_poker_phrase_14";
inline constexpr Key LOADING_POKER_PHRASE_15 = "loading_poker_phrase_15";
inline constexpr Key LOADING_POKER_PHRASE_16 = "loading_poker_phrase_16";
inline constexpr Key LOADING_POKER_PHRASE_17 = "loading_poker_phrase_17";
inline constexpr Key LOADING_POKER_PHRASE_18 = "loading_poker_phrase_18";
inline constexpr Key LOADING_POKER_PHRASE_19 = "loading_poker_phrase_19";
inline constexpr Key LOADING_POKER_PHRASE_20 = "loading_poker_phrase_20";
inline constexpr Key LOADING_POKER_PHRASE_21 = "loading_poker_phrase_21";
inline constexpr Key LOADING_POKER_PHRASE_22 = "loading_poker_phrase_22";
inline constexpr Key LOADING_POKER_PHRASE_23 = "loading_poker_phrase_23";
inline constexpr Key LOADING_POKER_PHRASE_24 = "loading_poker_phrase_24";
inline constexpr Key LOADING_POKER_PHRASE_25 = "loading_poker_phrase_25";
inline constexpr Key LOADING_POKER_PHRASE_26 = "loading_poker_phrase_26";
inline constexpr Key LOADING_POKER_PHRASE_27 = "loading_poker_phrase_27";
inline constexpr Key LOADING_POKER_PHRASE_28 = "loading_poker_phrase_28";
inline constexpr Key LOADING_POKER_PHRASE_29 = "loading_poker_phrase_29";
inline constexpr Key LOADING_POKER_PHRASE_30 = "loading_poker_phrase_30";
inline constexpr Key LOADING_POKER_PHRASE_31 = "loading_poker_phrase_31";
inline constexpr Key LOADING_POKER_PHRASE_32 = "loading_poker_phrase_32";
inline constexpr Key LOADING_POKER_PHRASE_33 = "loading_poker_phrase_33";
inline constexpr Key LOADING_POKER_PHRASE_34 = "loading_poker_phrase_34";
inline constexpr Key LOADING_POKER_PHRASE_35 = "loading_poker_phrase_35";
inline constexpr Key LOADING_POKER_PHRASE_36 = "loading_poker_phrase_36";
inline constexpr Key LOADING_POKER_PHRASE_37 = "loading_poker_phrase_37";
inline constexpr Key LOADING_POKER_PHRASE_38 = "loading_poker_phrase_38";
inline constexpr Key LOADING_POKER_PHRASE_39 = "loading_poker_phrase_39";
inline constexpr Key LOADING_POKER_PHRASE_40 = "loading_poker_phrase_40";
// The first number is the set and the second counts within it, from 1_1 to 1_17. These go into
// LOADING_POKER_PHRASES_1 and not into the list of forty.
inline constexpr Key LOADING_POKER_PHRASE_1_1 = "loading_poker_phrase_1_1";
inline constexpr Key LOADING_POKER_PHRASE_1_2 = "loading_poker_phrase_1_2";
inline constexpr Key LOADING_POKER_PHRASE_1_3 = "loading_poker_phrase_1_3";
inline constexpr Key LOADING_POKER_PHRASE_1_4 = "loading_poker_phrase_1_4";
inline constexpr Key LOADING_POKER_PHRASE_1_5 = "loading_poker_phrase_1_5";
inline constexpr Key LOADING_POKER_PHRASE_1_6 = "loading_poker_phrase_1_6";
inline constexpr Key LOADING_POKER_PHRASE_1_7 = "loading_poker_phrase_1_7";
inline constexpr Key LOADING_POKER_PHRASE_1_8 = "loading_poker_phrase_1_8";
inline constexpr Key LOADING_POKER_PHRASE_1_9 = "loading_poker_phrase_1_9";
inline constexpr Key LOADING_POKER_PHRASE_1_10 = "loading_poker_phrase_1_10";
inline constexpr Key LOADING_POKER_PHRASE_1_11 = "loading_poker_phrase_1_11";
inline constexpr Key LOADING_POKER_PHRASE_1_12 = "loading_poker_phrase_1_12";
inline constexpr Key LOADING_POKER_PHRASE_1_13 = "loading_poker_phrase_1_13";
inline constexpr Key LOADING_POKER_PHRASE_1_14 = "loading_poker_phrase_1_14";
inline constexpr Key LOADING_POKER_PHRASE_1_15 = "loading_poker_phrase_1_15";
inline constexpr Key LOADING_POKER_PHRASE_1_16 = "loading_poker_phrase_1_16";
inline constexpr Key LOADING_POKER_PHRASE_1_17 = "loading_poker_phrase_1_17";
// The second set is shorter and ends at 2_8, so a number drawn for the first set may have no
// phrase here.
inline constexpr Key LOADING_POKER_PHRASE_2_1 = "loading_poker_phrase_2_1";
inline constexpr Key LOADING_POKER_PHRASE_2_2 = "loading_poker_phrase_2_2";
inline constexpr Key LOADING_POKER_PHRASE_2_3 = "loading_poker_phrase_2_3";
inline constexpr Key LOADING_POKER_PHRASE_2_4 = "loading_poker_phrase_2_4";
inline constexpr Key LOADING_POKER_PHRASE_2_5 = "loading_poker_phrase_2_5";
inline constexpr Key LOADING_POKER_PHRASE_2_6 = "loading_poker_phrase_2_6";
inline constexpr Key LOADING_POKER_PHRASE_2_7 = "loading_poker_phrase_2_7";
inline constexpr Key LOADING_POKER_PHRASE_2_8 = "loading_poker_phrase_2_8";

// Kinds of count words, for getPluralString().
inline constexpr Key CHIPS_PLURAL = "chips_plural";
// Such a key goes to getPluralString() together with a count, and the count picks the form.
// PromoSuperSaleView passes chips_plural with the amount of the pack and gets the word alone; it
// prints the number on a line of its own.
inline constexpr Key SPINS_PLURAL = "spins_plural";
inline constexpr Key HANDS_PLURAL = "hands_plural";
inline constexpr Key BUDDIES_PLURAL = "buddies_plural";
inline constexpr Key PACKAGES_PLURAL = "packages_plural";
inline constexpr Key VOTES_PLURAL = "votes_plural";
inline constexpr Key MM_CURRENCY_PLURAL = "mm_currency_plural";
inline constexpr Key TICKETS_PLURAL = "tickets_plural";
inline constexpr Key PLAYERS_PLURAL = "players_plural";

// The beginnings of keys that end with an id from the server.
inline constexpr Key SERVER_TITLE = "server_title_";
// Ends with an underscore so that an id can follow at once: big_win_x20 gives
// server_text_big_win_x20. Make a std::string of it before adding the id.
inline constexpr Key SERVER_TEXT = "server_text_";
// With the id flush this gives stars_journey_mission_text_flush. The same id after SERVER_TEXT
// would lead nowhere here, as the hands there begin with card_.
inline constexpr Key STARS_JOURNEY_MISSION_TEXT = "stars_journey_mission_text_";
// The fixed keys in the section on table gifts begin with table_gifts_, in the plural, so an id
// added to this beginning cannot run into them.
inline constexpr Key TABLE_GIFT = "table_gift_";
// The name speaks of a notification, but the value is promo_hint_. The promo_notification_ keys
// among the promotions are whole keys and do not begin with it.
inline constexpr Key PROMO_NOTIFICATION_TEXT = "promo_hint_";

// English lacks these; a string file may bring them.
inline constexpr Key LEADER_BOARD_HAND = "leader_board_hand";
// Spelt leader_board_ with an underscore, apart from the leaderboard_ keys above. The singular and
// the plural are two plain keys and not a kind for getPluralString().
inline constexpr Key LEADER_BOARD_HANDS = "leader_board_hands";
inline constexpr Key MESSAGES_INVITE_TO_GAME_NOTIFICATION = "MESSAGES_INVITE_TO_GAME_NOTIFICATION";
// It stands here and not with the VIP keys because of the note above: code that asks for it has to
// be ready for a language without the text.
inline constexpr Key BUY_MENU_VIP_DAYS_LEFT = "BUY_MENU_VIP_DAYS_LEFT";

// Lists of the above, in order.
inline constexpr Key FULL_SCREEN_HINTS_LIST[] = {FULL_SCREEN_HINT_TEXT_1, FULL_SCREEN_HINT_TEXT_2,
                                                 FULL_SCREEN_HINT_TEXT_3, FULL_SCREEN_HINT_TEXT_4,
                                                 FULL_SCREEN_HINT_TEXT_5, FULL_SCREEN_HINT_TEXT_6};
// The size follows from the members, so use std::size() and not a number written elsewhere. Index
// 0 holds phrase 1 and index 39 holds phrase 40.
inline constexpr Key LOADING_POKER_PHRASES[] = {
    LOADING_POKER_PHRASE_1,  LOADING_POKER_PHRASE_2,  LOADING_POKER_PHRASE_3,  LOADING_POKER_PHRASE_4,
    LOADING_POKER_PHRASE_5,  LOADING_POKER_PHRASE_6,  LOADING_POKER_PHRASE_7,  LOADING_POKER_PHRASE_8,
    LOADING_POKER_PHRASE_9,  LOADING_POKER_PHRASE_10, LOADING_POKER_PHRASE_11, LOADING_POKER_PHRASE_12,
    LOADING_POKER_PHRASE_13, LOADING_POKER_PHRASE_14, LOADING_POKER_PHRASE_15, LOADING_POKER_PHRASE_16,
    LOADING_POKER_PHRASE_17, LOADING_POKER_PHRASE_18, LOADING_POKER_PHRASE_19, LOADING_POKER_PHRASE_20,
    LOADING_POKER_PHRASE_21, LOADING_POKER_PHRASE_22, LOADING_POKER_PHRASE_23, LOADING_POKER_PHRASE_24,
    LOADING_POKER_PHRASE_25, LOADING_POKER_PHRASE_26, LOADING_POKER_PHRASE_27, LOADING_POKER_PHRASE_28,
    LOADING_POKER_PHRASE_29, LOADING_POKER_PHRASE_30, LOADING_POKER_PHRASE_31, LOADING_POKER_PHRASE_32,
    LOADING_POKER_PHRASE_33, LOADING_POKER_PHRASE_34, LOADING_POKER_PHRASE_35, LOADING_POKER_PHRASE_36,
    LOADING_POKER_PHRASE_37, LOADING_POKER_PHRASE_38, LOADING_POKER_PHRASE_39, LOADING_POKER_PHRASE_40};
// Seventeen members, against forty above and eight below. An index has to be drawn from the size
// of the same list that it is used on.
inline constexpr Key LOADING_POKER_PHRASES_1[] = {
    LOADING_POKER_PHRASE_1_1,  LOADING_POKER_PHRASE_1_2,  LOADING_POKER_PHRASE_1_3,  LOADING_POKER_PHRASE_1_4,
    LOADING_POKER_PHRASE_1_5,  LOADING_POKER_PHRASE_1_6,  LOADING_POKER_PHRASE_1_7,  LOADING_POKER_PHRASE_1_8,
    LOADING_POKER_PHRASE_1_9,  LOADING_POKER_PHRASE_1_10, LOADING_POKER_PHRASE_1_11, LOADING_POKER_PHRASE_1_12,
    LOADING_POKER_PHRASE_1_13, LOADING_POKER_PHRASE_1_14, LOADING_POKER_PHRASE_1_15, LOADING_POKER_PHRASE_1_16,
    LOADING_POKER_PHRASE_1_17};
// The lists come last because they use the constants by name, and those have to be declared before
// them.
inline constexpr Key LOADING_POKER_PHRASES_2[] = {
    LOADING_POKER_PHRASE_2_1, LOADING_POKER_PHRASE_2_2, LOADING_POKER_PHRASE_2_3, LOADING_POKER_PHRASE_2_4,
    LOADING_POKER_PHRASE_2_5, LOADING_POKER_PHRASE_2_6, LOADING_POKER_PHRASE_2_7, LOADING_POKER_PHRASE_2_8};

}  // namespace poker::keys
