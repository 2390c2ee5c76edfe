// Counts whole seconds down and tells the progress from 0 to 1. Whoever owns it updates it once a frame.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

class TimeoutEntity : public EventDispatcher {
public:
    static constexpr std::string_view TIMEOUT_PROGRESS = "timeout-progress";  // the progress

    explicit TimeoutEntity(std::string_view progressEvent = TIMEOUT_PROGRESS) : progressEvent_(progressEvent) {}

    void begin(double seconds);
    void beginWith(double /*wholeTime*/, double secondsLeft) { begin(secondsLeft); }
    void update();
    void end() { isRunning_ = false; }  // says nothing

    bool isRunning() const { return isRunning_; }
    double timeoutProgress() const { return progress_; }
    unsigned timeLeft() const { return timeLeft_; }  // whole seconds

private:
    void announce(double progress, double msLeft);

    std::string_view progressEvent_;
    bool isRunning_ = false;
    double wait_ = 0, startTime_ = 0;  // milliseconds
    double progress_ = 0;
    unsigned timeLeft_ = 0;
};

}  // namespace poker
