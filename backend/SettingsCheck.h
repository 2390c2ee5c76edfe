// What may stand in backend.json.
#pragma once

#include "platform/base/Value.h"

namespace backend {

// Takes out of what somebody has set whatever no setting can be, and gives a sentence for each.
std::vector<std::string> takeFaults(Value& changes);

}  // namespace backend
