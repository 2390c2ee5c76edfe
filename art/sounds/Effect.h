// One row of the table of sounds, and the sound that it tells of.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

// "bells G4 C5 + chips 4 @0.2 *0.5": what sounds, how, from when on and how loud.
struct Voice {
    std::string word;
    std::vector<double> numbers, notes;  // notes as pitches
    std::set<std::string, std::less<>> flags;
    double from = 0, volume = 1;

    double number(std::size_t place, double otherwise) const {
        return place < numbers.size() ? numbers[place] : otherwise;
    }
};

struct SoundRow {
    std::string id;
    double seconds = 0;
    std::vector<Voice> voices;

    bool isLoop() const { return voices.front().word == "loop"; }
    bool has(std::string_view flag) const {
        return std::ranges::any_of(voices, [&](const Voice& voice) { return voice.flags.contains(flag); });
    }
    std::uint64_t seed() const;  // of its id, so that it always sounds the same
};
std::vector<SoundRow> parseSounds(std::string_view table);

Wave renderEffect(const SoundRow& row);

// Brings the loudest tenth of a second to this level, and no peak above -3 dB. Both channels of a loop count as one.
inline constexpr double EFFECT_LEVEL = 0.1, SOFTER = 0.4, MUSIC_LEVEL = 0.05;
void level(const std::vector<Wave*>& channels, double wanted);
void addRoom(Wave& wave);

}  // namespace art
