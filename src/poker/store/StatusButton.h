// The player's status with the bonus that it gives him here. Leads to what the other statuses give.
#pragma once

#include "platform/display/Container.h"

namespace poker {

// In place of what the holder has shown before. The first status is 0.
void showStatusButton(display::Container& holder, const Handler& pressed, std::size_t status, double multiplier);

}  // namespace poker
