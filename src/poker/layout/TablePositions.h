// Seats, cards and pots, which lie the same on every device, and the table's place on the screen.
#pragma once

#include "poker/layout/Ruler.h"

namespace poker {

IPositions tablePositions(const Ruler& s);

}  // namespace poker
