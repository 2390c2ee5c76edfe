// Base of the views that are put together from others.
#pragma once

#include "poker/toolkit/controls/AutoFlatten.h"

namespace poker {

class BaseView : public AutoFlattenControl {
public:
    // Joins the parent as its last child.
    explicit BaseView(display::Container* parent = nullptr, double x = 0, double y = 0);
    void init() override;

    // The right and lower edges of its children, from 0 on. For the end of a draw().
    display::Point calculateSize() const;
    void dispose() override;

private:
    display::Container* joins_;
};

}  // namespace poker
