// The paths of all features, one table each.
#pragma once

#include "backend/api/Call.h"

namespace backend {

using Paths = std::span<const Path>;

// A span owns nothing, so the table behind it must be static.
Paths loginPaths();
Paths profilePaths();
Paths storePaths();
Paths socialPaths();
Paths giftPaths();
Paths requestPaths();
Paths bonusPaths();
Paths ratingPaths();
Paths slotPaths();
Paths gachaPaths();
Paths eventPaths();
Paths noticePaths();

// Holds the functions, not their tables; a new feature needs a declaration above and an entry
// here.
inline constexpr std::array ALL_PATHS{&loginPaths, &profilePaths, &storePaths, &socialPaths, &giftPaths,  &requestPaths,
                                      &bonusPaths, &ratingPaths,  &slotPaths,  &gachaPaths,  &eventPaths, &noticePaths};

}  // namespace backend
