// Counts the seconds that the user has spent in play at a table during this run.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

class TimeInGameService : public Object {
public:
    ~TimeInGameService() override { stop(); }
    void start() {
        stop();
        timer_.every(1000, on(this, &TimeInGameService::onSecond));
    }
    void stop() { timer_.cancel(); }
    int countInGameSeconds() const { return count_; }

private:
    void onSecond();

    loop::Timer timer_;
    int count_ = 0;
};

}  // namespace poker
