// Base of the views that are put together from others.
#pragma once

#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/controls/AutoFlatten.h"

namespace poker {

class BaseView : public AutoFlattenControl {
public:
    // Joins the parent as its last child.
    explicit BaseView(Ref<PokerTheme> theme = nullptr, display::Container* parent = nullptr, double x = 0,
                      double y = 0);
    ClassNames styleClasses() const override { return {"BaseView", "AutoFlattenControl"}; }
    void init() override;

    // The right and lower edges of its children, from 0 on. For the end of a draw().
    display::Point calculateSize() const;
    void dispose() override;

protected:
    Ref<PokerTheme> theme_;

private:
    display::Container* joins_;
};

}  // namespace poker
