// What a clock can drive.
#pragma once

namespace loop {

struct Animated {
    virtual ~Animated() = default;
    virtual void advance(double seconds) = 0;
};

}  // namespace loop
