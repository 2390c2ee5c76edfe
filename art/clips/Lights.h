// What several animations are made of: light, sparks and confetti.
#pragma once

#include "art/clips/Film.h"

namespace art {

Canvas::Drawing rays(int count, const Colour& colour);  // round the middle, the same after a turn by one of them
Canvas::Drawing halo(const Colour& colour);             // full in the middle, nothing at the edge
Canvas::Drawing ring(const Colour& colour);
void sparkle(Canvas& canvas);  // a point of light with four beams

// One of a few colours; pieces of the same number look the same.
std::string confetti(int number);
void addConfetti(Film& film);

// Appears, turns a little and goes out again within the frames.
Keys twinkle(int from, int frames, Point at, double size);

}  // namespace art
