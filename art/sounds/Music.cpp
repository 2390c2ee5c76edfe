/*
 * Renders stereo loops that can repeat without a gap. The band comes from playLoop; for a room,
 * voices and small noises are laid around the same length, and both are balanced by their measured
 * loudness. Then the mix is brought to its final level, limited, and turned so that it starts at a
 * quiet spot.
 */
#include "art/sounds/Music.h"

#include "art/sounds/Band.h"
#include "art/sounds/Instruments.h"
#include "art/sounds/Level.h"

namespace art {

using std::numbers::pi;

namespace {

// From -1, left, to 1, right. What reaches beyond the end begins anew.
void addAround(Sound& loop, const Wave& wave, double at, double volume, double pan) {
    // Equal power: in the middle both sides get 0.71 of the volume, at -1 the left gets all, and
    // the squares always add up to the same.
    const double angle = (pan + 1) * pi / 4, toLeft = volume * std::cos(angle), toRight = volume * std::sin(angle);
    const std::size_t length = loop[0].size();
    std::size_t place = samples(at) % length;
    for (const double sample : wave) {
        loop[0][place] += toLeft * sample, loop[1][place] += toRight * sample;
        if (++place == length) place = 0;
    }
}

// People talk far away; now and then a chip falls or a glass rings.
Sound renderRoom(std::size_t length, base::Random& random) {
    Sound loop(2, Wave(length));
    const double seconds = length / RATE;
    constexpr double SEAM = 1.5;
    for (int i = 0; i < 14; ++i) {
        // Each voice is 1.5 seconds longer than the loop, so its end lies over its own beginning.
        // Odd ones are low, 99 to 147 Hz, even ones high, 180 to 240 Hz.
        Wave voice = murmur(seconds + SEAM, i % 2 ? 95 + 4 * i : 180 + 5 * i, random);
        soften(voice, 1400);
        for (std::size_t k = 0; k < samples(SEAM); ++k) {
            const double part = k / (SEAM * RATE);
            // Where end and beginning overlap, one falls as a cosine while the other rises as a
            // sine, so the power stays even through the seam.
            voice[k] *= std::sin(part * pi / 2), voice[voice.size() - 1 - k] *= std::sin(part * pi / 2);
        }
        addAround(loop, voice, 0, 1, 1.6 * random.unit() - 0.8);
    }
    for (double at = 1; at < seconds - 1; at += 1.5 + 3 * random.unit()) {
        const double pan = 1.6 * random.unit() - 0.8;
        if (random.unit() < 0.3) addAround(loop, glass(1174.66 + 392 * random.unit()), at, 0.25, pan);
        else
            for (int i = 0; i < 3; ++i)
                addAround(loop, chip(0.9, random), at + 0.07 * i + 0.03 * random.unit(), 0.3, pan);
    }
    return loop;
}

// Begins in a quiet moment before the first beat, where the end runs into the start without a step.
void turnToQuietPlace(Sound& loop) {
    const std::size_t length = loop[0].size(), reach = samples(0.3), around = samples(0.006);
    std::size_t best = 0;
    double quietest = INFINITY;
    // Only the last 0.3 seconds are searched, and the final 6 milliseconds are left out so that
    // the window stays inside the loop.
    for (std::size_t at = length - reach; at < length - around; ++at) {
        double loud = 0;
        for (const Wave& wave : loop) {
            for (std::size_t i = at - around; i < at + around; i += 8) loud += std::abs(wave[i]) * 4 / around;
            // Beside the mean level around the place, its own height and the step from the sample
            // before count extra, since these two would click at a start from silence.
            loud += 4 * std::abs(wave[at]) + 8 * std::abs(wave[at] - wave[at - 1]);
        }
        if (loud < quietest) quietest = loud, best = at;
    }
    for (Wave& wave : loop) std::rotate(wave.begin(), wave.begin() + static_cast<std::ptrdiff_t>(best), wave.end());
}

}  // namespace

Sound renderLoop(const SoundRow& row) {
    const bool inRoom = row.plays("room");
    // The song is read from the flags of the first voice of the row, so it has to stand there,
    // whichever voice says "loop" or "room".
    Sound loop = playLoop(row.voices.front().song(), inRoom ? Place::BEHIND_DOOR : Place::STAGE);
    const std::size_t length = loop[0].size();
    if (std::abs(length / RATE - row.seconds) > 0.001) throw std::invalid_argument("Of another length: " + row.id);
    if (inRoom) {
        base::Random random(row.seed());
        Sound people = renderRoom(length, random);
        // Only the distance matters here, the people 1 dB below the music; the final level is set
        // after mixing.
        amplify(loop, -35 - loudness(loop)), amplify(people, -36 - loudness(people));
        for (std::size_t i = 0; i < loop.size(); ++i) add(loop[i], people[i], 0);
    }
    amplify(loop, (inRoom ? -22 : -20) - loudness(loop));
    // The limit is an absolute height, so it must come after the last amplify.
    limit(loop);
    turnToQuietPlace(loop);
    return loop;
}

}  // namespace art
