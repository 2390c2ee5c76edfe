// The time of the server, by which all countdowns run.
#pragma once

#include "poker/core/time/DeluxeTimer.h"

namespace poker {

enum class ServerTimeFormat { SECONDS, MILLISECONDS };

struct IServerTimeModel : Object {
    using enum ServerTimeFormat;
    // Seconds are rounded, milliseconds are not. NaN until the server has told its time.
    virtual double getServerTime(ServerTimeFormat format = SECONDS) const = 0;
    virtual void setServerTime(double seconds) = 0;  // throws when it is NaN, and changes nothing
};

// What the server told last and the time since then, which goes on in steps of 50 ms and a frame.
class ServerTimeModel : public IServerTimeModel {
public:
    double getServerTime(ServerTimeFormat format = SECONDS) const override;
    void setServerTime(double seconds) override;

private:
    void tick(double elapsed) { elapsed_ = elapsed; }

    Ref<DeluxeTimer> timer_;
    double base_ = std::numeric_limits<double>::quiet_NaN(), elapsed_ = 0;
};

}  // namespace poker
