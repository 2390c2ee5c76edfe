/*
 * Renders MIDI songs to stereo sound with FluidSynth. A Player holds one song and its own
 * synthesizer, and each play() goes on where the last one stopped, so the order of the calls
 * decides which part of the song comes out. playOnce() takes the start of a single round.
 * playLoop() plays two rounds and keeps the second, whose beginning still carries the echo of the
 * first.
 */
#include "art/sounds/Band.h"

#include <fluidsynth.h>

#include "art/Table.h"

namespace art {

namespace {

constexpr char SOUNDFONT[] = "/usr/share/sounds/sf3/MuseScore_General_Lite.sf3";

struct Reverb {
    double room, damping, width, level;
};
constexpr Reverb HALL = {0.55, 0.35, 0.8, 0.5}, NEXT_ROOM = {0.8, 0.3, 1, 0.8};

class Player {
public:
    Player(const std::string& song, int rounds, const Reverb& reverb) : file_(readTable("music/" + song + ".mid")) {
        // The synthesizer is made from these settings, so they must be set before
        // new_fluid_synth().
        for (const auto& [name, value] :
             std::initializer_list<std::pair<const char*, double>>{{"synth.sample-rate", RATE},
                                                                   {"synth.gain", 0.5},
                                                                   {"synth.reverb.room-size", reverb.room},
                                                                   {"synth.reverb.damp", reverb.damping},
                                                                   {"synth.reverb.width", reverb.width},
                                                                   {"synth.reverb.level", reverb.level}})
            fluid_settings_setnum(settings_.get(), name, value);
        // A reset between two songs would silence the notes that still ring, and playLoop() needs
        // them to carry over into its second round.
        for (const char* name : {"synth.chorus.active", "player.reset-synth"})
            fluid_settings_setint(settings_.get(), name, 0);
        fluid_settings_setint(settings_.get(), "synth.dynamic-sample-loading", 1);
        fluid_settings_setstr(settings_.get(), "player.timing-source", "sample");  // or each run would sound different
        synth_.reset(new_fluid_synth(settings_.get()));
        if (fluid_synth_sfload(synth_.get(), SOUNDFONT, 1) == FLUID_FAILED)
            throw std::runtime_error(std::string("Soundfont missing: ") + SOUNDFONT);
        player_.reset(new_fluid_player(synth_.get()));
        // The same song is queued once for each round, so the rounds follow each other in one
        // stream.
        for (int i = 0; i < rounds; ++i) fluid_player_add_mem(player_.get(), file_.data(), file_.size());
        fluid_player_play(player_.get());
    }

    Sound play(std::size_t frames) {
        std::vector<float> left(frames), right(frames);
        fluid_synth_write_float(synth_.get(), static_cast<int>(frames), left.data(), 0, 1, right.data(), 0, 1);
        return {Wave(left.begin(), left.end()), Wave(right.begin(), right.end())};
    }

    // Of one round, in frames. The player reads the song with the first frame.
    std::size_t length() const {
        // Bytes 12 and 13 of a MIDI file hold the ticks of a beat, high byte first: 1 and 224 make
        // 480. The casts keep bytes from 128 on from turning negative.
        const double ticksOfBeat =
            static_cast<unsigned char>(file_.at(12)) * 256 + static_cast<unsigned char>(file_.at(13));
        const double beats = fluid_player_get_total_ticks(player_.get()) / ticksOfBeat;
        // The tempo is in microseconds for a beat, so 32 beats at 500000 last 16 seconds. One
        // tempo is applied to all beats, which fits a song that doesn't change it.
        return samples(beats * fluid_player_get_midi_tempo(player_.get()) / 1e6);
    }

private:
    template <auto FREE> struct Freed {
        template <class Part> void operator()(Part* part) const { FREE(part); }
    };
    std::string file_;
    // Members are destroyed from last to first: the player goes before the synthesizer it plays
    // on, and that before its settings.
    std::unique_ptr<fluid_settings_t, Freed<delete_fluid_settings>> settings_{new_fluid_settings()};
    std::unique_ptr<fluid_synth_t, Freed<delete_fluid_synth>> synth_;
    std::unique_ptr<fluid_player_t, Freed<delete_fluid_player>> player_;
};

}  // namespace

Sound playOnce(const std::string& song, double seconds) { return Player(song, 1, HALL).play(samples(seconds)); }

Sound playLoop(const std::string& song, Place place) {
    const bool isFar = place == Place::BEHIND_DOOR;
    Player player(song, 2, isFar ? NEXT_ROOM : HALL);
    // The single frame makes the player read the song, so length() must come after it. That frame
    // is counted in "begun" and taken off below.
    const std::size_t seam = samples(0.03), begun = player.play(1)[0].size(), length = player.length();
    // This part is played and dropped. The song must be longer than the seam, as the subtraction
    // is unsigned.
    player.play(length - seam - begun);
    // For a song of 10 seconds this holds 9.97 to 20. The first 0.03 serve the fade and are then
    // cut off, which leaves 10 to 20.
    Sound sound = player.play(seam + length);
    for (Wave& wave : sound) {
        // A filter remembers earlier samples, so each side gets a new one.
        if (Filter door(Filter::LOW, 750); isFar)
            for (double& sample : wave) sample = door(sample);
        // The last moments of the second round fade into those of the first, after which it began.
        for (std::size_t i = 0; i < seam; ++i) {
            // It runs from 0 to exactly 1, so the last sample is the one that came just before the
            // second round, and the loop closes without a click.
            const double part = static_cast<double>(i) / static_cast<double>(seam - 1);
            wave[length + i] += part * (wave[i] - wave[length + i]);
        }
        wave.erase(wave.begin(), wave.begin() + static_cast<std::ptrdiff_t>(seam));
    }
    return sound;
}

}  // namespace art
