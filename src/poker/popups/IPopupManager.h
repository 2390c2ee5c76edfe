// Opens popups by their ids. This one opens none.
#pragma once

#include "platform/base/Any.h"

namespace poker {

struct IPopupManager : Object {
    virtual void openPopup(std::string_view /*type*/, const base::Any& /*params*/ = {}) {}  // at once, on top
    virtual bool isOpenPopup() const { return false; }                                      // any
};

}  // namespace poker
