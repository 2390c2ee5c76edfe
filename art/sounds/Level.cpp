/*
 * Measures loudness with libebur128 and changes the level by it. Both measures send the sound
 * through Meter, which weaves the channels together and feeds them in steps of a tenth of a
 * second; one reads the result once at the end, the other after each step. amplify moves the whole
 * sound, limit only the surroundings of peaks.
 */
#include "art/sounds/Level.h"

#include <ebur128.h>

namespace art {

namespace {

struct Meter {
    ebur128_state* state;

    Meter(std::size_t channels, int mode)
        : state(ebur128_init(static_cast<unsigned>(channels), static_cast<unsigned long>(RATE), mode)) {
        if (!state) throw std::bad_alloc();
    }
    ~Meter() { ebur128_destroy(&state); }
    Meter(const Meter&) = delete;
    Meter& operator=(const Meter&) = delete;

    // Calls after each tenth of a second.
    template <class After> void hear(const Sound& sound, After&& after) {
        const std::size_t length = sound[0].size(), step = samples(0.1);
        std::vector<double> frames;
        for (std::size_t at = 0; at < length; at += step) {
            const std::size_t end = std::min(length, at + step);
            frames.clear();
            // The library wants frames, one sample of each channel in turn, and counts frames, not
            // samples. The channels must therefore be equally long.
            for (std::size_t i = at; i < end; ++i)
                for (const Wave& wave : sound) frames.push_back(wave[i]);
            ebur128_add_frames_double(state, frames.data(), end - at);
            after();
        }
    }
};

}  // namespace

double loudness(const Sound& sound) {
    Meter meter(sound.size(), EBUR128_MODE_I);
    meter.hear(sound, [] {});
    double level = 0;
    ebur128_loudness_global(meter.state, &level);
    return level;
}

double loudest(const Sound& sound) {
    Meter meter(sound.size(), EBUR128_MODE_M);
    double most = -INFINITY;
    meter.hear(sound, [&] {
        double level = 0;
        // The window of 0.4 seconds is read every 0.1, so a short loud moment is not cut in two by
        // a border. An empty sound leaves -INFINITY.
        ebur128_loudness_momentary(meter.state, &level);
        most = std::max(most, level);
    });
    return most;
}

void amplify(Sound& sound, double decibels) {
    // 20 dB is ten times the amplitude, and -6 dB about half.
    const double by = std::pow(10, decibels / 20);
    for (Wave& wave : sound)
        for (double& sample : wave) sample *= by;
}

void limit(Sound& sound) {
    constexpr double HIGHEST = 0.66;  // below -3 dB, since packing adds a little
    const std::size_t length = sound[0].size(), reach = samples(0.005);
    Wave needed(length, 1);
    bool isLoud = false;
    for (std::size_t i = 0; i < length; ++i) {
        double peak = 0;
        for (const Wave& wave : sound) peak = std::max(peak, std::abs(wave[i]));
        if (peak <= HIGHEST) continue;
        isLoud = true;
        // The sound is taken as a ring, so a peak near the end also lowers the beginning and a
        // loop keeps its seam. Adding length keeps the unsigned index from falling below 0, as
        // long as the sound is not shorter than reach.
        for (std::size_t k = length + i - reach; k <= length + i + reach; ++k)
            needed[k % length] = std::min(needed[k % length], HIGHEST / peak);
    }
    if (!isLoud) return;
    // The mean over the same reach glides there and back.
    double sum = 0;
    // Starts with the 2 * reach gains around place 0; the loop adds the last one before use and
    // drops the oldest after it. A peak of 0.88 needs 0.75. Every gain in its window is at most
    // that, so the mean is too, and the peak ends at 0.66 or below.
    for (std::size_t k = length - reach; k < length + reach; ++k) sum += needed[k % length];
    for (std::size_t i = 0; i < length; ++i) {
        sum += needed[(i + reach) % length];
        for (Wave& wave : sound) wave[i] *= sum / static_cast<double>(2 * reach + 1);
        sum -= needed[(i + length - reach) % length];
    }
}

}  // namespace art
