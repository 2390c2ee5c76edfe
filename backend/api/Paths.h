// The paths of all features, one table each.
#pragma once

#include "backend/api/Call.h"

namespace backend {

using Paths = std::span<const Path>;

Paths loginPaths();
Paths profilePaths();

inline constexpr std::array ALL_PATHS{&loginPaths, &profilePaths};

}  // namespace backend
