// Base of the data model: tells of each change by the name of the property.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

// While frozen it holds the changes back; then each name goes out once, with its last data, in the order in which the
// names were first held. Freezing is a flag, not a count.
class BaseModel : public EventDispatcher {
public:
    void dispatchProperty(std::string_view name, const Any& data = {});
    void freezeDispatch() { frozen_ = true; }
    void unfreezeDispatch();
    void dispatchEventWith(std::string_view type, bool bubbles = false, const Any& data = {}) override;  // refused

private:
    std::vector<std::pair<std::string, Any>> held_;
    bool frozen_ = false;
};

}  // namespace poker
