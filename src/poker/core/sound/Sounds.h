// The names of all sounds, and the music of the lobby.
#pragma once

namespace poker {

// A name is also that of the packaged file, without its extension.
class Sounds {
public:
    using Id = std::string_view;

    // At the table.
    static constexpr Id ZRPOKER_NEW_CARDS_RAZDACHA = "ZRpoker_new_cards_razdacha";
    static constexpr Id ZRPOKER_FLOP_TERN_CARD_01 = "ZRpoker_flop_tern_card_01";
    static constexpr Id ZRPOKER_FLOP_TERN_CARD_02 = "ZRpoker_flop_tern_card_02";
    static constexpr Id ZRPOKER_FLOP_TERN_CARD_03 = "ZRpoker_flop_tern_card_03";
    static constexpr Id ZRPOKER_FLOP_TERN_CARD_04 = "ZRpoker_flop_tern_card_04";
    static constexpr Id ZRPOKER_FLOP_TERN_CARD_05 = "ZRpoker_flop_tern_card_05";
    static constexpr Id ZRPOKER_CHECK_RANDOM_1 = "ZRpoker_check_random_1";
    static constexpr Id ZRPOKER_CHECK_RANDOM_2 = "ZRpoker_check_random_2";
    static constexpr Id ZRPOKER_CHECK_RANDOM_3 = "ZRpoker_check_random_3";
    static constexpr Id ZRPOKER_CHECK_RANDOM_4 = "ZRpoker_check_random_4";
    static constexpr Id ZRPOKER_CHECK_RANDOM_5 = "ZRpoker_check_random_5";
    static constexpr Id ZRPOKER_CALL_BET = "ZRpoker_call_bet";
    static constexpr Id ZRPOKER_RAISE = "ZRpoker_raise";
    static constexpr Id ZRPOKER_ALLIN_EMOTIONS = "ZRpoker_allin_emotions";
    static constexpr Id ZRPOKER_ALL_IN = "ZRpoker_all_in";
    static constexpr Id ZRPOKER_FOLD_PASS = "ZRpoker_fold_pass";
    static constexpr Id ZRPOKER_MY_MOVE_07 = "ZRpoker_my_move_07";
    static constexpr Id ZRPOKER_ALARM_3_SEC_02 = "ZRpoker_alarm_3_sec_02";
    static constexpr Id ZRPOKER_MY_WIN = "ZRpoker_my_win";
    static constexpr Id ZRPOKER_ANOTHER_WIN_02 = "ZRpoker_another_win_02";
    static constexpr Id ZRPOKER_RAISE_UP_ROLL = "ZRpoker_raise_up_roll";

    // The noise around the table.
    static constexpr Id ZRPOKER_AMBIENCE_4_V2 = "ZRpoker_ambience_4_v2";

    // Music of the lobby: one at a time, for ever.
    static constexpr Id ZRPOKER_MUSIC_LOOPED_FOR_LOBBY = "ZRpoker_music_looped_for_lobby";
    static constexpr Id ZRPOKER_MUSIC_WANTED = "ZRpoker_music_wanted";
    static constexpr Id ZRPOKER_COUNTRY_MUSIC = "ZRpoker_country_music";
    static constexpr Id ZRPOKER_MUSIC_PIRATS_LOOP = "ZRpoker_music_pirats_loop";
    static constexpr Id ZRPOKER_THANKSGIVING_DAY_MUSIC = "ZRpoker_thanksgiving_day_music";
    static constexpr Id ZRPOKER_HALLOWEEN_MUSIC_LOOP = "ZRpoker_halloween_music_loop";

    // Buttons, tabs and popups.
    static constexpr Id ZRPOKER_BUTTON_LITTLE_03 = "ZRpoker_button_little_03";
    static constexpr Id ZRPOKER_MARKERS = "ZRpoker_markers";
    static constexpr Id ZRPOKER_VKLADKI_01 = "ZRpoker_vkladki_01";
    static constexpr Id ZRPOKER_VKLADKI_02 = "ZRpoker_vkladki_02";
    static constexpr Id ZRPOKER_VKLADKI_03 = "ZRpoker_vkladki_03";
    static constexpr Id ZRPOKER_POP_UP_OPEN = "ZRpoker_pop_up_open";
    static constexpr Id ZRPOKER_POP_UP_CLOSE = "ZRpoker_pop_up_close";
    static constexpr Id ZRPOKER_ENTER_TO_LOBBY = "ZRpoker_enter_to_lobby";

    // Chips and purchases.
    static constexpr Id ZRPOKER_BUY_SCRAB_COINS = "ZRpoker_buy_scrab_coins";
    static constexpr Id ZRPOKER_BUY_COINS = "ZRpoker_buy_coins_3";
    static constexpr Id ZRPOKER_FLASH_SALE = "ZRpoker_buy_counter_intrigue_30_sec";

    // The slot machine.
    static constexpr Id ZRSLOT_SPIN = "ZRslot_spin";
    static constexpr Id ZRSLOT_SPIN_BUTTON = "ZRslot_spin_button";
    static constexpr Id ZRSLOT_SPIN_RICHAG = "ZRslot_spin_richag";
    static constexpr Id ZRSLOT_SPIN_STOP_1 = "ZRslot_spin_stop_1";
    static constexpr Id ZRSLOT_SPIN_STOP_2 = "ZRslot_spin_stop_2";
    static constexpr Id ZRSLOT_SPIN_STOP_3 = "ZRslot_spin_stop_3";
    static constexpr Id ZRPOKER_COIN_COUNTER_FAST_LOOP_V2 = "ZRpoker_coin_counter_fast_loop_v2";
    static constexpr Id ZRPOKER_COIN_COUNTER_LONG_BIG_WIN_V2 = "ZRpoker_coin_counter_long_big_win_v2";

    // Bracelet tournaments.
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_01 = "ZRpoker_gold_blocks_rate_01";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_02 = "ZRpoker_gold_blocks_rate_02";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_03 = "ZRpoker_gold_blocks_rate_03";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_04 = "ZRpoker_gold_blocks_rate_04";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_05 = "ZRpoker_gold_blocks_rate_05";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_06 = "ZRpoker_gold_blocks_rate_06";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_07 = "ZRpoker_gold_blocks_rate_07";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_08 = "ZRpoker_gold_blocks_rate_08";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_09 = "ZRpoker_gold_blocks_rate_09";
    static constexpr Id ZRPOKER_GOLD_BLOCKS_RATE_10 = "ZRpoker_gold_blocks_rate_10";
    static constexpr Id ZRPOKER_ROUND_2_GOLD_BLOCKS = "ZRpoker_round_2_gold_blocks";

    // Wins and rewards.
    static constexpr Id ZRPOKER_ROUND_1_WIN = "ZRpoker_round_1_win";
    static constexpr Id ZRPOKER_ROUND_2_WIN = "ZRpoker_round_2_win";
    static constexpr Id ZRPOKER_BIG_WIN_BRASLET = "ZRpoker_big_win_braslet";

    // Seasonal events.
    static constexpr Id ZRPOKER_GLAG_UP = "ZRpoker_glag_up";
    static constexpr Id ZRPOKER_AUTO_START_V3 = "ZRpoker_auto_start_v3";
    static constexpr Id ZRPOKER_JACKPOT_WIN_V2 = "ZRpoker_jackpot_win_v2";
    static constexpr Id ZRPOKER_OLYMPIC_FAKEL_MOVE = "ZRpoker_olympic_fakel_move";
    static constexpr Id ZRPOKER_OLYMPIC_WIN_POPUP = "ZRpoker_olympic_win_popup";
    static constexpr Id ZRPOKER_CROWD = "ZRpoker_crowd";
    static constexpr Id ZRPOKER_HAPPY_CROWD = "ZRpoker_happy_crowd";
    static constexpr Id ZRPOKER_HALLOWEEN_POPAP = "ZRpoker_halloween_popap";

    // One for each bar of a bracelet tournament.
    static constexpr Id GOLD_BLOCKS_RATE_SOUNDS[] = {ZRPOKER_GOLD_BLOCKS_RATE_01, ZRPOKER_GOLD_BLOCKS_RATE_02,
                                                     ZRPOKER_GOLD_BLOCKS_RATE_03, ZRPOKER_GOLD_BLOCKS_RATE_04,
                                                     ZRPOKER_GOLD_BLOCKS_RATE_05, ZRPOKER_GOLD_BLOCKS_RATE_06,
                                                     ZRPOKER_GOLD_BLOCKS_RATE_07, ZRPOKER_GOLD_BLOCKS_RATE_08,
                                                     ZRPOKER_GOLD_BLOCKS_RATE_09, ZRPOKER_GOLD_BLOCKS_RATE_10};

    static std::vector<Id> getSounds();  // all
    static std::vector<Id> getMusic();
    static std::vector<Id> getTableSounds() { return {ZRPOKER_AMBIENCE_4_V2}; }

    // One of several that are as good.
    static Id getRandomSoundIdForTurnCard();
    static Id getRandomSoundIdForCheck();
    static Id getRandomSoundIdForTab();

    // The loop of the lobby; empty before the first one. It outlives restarts in place.
    static const std::string& lobbyMusic() { return lobbyMusic_; }
    // Takes over from the one that plays. Without playNow a silent lobby stays silent.
    static void setLobbyMusic(std::string_view id, bool playNow);

private:
    inline static std::string lobbyMusic_;
};

}  // namespace poker
