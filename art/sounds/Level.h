// How loud a sound is to the ear, and what makes it so.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

double loudness(const Sound& sound);  // of the whole, in LUFS
double loudest(const Sound& sound);   // of its loudest 0.4 seconds

inline double decibels(double share) { return 20 * std::log10(share); }
void amplify(Sound& sound, double decibels);
void limit(Sound& sound);  // draws rare peaks down, and a few milliseconds around them

}  // namespace art
