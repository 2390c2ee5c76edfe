// How many days a membership still lasts, in the order of the player's language.
#pragma once

#include "platform/display/Container.h"

namespace poker {

struct LeftDaysPanel : display::Container {
    static constexpr double WIDTH = 195;
    void setValue(double days);
};

}  // namespace poker
