// What a desktop shows while the game's window is minimised.
#pragma once

#include "platform/base/Object.h"

namespace device {

class Desktop : public Object {
public:
    // A note with a title and a plain text, where the machine has "notify-send".
    void notify(const std::string& title, const std::string& text);

private:
    std::vector<pid_t> running_;
};

}  // namespace device
