#include "poker/core/sound/Sounds.h"

#include "platform/base/Injector.h"
#include "platform/base/Random.h"
#include "poker/core/sound/ISoundManager.h"

namespace poker {

std::vector<Sounds::Id> Sounds::getSounds() {
    return {ZRPOKER_NEW_CARDS_RAZDACHA,
            ZRPOKER_FLOP_TERN_CARD_01,
            ZRPOKER_FLOP_TERN_CARD_02,
            ZRPOKER_FLOP_TERN_CARD_03,
            ZRPOKER_FLOP_TERN_CARD_04,
            ZRPOKER_FLOP_TERN_CARD_05,
            ZRPOKER_CHECK_RANDOM_1,
            ZRPOKER_CHECK_RANDOM_2,
            ZRPOKER_CHECK_RANDOM_3,
            ZRPOKER_CHECK_RANDOM_4,
            ZRPOKER_CHECK_RANDOM_5,
            ZRPOKER_CALL_BET,
            ZRPOKER_RAISE,
            ZRPOKER_ALLIN_EMOTIONS,
            ZRPOKER_ALL_IN,
            ZRPOKER_FOLD_PASS,
            ZRPOKER_MY_MOVE_07,
            ZRPOKER_ALARM_3_SEC_02,
            ZRPOKER_MY_WIN,
            ZRPOKER_ANOTHER_WIN_02,
            ZRPOKER_RAISE_UP_ROLL,
            ZRPOKER_AMBIENCE_4_V2,
            ZRPOKER_MUSIC_LOOPED_FOR_LOBBY,
            ZRPOKER_MUSIC_WANTED,
            ZRPOKER_COUNTRY_MUSIC,
            ZRPOKER_MUSIC_PIRATS_LOOP,
            ZRPOKER_THANKSGIVING_DAY_MUSIC,
            ZRPOKER_HALLOWEEN_MUSIC_LOOP,
            ZRPOKER_BUTTON_LITTLE_03,
            ZRPOKER_MARKERS,
            ZRPOKER_VKLADKI_01,
            ZRPOKER_VKLADKI_02,
            ZRPOKER_VKLADKI_03,
            ZRPOKER_POP_UP_OPEN,
            ZRPOKER_POP_UP_CLOSE,
            ZRPOKER_ENTER_TO_LOBBY,
            ZRPOKER_BUY_SCRAB_COINS,
            ZRPOKER_BUY_COINS,
            ZRPOKER_FLASH_SALE,
            ZRSLOT_SPIN,
            ZRSLOT_SPIN_BUTTON,
            ZRSLOT_SPIN_RICHAG,
            ZRSLOT_SPIN_STOP_1,
            ZRSLOT_SPIN_STOP_2,
            ZRSLOT_SPIN_STOP_3,
            ZRPOKER_COIN_COUNTER_FAST_LOOP_V2,
            ZRPOKER_COIN_COUNTER_LONG_BIG_WIN_V2,
            ZRPOKER_GOLD_BLOCKS_RATE_01,
            ZRPOKER_GOLD_BLOCKS_RATE_02,
            ZRPOKER_GOLD_BLOCKS_RATE_03,
            ZRPOKER_GOLD_BLOCKS_RATE_04,
            ZRPOKER_GOLD_BLOCKS_RATE_05,
            ZRPOKER_GOLD_BLOCKS_RATE_06,
            ZRPOKER_GOLD_BLOCKS_RATE_07,
            ZRPOKER_GOLD_BLOCKS_RATE_08,
            ZRPOKER_GOLD_BLOCKS_RATE_09,
            ZRPOKER_GOLD_BLOCKS_RATE_10,
            ZRPOKER_ROUND_2_GOLD_BLOCKS,
            ZRPOKER_ROUND_1_WIN,
            ZRPOKER_ROUND_2_WIN,
            ZRPOKER_BIG_WIN_BRASLET,
            ZRPOKER_GLAG_UP,
            ZRPOKER_AUTO_START_V3,
            ZRPOKER_JACKPOT_WIN_V2,
            ZRPOKER_OLYMPIC_FAKEL_MOVE,
            ZRPOKER_OLYMPIC_WIN_POPUP,
            ZRPOKER_CROWD,
            ZRPOKER_HAPPY_CROWD,
            ZRPOKER_HALLOWEEN_POPAP};
}

std::vector<Sounds::Id> Sounds::getMusic() {
    return {ZRPOKER_MUSIC_LOOPED_FOR_LOBBY, ZRPOKER_MUSIC_WANTED,           ZRPOKER_COUNTRY_MUSIC,
            ZRPOKER_MUSIC_PIRATS_LOOP,      ZRPOKER_THANKSGIVING_DAY_MUSIC, ZRPOKER_HALLOWEEN_MUSIC_LOOP};
}

Sounds::Id Sounds::getRandomSoundIdForTurnCard() {
    static constexpr Id VARIANTS[] = {ZRPOKER_FLOP_TERN_CARD_01, ZRPOKER_FLOP_TERN_CARD_02, ZRPOKER_FLOP_TERN_CARD_03,
                                      ZRPOKER_FLOP_TERN_CARD_04, ZRPOKER_FLOP_TERN_CARD_05};
    return base::random().pick(VARIANTS);
}

Sounds::Id Sounds::getRandomSoundIdForCheck() {
    static constexpr Id VARIANTS[] = {ZRPOKER_CHECK_RANDOM_1, ZRPOKER_CHECK_RANDOM_2, ZRPOKER_CHECK_RANDOM_3,
                                      ZRPOKER_CHECK_RANDOM_4, ZRPOKER_CHECK_RANDOM_5};
    return base::random().pick(VARIANTS);
}

Sounds::Id Sounds::getRandomSoundIdForTab() {
    static constexpr Id VARIANTS[] = {ZRPOKER_VKLADKI_01, ZRPOKER_VKLADKI_02, ZRPOKER_VKLADKI_03};
    return base::random().pick(VARIANTS);
}

void Sounds::setLobbyMusic(std::string_view id, bool playNow) {
    const auto music = inject<IMusicManager>();
    if (!lobbyMusic_.empty() && lobbyMusic_ != id) {
        if (music->isPlaying(lobbyMusic_)) music->playLoop(id);
        music->stop(lobbyMusic_);
    }
    if (playNow && !music->isPlaying(id)) music->playLoop(id);
    lobbyMusic_ = id;
}

}  // namespace poker
