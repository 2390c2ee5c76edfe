/*
 * Builds single notes and noises out of the three makers in Wave: ring for what is struck, hold
 * for what sustains, breathe for noise. Most instruments lay a short noise over a ring by way of
 * mixed. Those that vary take the caller's random numbers, so an equal seed gives an equal sound
 * only while the number and order of the draws stay as they are.
 */
#include "art/sounds/Instruments.h"

#include "platform/base/Numbers.h"

namespace art {

double pitchOf(std::string_view note) {
    // The place of a letter is its distance from C in semitones, and the blanks stand for the
    // black keys. A is at 9, so "A4" gives 440 * 2^0. For "Bb3" it is 11 - 1 - 9 = 1 semitone
    // above A3, about 233 Hz.
    static constexpr std::string_view NAMES = "C D EF G A B";
    const std::size_t key = note.empty() ? NAMES.npos : NAMES.find(note[0]);
    // A blank would be found in NAMES too, so it is turned away by hand.
    if (key == NAMES.npos || note[0] == ' ') return 0;
    const double octave = base::toNumber(note.substr(note.find_first_not_of("#b", 1)));
    const double shift = note[1] == '#' ? 1 : note[1] == 'b' ? -1 : 0;
    return std::isnan(octave) ? 0 : 440 * std::exp2(octave - 4 + (key + shift - 9) / 12);
}

static Wave mixed(Wave wave, const Wave& other, double volume, double at = 0) {
    // add drops what reaches beyond the end, so room for the tail of the other wave is made first.
    // The wave never gets shorter, and volume touches only the other one.
    wave.resize(std::max(wave.size(), other.size() + samples(at)));
    add(wave, other, at, volume);
    return wave;
}

Wave tap(double pitch, base::Random& random) {
    const Wave breath = breathe({0.03, 1600, 900, 0.003, 0.007}, random);
    return mixed(ring(pitch, {{1, 1, 0.025}, {2.3, 0.3, 0.01}}), breath, 0.35);
}

Wave tick(double pitch) { return ring(pitch, {{1, 1, 0.009}, {1.7, 0.4, 0.006}}); }

Wave knock(base::Random& random) {
    const Wave felt = breathe({0.06, 700, 300, 0.004, 0.014}, random);
    // With unit() between 0 and 1 the pitch lies within 3% of 190 Hz, so that repeated knocks
    // differ a little.
    const double pitch = 190 * (0.97 + 0.06 * random.unit());
    return mixed(ring(pitch, {{1, 1, 0.032}, {1.62, 0.5, 0.018}, {2.9, 0.15, 0.008}}, 0.004), felt, 0.8);
}

Wave thud(base::Random& random) {
    const Wave cloth = breathe({0.08, 400, 150, 0.004, 0.02}, random);
    return mixed(ring(70, {{1, 1, 0.045}, {1.9, 0.35, 0.025}}, 0.005), cloth, 0.5);
}

// It slides over the cloth and comes to rest.
Wave card(double pitch, base::Random& random) {
    const double slide = 0.9 + 0.2 * random.unit();
    const Wave air = breathe({0.07, 1500 * pitch, 2700 * pitch * slide, 0.028, 0.014, 0.9}, random);
    // The slide is loudest at 0.028 seconds; the low ring and the second noise set in together at
    // 0.036, when it already fades.
    return mixed(mixed(air, ring(140 * pitch, {{1, 1, 0.016}}, 0.004), 0.35, 0.036),
                 breathe({0.03, 900 * pitch, 500, 0.003, 0.008}, random), 0.5, 0.036);
}

Wave chip(double pitch, base::Random& random) {
    const double own = pitch * (0.95 + 0.1 * random.unit());
    // The partials are no whole multiples, so it clicks more than it sings. The one at 0.47 lasts
    // longest and gives the body: 987 Hz under 2100.
    return ring(2100 * own, {{1, 0.7, 0.009}, {1.62, 0.3, 0.005}, {0.47, 0.7, 0.013}}, 0.002);
}

Wave coin(double pitch, base::Random& random) {
    static constexpr double KEYS[] = {1567.98, 1760, 2093, 2349.32};  // they fit to every other sound
    return ring(KEYS[random.below(std::size(KEYS))] * pitch, {{1, 0.7, 0.035}, {1.62, 0.25, 0.018}, {0.5, 0.4, 0.02}},
                0.002);
}

Wave bell(double pitch) {
    // Higher bells die sooner: 0.5 seconds at 440 Hz, about 0.39 at 880. The pitch divides, so it
    // must be above 0.
    const double decay = 0.5 * std::pow(440 / pitch, 0.35);
    // The partial at 1.003 beats slowly against the first, at 440 Hz about 1.3 times a second.
    return ring(pitch, {{1, 1, decay}, {2, 0.34, decay * 0.55}, {3, 0.12, decay * 0.25}, {1.003, 0.3, decay}}, 0.004);
}

Wave ingot(double pitch) { return ring(pitch, {{1, 1, 0.12}, {2, 0.3, 0.07}, {2.76, 0.22, 0.025}, {0.5, 0.25, 0.06}}); }

// Harmonics of a string that is plucked near its middle.
Wave harp(double pitch) {
    std::vector<Partial> partials;
    // Partials stop at 4000 Hz or after the thirteenth; a string of 440 Hz gets nine. The small
    // cubic term stretches them as stiffness does, so the tenth lies at 10.06 times the pitch.
    for (int n = 1; n * pitch < 4000 && n < 14; ++n)
        partials.push_back({n * (1 + 0.00006 * n * n), std::sin(std::numbers::pi * n * 0.38) / (n * std::sqrt(n)),
                            0.55 / (0.6 + 0.4 * n)});
    return ring(pitch, partials, 0.003);
}

Wave glass(double pitch) { return ring(pitch, {{1, 1, 0.16}, {1.51, 0.3, 0.07}}, 0.004); }

Wave pad(double pitch, double seconds) {
    const Held how = {.attack = 0.25, .release = 0.6, .brightness = 2, .onlyOdd = true};
    // Two tones 0.4% apart drift against each other, at 250 Hz once a second, which keeps the held
    // tone alive.
    return mixed(hold(pitch, seconds, how), hold(pitch * 1.004, seconds, how), 0.35);
}

// A hum with a melody of its own, shaped by two vowels that change with each syllable. Between phrases it listens.
Wave murmur(double seconds, double pitch, base::Random& random) {
    Wave wave(samples(seconds));
    Filter lower(Filter::BAND, 500, 0.3), upper(Filter::BAND, 1200, 0.25);
    double phase = random.unit(), hum = pitch, loud = 0, wantedHum = pitch, wantedLoud = 0;
    int syllables = 1 + static_cast<int>(random.below(14));
    for (std::size_t i = 0, next = 0; i < wave.size(); ++i) {
        // Here the next syllable or rest is drawn. Since next starts at 0, this happens before the
        // first sample, and each turn lasts 0.11 seconds or more, so i meets next again.
        if (i == next) {
            const bool rests = syllables-- <= 0;
            if (rests) syllables = 5 + static_cast<int>(random.below(14));
            next += samples(rests ? 0.3 + 0.9 * random.unit() : 0.11 + 0.12 * random.unit());
            wantedLoud = rests ? 0 : 0.4 + 0.6 * random.unit();
            wantedHum = pitch * (0.85 + 0.35 * random.unit());
            lower.tune(330 + 420 * random.unit()), upper.tune(850 + 800 * random.unit());
        }
        // Hum and loudness creep towards their aims sample by sample, in about 76 and 28
        // milliseconds. Jumps would click. The two factors hold for this RATE only.
        hum += (wantedHum - hum) * 0.0003, loud += (wantedLoud - loud) * 0.0008;
        phase += hum / RATE;
        // A sawtooth from -1 to 1 with some breath in it; the two filters cut the vowels out of
        // its many harmonics.
        const double throat = 2 * (phase - std::floor(phase)) - 1 + 0.3 * (2 * random.unit() - 1);
        wave[i] = loud * (lower(throat) + 0.4 * upper(throat));
    }
    return wave;
}

Wave clap(base::Random& random) {
    const double pitch = 900 + 900 * random.unit();
    return breathe({0.05, pitch, pitch * 0.8, 0.002, 0.009, 0.7}, random);
}

}  // namespace art
