/*
 * Lists the sound names, picks at random among interchangeable ones and switches the loop of the
 * lobby. The full list expands from the same Sounds.def as the constants of the class, so an entry
 * added there appears in both. The list of music is written by hand and has to be extended
 * separately.
 */
#include "poker/core/sound/Sounds.h"

#include "platform/base/Injector.h"
#include "platform/base/Random.h"
#include "poker/core/sound/ISoundManager.h"

namespace poker {

std::vector<Sounds::Id> Sounds::getSounds() {
    return {
#define SOUND(name, file) name,
#include "poker/core/sound/Sounds.def"
#undef SOUND
    };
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
    // A playing loop hands over to the new one even without playNow. The same id again neither
    // stops nor restarts anything.
    if (!lobbyMusic_.empty() && lobbyMusic_ != id) {
        if (music->isPlaying(lobbyMusic_)) music->playLoop(id);
        music->stop(lobbyMusic_);
    }
    if (playNow && !music->isPlaying(id)) music->playLoop(id);
    // Stored last, because the steps above need the old name, and stored even when nothing was
    // started.
    lobbyMusic_ = id;
}

}  // namespace poker
