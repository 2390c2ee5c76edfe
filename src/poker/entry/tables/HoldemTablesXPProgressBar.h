// How much experience a table of the chosen stake brings: a bar that fills from below, with a pointer at its level.
#pragma once

#include "poker/toolkit/controls/AutoFlatten.h"

namespace poker {

class HoldemTablesXPProgressBar : public kit::Control {
public:
    double value() const { return value_; }
    void setValue(double value) {  // 0 to 1
        if (changes(value_, value)) invalidate();
    }

protected:
    void initialize() override;
    void draw() override;

private:
    double value_ = 0;
    const Ref<display::Container> fill_ = make<display::Container>();
    const Ref<AutoFlattenControl> pointer_ = make<AutoFlattenControl>(true);
    display::Rectangle fillBox_;
};

}  // namespace poker
