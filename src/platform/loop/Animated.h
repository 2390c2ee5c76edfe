// What a clock can drive.
#pragma once

namespace loop {

struct Animated {
    virtual ~Animated() = default;
    virtual void advance(double seconds) = 0;
    virtual bool isDone() const { return false; }  // then its clock lets it go
};

}  // namespace loop
