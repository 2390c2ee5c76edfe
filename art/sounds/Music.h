// Music and the noise of a room, which go on for ever: the end of a loop runs into its beginning.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

struct Loop {
    Wave left, right;

    explicit Loop(double seconds) : left(samples(seconds)), right(samples(seconds)) {}
    double seconds() const { return left.size() / RATE; }
    void add(const Wave& wave, double at, double volume, double pan);  // what reaches beyond the end begins anew
};

// A song of the table of music, or "room".
Loop renderLoop(std::string_view name, double seconds, base::Random& random);

}  // namespace art
