// What the house wants to tell a player before anything else.
#pragma once

#include "backend/api/Call.h"

namespace backend {

void addNotices(Call& call);  // "notice" and "noticePopup", while there are any

}  // namespace backend
