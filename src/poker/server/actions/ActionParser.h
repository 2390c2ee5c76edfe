// Makes the record of an action out of its JSON. Missing keys never fail.
#pragma once

#include "poker/server/actions/ZrActionVO.h"

namespace poker {

Ref<const ZrActionVO> parseAction(const Value& data);

}  // namespace poker
