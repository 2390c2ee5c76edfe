// Answers the question how strong a hand is.
#pragma once

#include "backend/tables/Command.h"
#include "platform/base/Value.h"

namespace backend {

class Chance;

Value handParam(const Command& command, Chance& chance);  // missing for cards that nobody can hold

}  // namespace backend
