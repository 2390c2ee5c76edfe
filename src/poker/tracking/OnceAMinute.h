// Lets the same text pass once a minute: an error may return in every frame.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

class OnceAMinute {
public:
    bool admits(const std::string& text) {
        std::erase_if(passed_, [](const auto& one) { return loop::now() - one.second >= MINUTE; });
        return passed_.try_emplace(text, loop::now()).second;
    }

private:
    static constexpr double MINUTE = 60000;
    std::map<std::string, double, std::less<>> passed_;
};

}  // namespace poker
