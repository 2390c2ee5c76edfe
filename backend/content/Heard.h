// What the game tells the services that count, as lines for a person to read.
#pragma once

#include "backend/Settings.h"

namespace backend {

// One JSON object a line, in the file that the setting "heard" names. Ids of devices never stand in it.
class Heard {
public:
    explicit Heard(const Settings& settings) : settings_(settings) {}
    void write(std::string_view service, const Value& content) const;

private:
    const Settings& settings_;
};

}  // namespace backend
