// What stands in for a part of a phone that this machine lacks.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Log.h"

namespace device {

// Writes its calls into the log and keeps the last hundred, so that tests and developers can read them.
class StandIn : public EventDispatcher {
public:
    const std::vector<std::string>& calls() const { return calls_; }

protected:
    template <class... Values> void record(const Values&... values) { write(base::logLine(values...)); }

private:
    void write(std::string call) {
        constexpr std::size_t MOST = 100;
        if (calls_.size() == MOST) calls_.erase(calls_.begin());
        base::log("Device", LogLevel::LOG, call);
        calls_.push_back(std::move(call));
    }

    std::vector<std::string> calls_;
};

}  // namespace device
