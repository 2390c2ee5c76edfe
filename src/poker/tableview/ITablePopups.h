// The popups that a table opens, at once and on top of everything. A table that is not on show opens none.
#pragma once

#include "platform/base/Any.h"

namespace poker {

// The view of the table is one.
struct ITablePopups {
    virtual ~ITablePopups() = default;
    virtual void createPopup(std::string_view /*type*/, const Any& /*params*/ = {}) {}  // params as in PopupParams.h
};

}  // namespace poker
