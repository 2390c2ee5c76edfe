// The gauge beside the user's seat, from 0 to 20 bars.
#pragma once

namespace poker {

// The view that draws it is one.
struct IHandStrengthMeter {
    virtual ~IHandStrengthMeter() = default;
    virtual double progressBars() const = 0;
    virtual void setProgressBars(double bars) = 0;
};

}  // namespace poker
