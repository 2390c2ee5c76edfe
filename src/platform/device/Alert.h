// The system's own alert windows.
#pragma once

#include "platform/device/StandIn.h"

namespace device {

// Not supported on a desktop: the game draws its own.
struct Alert : StandIn {
    static Alert& current();
    bool isSupported() const { return false; }
    void show(std::string_view title, std::string_view message, const std::vector<std::string>& buttons,
              const std::vector<Handler>& handlers);
};

// A plain window for who cannot even start, which waits until the player has closed it. False: there is no screen.
bool showPlainly(const std::string& title, const std::string& text);

}  // namespace device
