// The figures from which the client tells a player how strong his hand is.
#pragma once

#include "backend/dealer/HandValue.h"

namespace backend {

struct HandFigures {
    int board = 0;          // hand id of the board alone
    std::string_view draw;  // what the board promises: "4fd", "3fd" a flush, "4sd", "3sd" a straight, or nothing
    int hand = 0;
    int level = 0;  // within its kind; only the best possible hand on this board has the highest one
};

HandFigures figuresOf(std::array<Card, 2> hole, std::span<const Card> board);

}  // namespace backend
