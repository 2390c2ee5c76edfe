// What the game server says, as records. A kind without a record of its own is a plain ZrActionVO.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

class IZrIncomingActionHandler;

struct ZrActionVO : std::enable_shared_from_this<ZrActionVO> {
    virtual ~ZrActionVO() = default;
    // An action of a table calls its own operation.
    virtual void applyTo(IZrIncomingActionHandler&) const {}
    std::string toString() const { return source.write(); }  // for the log

    std::string type;
    Value source;  // as it came
};

}  // namespace poker
