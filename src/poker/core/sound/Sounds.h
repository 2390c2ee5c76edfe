// The names of all sounds, and the music of the lobby.
#pragma once

namespace poker {

// A name is also that of the packaged file, without its extension.
class Sounds {
public:
    using Id = std::string_view;

#define SOUND(name, file) static constexpr Id name = file;
#include "poker/core/sound/Sounds.def"
#undef SOUND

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
