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
    std::string song() const { return flags.empty() ? "" : *flags.begin(); }
};

struct SoundRow {
    std::string id;
    double seconds = 0;
    std::vector<Voice> voices;

    bool plays(std::string_view word) const { return std::ranges::find(voices, word, &Voice::word) != voices.end(); }
    bool isLoop() const { return plays("loop"); }
    bool isBand() const { return plays("band"); }
    bool has(std::string_view flag) const {
        return std::ranges::any_of(voices, [&](const Voice& voice) { return voice.flags.contains(flag); });
    }
    std::uint64_t seed() const;  // of its id, so that it always sounds the same
};
std::vector<SoundRow> parseSounds(std::string_view table);

Sound renderEffect(const SoundRow& row);  // one channel
Sound renderBand(const SoundRow& row);    // a short word of the band, its chips and coins in the middle

}  // namespace art
