// The configuration with which the game is born, and what a link from outside may add to it.
#pragma once

#include "platform/base/Value.h"

namespace poker {

// The built-in values; hosts, addresses, ids and keys come from the settings of the deployment.
Value pokerDefaults(std::string_view appVersion, const Value& deployment);
bool isOpenToInvoke(std::string_view key);  // may a link or a notification set it?

}  // namespace poker
