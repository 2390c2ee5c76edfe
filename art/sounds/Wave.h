// What every sound is made of: sines that ring out, tones that are held, and noise between two pitches.
#pragma once

#include "platform/base/Random.h"

namespace art {

using Wave = std::vector<double>;
inline constexpr double RATE = 44100;  // samples a second

inline std::size_t samples(double seconds) { return static_cast<std::size_t>(std::lround(seconds * RATE)); }
using Sound = std::vector<Wave>;                                     // one channel, or left and right
void add(Wave& to, const Wave& wave, double at, double volume = 1);  // what reaches beyond the end is lost

// A partial as a share of the tone's pitch and loudness. It falls to a third in its decay, told in seconds.
struct Partial {
    double pitch, level, decay;
};
Wave ring(double pitch, const std::vector<Partial>& partials, double attack = 0.003);

struct Held {
    double attack = 0.05, release = 0.1;
    double brightness = 1;  // harmonics fall with this power of their number
    double highest = 2000;  // no harmonic above
    bool onlyOdd = false;
};
Wave hold(double pitch, double seconds, const Held& how);

// Noise that glides from one pitch to another. The narrower, the more it sings.
struct Breath {
    double seconds, from, to, attack = 0.003, decay = 0.02, width = 1;
};
Wave breathe(const Breath& how, base::Random& random);

class Filter {
public:
    enum Kind { LOW, BAND };
    Filter(Kind kind, double pitch, double width = 1.4) : kind_(kind), width_(width) { tune(pitch); }
    void tune(double pitch);
    double operator()(double sample);

private:
    Kind kind_;
    double width_, step_ = 0, low_ = 0, band_ = 0;
};
void soften(Wave& wave, double above);  // steeply, without a change of what lies below

}  // namespace art
