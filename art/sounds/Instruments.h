// Single notes and noises of the card room. All lie in the middle of the ear: wood, felt, clay, warm bells.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

double pitchOf(std::string_view note);  // "A4" is 440 Hz, "Bb3" and "F#5" go too; 0 for what is no note

Wave tap(double pitch, base::Random& random);
Wave tick(double pitch);
Wave knock(base::Random& random);
Wave thud(base::Random& random);
Wave card(double pitch, base::Random& random);  // 1 is the usual pitch
Wave chip(double pitch, base::Random& random);
Wave coin(double pitch, base::Random& random);

Wave bell(double pitch);
Wave ingot(double pitch);
Wave harp(double pitch);
Wave glass(double pitch);
Wave pad(double pitch, double seconds);

Wave murmur(double seconds, double pitch, base::Random& random);  // one voice of many, without words
Wave clap(base::Random& random);

}  // namespace art
