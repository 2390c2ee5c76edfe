/*
 * Turns the rows of a sound table into finished sounds. parseSounds() reads the rows, and
 * renderEffect() or renderBand() renders one, the latter over a MIDI song. Both mix the row's
 * voices in playEffects(), which finds a function for each voice's word and hands it a Stage with
 * the common wave. The voices draw from one random generator in turn, seeded by the row's id, so a
 * row sounds the same on each run, but a change to one voice can alter those after it.
 */
#include "art/sounds/Effect.h"

#include "art/Table.h"
#include "art/sounds/Band.h"
#include "art/sounds/Instruments.h"
#include "art/sounds/Level.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace art {

using std::numbers::pi;

static Voice readVoice(const std::string& text, std::size_t place) {
    Voice voice;
    for (const std::string& list : base::split(base::trim(text), " ")) {
        // A word may hold a list, from which the place of the id within its braces picks the
        // value.
        const std::string word = valueFor(place, list);
        // The first word names the voice, and the order of the tests sorts the rest: "tap 3 0.2 @1
        // up" gives the numbers 3 and 0.2, a start at 1 second and the flag "up". A word that is
        // neither number nor note becomes a flag, so a misspelt one raises no error here.
        if (voice.word.empty()) voice.word = word;
        else if (word[0] == '@') voice.from = base::toNumber(word.substr(1));
        else if (word[0] == '*') voice.volume = base::toNumber(word.substr(1));
        else if (const double number = base::toNumber(word); !std::isnan(number)) voice.numbers.push_back(number);
        else if (const double pitch = pitchOf(word)) voice.notes.push_back(pitch);
        else voice.flags.insert(word);
    }
    return voice;
}

std::vector<SoundRow> parseSounds(std::string_view table) {
    std::vector<SoundRow> rows;
    forEachRow(table, [&](std::string_view line) {
        const std::vector<std::string> columns = columnsOf(line);
        if (columns.size() != 3) throw std::invalid_argument("three columns expected");
        // One line can stand for several sounds: each id from the braces gets its own row, with
        // the same length and its own values.
        for (const auto& [id, place] : expandBraces(columns[0])) {
            SoundRow row = {id, base::toNumber(columns[1]), {}};
            // Written as a negation so that NaN, from a text that isn't a number, is refused along
            // with 0 and less.
            if (!(row.seconds > 0)) throw std::invalid_argument("no length: " + columns[1]);
            for (const std::string& voice : base::split(columns[2], " + "))
                row.voices.push_back(readVoice(voice, place));
            rows.push_back(std::move(row));
        }
    });
    return rows;
}

std::uint64_t SoundRow::seed() const {
    std::uint64_t seed = 0;
    // "ab" gives 97 * 131 + 98 = 12805. Long ids wrap round, which unsigned numbers allow. A new
    // id means a new seed, and so other random details in the sound.
    for (const char letter : id) seed = seed * 131 + static_cast<unsigned char>(letter);
    return seed;
}

namespace {

// It holds references, so the wave, the voice and the generator must outlive it. Times given to
// play() count from the voice's own start, not from that of the row.
struct Stage {
    Wave& wave;
    const Voice& voice;
    base::Random& random;

    // What is left for the voice after its start: in a row of 3 seconds, a voice with "@1" has 2.
    double seconds() const { return wave.size() / RATE - voice.from; }
    void play(const Wave& sound, double at, double volume = 1) {
        add(wave, sound, voice.from + at, volume * voice.volume);
    }
    template <class Note> void melody(Note&& note, double gap) {
        for (std::size_t i = 0; i < voice.notes.size(); ++i) play(note(voice.notes[i]), i * gap);
    }
};

// Count, seconds between two, pitch.
void taps(Stage& stage) {
    for (int i = 0; i < stage.voice.number(0, 1); ++i)
        stage.play(tap(stage.voice.number(2, 600), stage.random), i * stage.voice.number(1, 0.1));
}

void ticks(Stage& stage) {
    // Every other tick is a little lower, 1100 and then 990 by default, like the tick and tock of
    // a clock.
    for (int i = 0; i < stage.voice.number(0, 1); ++i)
        stage.play(tick(stage.voice.number(2, 1100) * (i % 2 ? 0.9 : 1)), i * stage.voice.number(1, 1));
}

// Faster and faster.
void ratchet(Stage& stage) {
    // At least two taps are needed, since the place of each is divided by count - 1. The 0.15
    // seconds leave the last one time to sound.
    const double count = stage.voice.number(0, 9), length = stage.seconds() - 0.15;
    for (int i = 0; i < count; ++i) {
        const double part = i / (count - 1);
        // The curve starts steep and flattens. Nine taps over one second begin 0.19 apart and end
        // 0.06 apart.
        stage.play(tap(380 + 160 * part, stage.random), length * part * (1.6 - 0.6 * part));
    }
}

void knocks(Stage& stage) {
    for (int i = 0; i < stage.voice.number(0, 2); ++i)
        stage.play(knock(stage.random), i * stage.voice.number(1, 0.09), i ? 0.85 : 1);
}

void cards(Stage& stage) {
    for (int i = 0; i < stage.voice.number(0, 1); ++i)
        stage.play(card(stage.voice.number(2, 1), stage.random), i * stage.voice.number(1, 0.12),
                   0.85 + 0.15 * stage.random.unit());
}

// Spread over the whole sound at uneven gaps; "up": a growing stack clicks higher.
template <Wave (*PIECE)(double, base::Random&)> void pieces(Stage& stage) {
    const double count = stage.voice.number(0, 3), length = std::max(0.02, stage.seconds() - 0.2);
    const bool rises = stage.voice.flags.contains("up");
    for (int i = 0; i < count; ++i) {
        // Each piece has its own slot and uses at most the first 0.7 of it, so the pieces keep
        // their order. The first starts at once; the second of three falls between 0.33 and 0.57
        // of the length.
        const double part = (i + 0.7 * stage.random.unit() * (i > 0)) / count;
        const double loud = 0.55 + 0.45 * stage.random.unit();
        stage.play(PIECE(rises ? 0.88 + 0.3 * part : 1, stage.random), part * length, loud);
    }
}

void swish(Stage& stage) {
    const bool rises = stage.voice.flags.contains("up");
    // The swish lasts half a second at most, even in a longer row. "up" swaps the two ends, so
    // that it climbs instead of falling.
    const double length = std::min(stage.seconds(), 0.5), from = rises ? 400 : 2500, to = rises ? 2500 : 400;
    stage.play(breathe({length, from, to, length * 0.45, length * 0.3, 0.8}, stage.random), 0);
}

void pads(Stage& stage) {
    // The notes all start together, as a chord, and are 0.6 seconds shorter than the voice, which
    // leaves time for them to die away.
    for (const double pitch : stage.voice.notes) stage.play(pad(pitch, stage.seconds() - 0.6), 0);
}

void reels(Stage& stage) {
    constexpr double GAP = 0.055;
    const double length = stage.seconds();
    stage.play(breathe({length, 500, 420, 0.2, 60, 1}, stage.random), 0, 0.6);
    // Every third tap is higher, and the sine lets the loudness swing between 0.2 and 0.8. No tap
    // starts in the last 0.1 seconds.
    for (int i = 0; i * GAP < length - 0.1; ++i)
        stage.play(tap(i % 3 ? 330 : 392, stage.random), i * GAP, 0.5 + 0.3 * std::sin(i * 0.35));
}

// Two pulses, then a hum that rises.
void engine(Stage& stage) {
    for (const double at : {0.0, 0.26}) stage.play(hold(62, 0.1, {.attack = 0.02, .release = 0.1, .highest = 500}), at);
    // The hum follows the two pulses, so the voice must have more than half a second.
    const double from = 0.5, length = stage.seconds() - from;
    Wave hum(samples(length));
    double phase = 0;
    for (std::size_t i = 0; i < hum.size(); ++i) {
        const double part = 1.0 * i / hum.size();
        // The pitch climbs from 65 towards 140 Hz, quickly at first. Adding up the phase step by
        // step keeps the wave smooth while the pitch changes.
        phase += 2 * pi * (65 + 75 * std::sqrt(part)) / RATE;
        const double tone = std::sin(phase) + 0.5 * std::sin(2 * phase) + 0.3 * std::sin(3 * phase) * (1 - part);
        // The power moves the loudest point forward to about a third of the hum, which starts from
        // silence and sinks back towards it. The half phase adds a slow throb.
        hum[i] = tone * std::sin(pi * std::pow(part, 0.6)) * (1 + 0.2 * std::sin(phase / 2));
    }
    stage.play(hum, from, 0.8);
}

// Many voices without words; "up": their joy grows, and they clap.
void crowd(Stage& stage) {
    const bool rises = stage.voice.flags.contains("up");
    const double length = stage.seconds(), loud = stage.voice.number(0, 0.5);
    Wave all(samples(length));
    // The 26 voices lie 9 apart, from 110 to 335, or from 170 to 395 when the crowd rises.
    for (int i = 0; i < 26; ++i) add(all, murmur(length, (rises ? 170 : 110) + 9 * i, stage.random), 0);
    // The root crowds the claps towards the end: on average three of four fall in the second half.
    for (int i = 0; rises && i < 150; ++i) add(all, clap(stage.random), length * std::sqrt(stage.random.unit()), 2.5);
    for (std::size_t i = 0; i < all.size(); ++i) {
        const double part = 1.0 * i / all.size();
        // A rising crowd grows from 0.35 to full strength and is cut there, which leaves the
        // ending to fadeEnds(). Another one swells and dies down by itself.
        all[i] *= rises ? 0.35 + 0.65 * part : std::sin(pi * std::pow(part, 0.7));
    }
    stage.play(all, 0, loud);
}

// These are the words a row may use. "band" is missing because playEffects() passes over it and
// renderBand() plays it.
const std::map<std::string_view, void (*)(Stage&)> WORDS = {
    {"bar", [](Stage& stage) { stage.melody(ingot, 0.1); }},
    {"bells", [](Stage& stage) { stage.melody(bell, 0.11); }},
    {"cards", cards},
    {"chips", pieces<chip>},
    {"coins", pieces<coin>},
    {"crowd", crowd},
    {"engine", engine},
    {"harp", [](Stage& stage) { stage.melody(harp, 0.07); }},
    {"knock", knocks},
    {"pad", pads},
    {"ratchet", ratchet},
    {"reels", reels},
    {"swish", swish},
    {"tap", taps},
    {"thud", [](Stage& stage) { stage.play(thud(stage.random), 0); }},
    {"tick", ticks},
};

void fadeEnds(Wave& wave, double share) {
    // The fade out is a share of the length, held between 0.02 and 0.6 seconds: at 0.16, one
    // second gives 0.16 and five give 0.6. The wave must be at least as long as each fade, as the
    // loops don't check.
    const std::size_t in = samples(0.003), out = samples(std::clamp(wave.size() / RATE * share, 0.02, 0.6));
    for (std::size_t i = 0; i < in; ++i) wave[i] *= 1.0 * i / in;
    for (std::size_t i = 0; i < out; ++i) wave[wave.size() - 1 - i] *= 0.5 - 0.5 * std::cos(pi * i / out);
}

void addRoom(Wave& wave) {
    // The echoes are made from a copy, or the second would repeat the first one as well.
    const Wave dry = wave;
    for (const double delay : {0.023, 0.041}) add(wave, dry, delay, 0.08);
}

double loudestTenth(const Wave& wave) {
    const std::size_t window = samples(0.1);
    double sum = 0, loudest = 0;
    for (std::size_t i = 0; i < wave.size(); ++i) {
        sum += wave[i] * wave[i];
        // The sum slides along: the newest square comes in and the one that leaves the window goes
        // out, so one pass is enough. A sound shorter than the window is still divided by all of
        // it and counts as quieter.
        if (i >= window) sum -= wave[i - window] * wave[i - window];
        loudest = std::max(loudest, sum);
    }
    return std::sqrt(loudest / static_cast<double>(window));
}

// All voices but the band.
Wave playEffects(const SoundRow& row) {
    Wave wave(samples(row.seconds));
    base::Random random(row.seed());
    for (const Voice& voice : row.voices) {
        if (voice.word == "band") continue;
        const auto word = WORDS.find(voice.word);
        // A word without a function stops the whole row, and the message gives its id and the
        // word.
        if (word == WORDS.end()) throw std::invalid_argument(row.id + ": nobody plays " + voice.word);
        Stage stage = {wave, voice, random};
        word->second(stage);
    }
    addRoom(wave);
    return wave;
}

}  // namespace

Sound renderEffect(const SoundRow& row) {
    constexpr double EFFECT_LEVEL = 0.18, SOFTER = 0.4;  // of the loudest tenth of a second
    Sound sound = {playEffects(row)};
    // Both steps change the loudness, so they come before the measurement in the next line.
    soften(sound[0], 7000), fadeEnds(sound[0], 0.16);
    // The level is a target for the loudest tenth: 0.18, or 0.072 for a soft row. A sound measured
    // at 0.09 is doubled, by about 6 decibels.
    amplify(sound, decibels((row.has("soft") ? EFFECT_LEVEL * SOFTER : EFFECT_LEVEL) / loudestTenth(sound[0])));
    limit(sound);
    return sound;
}

Sound renderBand(const SoundRow& row) {
    constexpr double BAND_LEVEL = -14, IN_FRONT = -11;  // LUFS; the second one against its chips and coins
    constexpr double SWELL = 0.01;                      // until its first note is there
    // The band must be the row's first voice, since its song and its volume are taken from there.
    const Voice& band = row.voices.front();
    Sound sound = playOnce(band.song(), row.seconds);
    // The song is first brought to a fixed level, so that the effects stand out equally well
    // against loud and quiet recordings.
    amplify(sound, IN_FRONT - loudest(sound));
    const Wave effects = playEffects(row);
    for (Wave& side : sound) add(side, effects, SWELL), soften(side, 7000), fadeEnds(side, 1.0 / 3);
    // The mix is measured again, as effects, softening and fades have changed it. A volume of 1
    // adds nothing; 0.5 lowers the target from -14 to about -20.
    amplify(sound, BAND_LEVEL + decibels(band.volume) - loudest(sound));
    // Limiting comes last, because the gain before it can raise the peaks.
    limit(sound);
    return sound;
}

}  // namespace art
