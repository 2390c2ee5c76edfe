/*
 * Makes and shapes raw samples. ring and hold draw their sines by turning a complex number a
 * little with each sample, which spares a call of sin for each; breathe sends noise through a
 * Filter that is tuned anew at every sample. rising smooths the beginnings and ends in all three,
 * and add lays the results over each other.
 */
#include "art/sounds/Wave.h"

#include <complex>

namespace art {

using std::numbers::pi;

void add(Wave& to, const Wave& wave, double at, double volume) {
    const std::size_t from = samples(std::max(0.0, at));
    for (std::size_t i = 0; i < wave.size() && from + i < to.size(); ++i) to[from + i] += volume * wave[i];
}

// Half a cosine from 0 to 1, flat at both ends: 0.5 halfway, and held at 0 or 1 outside.
static double rising(double part) { return part >= 1 ? 1 : 0.5 - 0.5 * std::cos(pi * std::max(0.0, part)); }

Wave ring(double pitch, const std::vector<Partial>& partials, double attack) {
    // After 6.5 decays e^-6.5 is left, about 0.0015 or -56 dB.
    constexpr double SILENCE = 6.5;  // decays until nobody hears it
    Wave wave;
    for (const auto& [share, level, decay] : partials) {
        const std::size_t length = samples(SILENCE * decay);
        if (wave.size() < length) wave.resize(length);
        // Each step turns by the partial's angle and shrinks a little, so that after decay seconds
        // 1/e is left. The imaginary part starts at 0, hence without a click.
        const std::complex<double> step = std::polar(std::exp(-1 / (decay * RATE)), 2 * pi * pitch * share / RATE);
        std::complex<double> now = level;
        for (std::size_t i = 0; i < length; ++i) wave[i] += now.imag(), now *= step;
    }
    // The attack has to be shorter than the longest partial, as it is laid over the samples made
    // above.
    for (std::size_t i = 0; i < samples(attack); ++i) wave[i] *= rising(i / (attack * RATE));
    return wave;
}

Wave hold(double pitch, double seconds, const Held& how) {
    Wave wave(samples(seconds + how.release));
    std::vector<double> levels;
    // The pitch must be above 0 for this to end. At 440 Hz and the usual 2000 four harmonics fit.
    // Even ones left out keep a 0 in the list, since the place in it tells the number.
    for (int n = 1; n * pitch < how.highest; ++n)
        levels.push_back(how.onlyOdd && n % 2 == 0 ? 0 : std::pow(n, -how.brightness));
    const std::complex<double> step = std::polar(1.0, 2 * pi * pitch / RATE);
    std::complex<double> first = 1;
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double time = i / RATE;
        std::complex<double> harmonic = first *= step;
        double sum = 0;
        // Multiplying by first once more gives the next harmonic, so one turning number serves
        // them all.
        for (const double level : levels) sum += level * harmonic.imag(), harmonic *= first;
        wave[i] = sum * rising(time / how.attack) * rising((seconds + how.release - time) / how.release);
    }
    return wave;
}

Wave breathe(const Breath& how, base::Random& random) {
    Wave wave(samples(how.seconds));
    Filter filter(Filter::BAND, how.from, how.width);
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double time = i / RATE, part = time / how.seconds;
        // Glides by equal ratios, as the ear hears pitch: from 400 to 100 it passes 200 halfway.
        // Both ends must be above 0.
        filter.tune(how.from * std::pow(how.to / how.from, part));
        const double fall = time < how.attack ? 1 : std::exp((how.attack - time) / how.decay);
        // The last factor fades out the final tenth, so the noise does not break off.
        wave[i] = filter(2 * random.unit() - 1) * rising(time / how.attack) * fall * rising((1 - part) * 10);
    }
    return wave;
}

// The tangent grows without bound towards half of RATE, so pitches are held at 17640 Hz.
void Filter::tune(double pitch) { step_ = std::tan(pi * std::min(pitch, 0.4 * RATE) / RATE); }

// Two integrators in a ring, solved without delay, so that it may be tuned while it sounds.
double Filter::operator()(double sample) {
    const double high = (sample - (width_ + step_) * band_ - low_) / (1 + width_ * step_ + step_ * step_);
    const double band = step_ * high + band_, low = step_ * band + low_;
    band_ = step_ * high + band, low_ = step_ * band + low;
    // The width scales the band so that its middle passes at full strength, however narrow it is.
    return kind_ == LOW ? low : width_ * band;
}

void soften(Wave& wave, double above) {
    // The widths of a Butterworth filter of fourth order: at the edge the two give 0.54 and 1.31,
    // together 0.71, or -3 dB.
    for (const double width : {1.848, 0.765}) {  // both together have no bump
        Filter filter(Filter::LOW, above, width);
        for (double& sample : wave) sample = filter(sample);
    }
}

}  // namespace art
