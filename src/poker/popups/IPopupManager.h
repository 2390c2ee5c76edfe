// Opens popups by their ids. This one opens none.
#pragma once

#include "platform/base/Any.h"

namespace poker {

struct IPopupManager : Object {
    virtual void openPopup(std::string_view /*type*/, const base::Any& /*params*/ = {}) {}   // at once, on top
    virtual void addRequest(std::string_view /*type*/, const base::Any& /*params*/ = {}) {}  // into the queue
    virtual bool isOpenPopup() const { return false; }                                       // any
    virtual void removeAllIfNotList(const std::vector<std::string_view>& /*types*/) {}       // that are open
};

}  // namespace poker
