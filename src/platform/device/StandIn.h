// What stands in for a part of a phone that this machine lacks.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Log.h"

namespace device {

// Writes its calls down, so that tests and developers can read them.
class StandIn : public EventDispatcher {
public:
    const std::vector<std::string>& calls() const { return calls_; }

protected:
    template <class... Values> void record(const Values&... values) { calls_.push_back(base::logLine(values...)); }

private:
    std::vector<std::string> calls_;
};

}  // namespace device
