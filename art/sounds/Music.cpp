#include "art/sounds/Music.h"

#include "art/Table.h"
#include "art/sounds/Effect.h"
#include "art/sounds/Instruments.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace art {

using Words = std::vector<std::string>;
using std::numbers::pi;

namespace {

struct Part {
    std::string instrument;
    double octave, volume, pan;
    Words bars;
};
struct Song {
    double bars = 16, beats = 4, tempo = 90, swing = 0.5;
    Words chords;
    std::vector<Part> parts;

    double beat() const { return 60 / tempo; }
};

std::map<std::string, Song, std::less<>> readSongs() {
    std::map<std::string, Song, std::less<>> songs;
    Song* song = nullptr;
    forEachRow(readTable("music.txt"), [&](std::string_view row) {
        const Words columns = columnsOf(row);
        if (columns.size() != 4) throw std::invalid_argument("four columns expected");
        if (row[0] == '@') {
            song = &songs[columns[0].substr(2)];
            const Words time = base::split(columns[1], " ");
            song->bars = base::toNumber(time.at(0)), song->beats = base::toNumber(time.at(1));
            song->tempo = base::toNumber(time.at(2)), song->swing = base::toNumber(columns[2]);
            song->chords = base::split(columns[3], " ");
            return;
        }
        const Words place = base::split(columns[2], " ");
        song->parts.push_back({columns[0], base::toNumber(columns[1]), base::toNumber(place.at(0)),
                               base::toNumber(place.at(1)), base::split(columns[3], " ")});
    });
    return songs;
}

// Half tones above C of octave 0, from the root upwards.
std::vector<int> tonesOf(const std::string& chord) {
    static const std::map<std::string_view, std::vector<int>> KINDS = {
        {"", {0, 4, 7}},           {"m", {0, 3, 7}},           {"7", {0, 4, 7, 10}},
        {"m9", {0, 3, 7, 10, 14}}, {"13", {0, 4, 10, 14, 21}}, {"maj9", {0, 4, 7, 11, 14}}};
    const std::size_t root = chord.size() > 1 && (chord[1] == 'b' || chord[1] == '#') ? 2 : 1;
    const double pitch = pitchOf(chord.substr(0, root) + "0");
    std::vector<int> tones = KINDS.at(std::string_view(chord).substr(root));
    for (int& tone : tones) tone += static_cast<int>(std::lround(12 * std::log2(pitch / pitchOf("C0"))));
    return tones;
}

double pitchAt(int tone, double octave) { return pitchOf("C0") * std::exp2(octave + tone / 12.0); }

// "1" to "9" are the tones of the chord, "c" all of them, close together, so that chords glide into each other.
std::vector<double> pitchesOf(char step, const std::string& chord, double octave) {
    const std::vector<int> tones = tonesOf(chord);
    if (step == 'x') return {0};
    if (step != 'c') {
        const int number = step - '1', count = static_cast<int>(tones.size());
        return {pitchAt(tones[number % count] + 12 * (number / count), octave)};
    }
    constexpr int LOWEST = 9;
    std::vector<double> pitches;
    for (const int tone : tones) pitches.push_back(pitchAt((tone - LOWEST) % 12 + LOWEST, octave));
    return pitches;
}

template <Wave (*NOTE)(double)> Wave struck(double pitch, double, base::Random&) { return NOTE(pitch); }
template <Wave (*NOTE)(double, double)> Wave held(double pitch, double seconds, base::Random&) {
    return NOTE(pitch, seconds);
}
Wave brush(double, double, base::Random& random) { return breathe({0.16, 3200, 2200, 0.02, 0.045, 1.4}, random); }
Wave wood(double, double, base::Random& random) { return knock(random); }

const std::map<std::string_view, Wave (*)(double, double, base::Random&)> INSTRUMENTS = {
    {"banjo", struck<banjo>},   {"bass", struck<bass>},        {"bell", struck<bell>}, {"brush", brush},
    {"guitar", struck<guitar>}, {"harp", struck<harp>},        {"knock", wood},        {"box", struck<musicBox>},
    {"pad", held<pad>},         {"piano", struck<art::piano>}, {"reeds", held<reeds>}, {"strings", held<strings>},
};

struct Step {
    double beat;
    char what;
    int bar;
};

std::vector<Step> stepsOf(const Part& part, const Song& song) {
    std::vector<Step> steps;
    for (int bar = 0; bar < song.bars; ++bar) {
        const std::string& pattern = part.bars[bar % part.bars.size()];
        for (std::size_t i = 0; i < pattern.size(); ++i) {
            if (pattern[i] == '.') continue;
            double beat = song.beats * i / pattern.size();
            if (beat - std::floor(beat) == 0.5) beat += song.swing - 0.5;
            steps.push_back({bar * song.beats + beat, pattern[i], bar});
        }
    }
    return steps;
}

// A note lasts until the next one of its part, "_" is silence.
void playPart(Loop& loop, const Part& part, const Song& song, base::Random& random) {
    const std::vector<Step> steps = stepsOf(part, song);
    const auto& instrument = INSTRUMENTS.at(part.instrument);
    for (std::size_t i = 0; i < steps.size(); ++i) {
        const auto& [beat, what, bar] = steps[i];
        if (what == '_') continue;
        const double next = i + 1 < steps.size() ? steps[i + 1].beat : steps[0].beat + song.bars * song.beats;
        const double late = 0.008 * random.unit(), loud = part.volume * (0.85 + 0.15 * random.unit());
        double strum = 0;
        for (const double pitch : pitchesOf(what, song.chords[bar % song.chords.size()], part.octave)) {
            loop.add(instrument(pitch, (next - beat) * song.beat(), random), beat * song.beat() + late + strum, loud,
                     part.pan);
            strum += 0.011;
        }
    }
}

// People talk far away; now and then a chip falls or a glass rings.
Loop renderRoom(double seconds, base::Random& random) {
    Loop loop(seconds);
    constexpr double SEAM = 1.5;
    for (int i = 0; i < 14; ++i) {
        Wave voice = murmur(loop.seconds() + SEAM, i % 2 ? 95 + 4 * i : 180 + 5 * i, random);
        soften(voice, 1400);
        for (std::size_t k = 0; k < samples(SEAM); ++k) {
            const double part = k / (SEAM * RATE);
            voice[k] *= std::sin(part * pi / 2), voice[voice.size() - 1 - k] *= std::sin(part * pi / 2);
        }
        loop.add(voice, 0, 1, 1.6 * random.unit() - 0.8);
    }
    for (double at = 1; at < loop.seconds() - 1; at += 1.5 + 3 * random.unit()) {
        const double pan = 1.6 * random.unit() - 0.8;
        if (random.unit() < 0.3) loop.add(glass(1174.66 + 392 * random.unit()), at, 0.25, pan);
        else
            for (int i = 0; i < 3; ++i) loop.add(chip(0.9, random), at + 0.07 * i + 0.03 * random.unit(), 0.3, pan);
    }
    return loop;
}

// As if it had been playing all the time: the second pass is kept.
void finish(Wave& wave, double delay) {
    const std::size_t length = wave.size();
    Wave twice = wave;
    twice.insert(twice.end(), wave.begin(), wave.end());
    const Wave dry = twice;
    for (const double part : {1.0, 1.7, 2.9}) add(twice, dry, delay * part, 0.09);
    soften(twice, 7000);
    std::copy(twice.begin() + static_cast<std::ptrdiff_t>(length), twice.end(), wave.begin());
}

// Begins in a quiet moment before the first beat, where the end runs into the start without a step.
void turnToQuietPlace(Loop& loop) {
    const std::size_t length = loop.left.size(), reach = samples(0.3), around = samples(0.006);
    std::size_t best = 0;
    double quietest = INFINITY;
    for (std::size_t at = length - reach; at < length - around; ++at) {
        double loud = 0;
        for (const Wave* wave : {&loop.left, &loop.right}) {
            for (std::size_t i = at - around; i < at + around; i += 8) loud += std::abs((*wave)[i]) * 4 / around;
            loud += 4 * std::abs((*wave)[at]) + 8 * std::abs((*wave)[at] - (*wave)[at - 1]);
        }
        if (loud < quietest) quietest = loud, best = at;
    }
    for (Wave* wave : {&loop.left, &loop.right})
        std::rotate(wave->begin(), wave->begin() + static_cast<std::ptrdiff_t>(best), wave->end());
}

}  // namespace

void Loop::add(const Wave& wave, double at, double volume, double pan) {
    const double angle = (pan + 1) * pi / 4, toLeft = volume * std::cos(angle), toRight = volume * std::sin(angle);
    std::size_t place = samples(at) % left.size();
    for (const double sample : wave) {
        left[place] += toLeft * sample, right[place] += toRight * sample;
        if (++place == left.size()) place = 0;
    }
}

static Loop renderSong(std::string_view name, double seconds, base::Random& random) {
    const auto songs = readSongs();
    const auto found = songs.find(name);
    if (found == songs.end()) throw std::invalid_argument("No such song: " + std::string(name));
    const Song& song = found->second;
    Loop loop(song.bars * song.beats * song.beat());
    if (std::abs(loop.seconds() - seconds) > 0.05) throw std::invalid_argument("Of another length: " + found->first);
    for (const Part& part : song.parts) playPart(loop, part, song, random);
    return loop;
}

Loop renderLoop(std::string_view name, double seconds, base::Random& random) {
    Loop loop = name == "room" ? renderRoom(seconds, random) : renderSong(name, seconds, random);
    finish(loop.left, 0.023), finish(loop.right, 0.029);
    level({&loop.left, &loop.right}, MUSIC_LEVEL);
    turnToQuietPlace(loop);
    return loop;
}

}  // namespace art
