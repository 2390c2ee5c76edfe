// The inbox as the game shows it.
#pragma once

#include "backend/api/Call.h"

namespace backend {

void addRequests(Call& call);  // "requests" and "info"

}  // namespace backend
