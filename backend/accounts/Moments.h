// Moments that accounts and the house have noted, maybe while the clock was wrong. None of them lies further ahead than
// the house ever sets it.
#pragma once

#include "platform/base/Value.h"

namespace backend {

// Which of these notes do, each with the latest moment that it can have.
Value lateMoments(const Value& notes, double now);

}  // namespace backend
