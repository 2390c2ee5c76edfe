// Shows how much of a content is seen, and drags it.
#pragma once

#include "platform/kit/Button.h"

namespace kit {

// Only a thumb; its look comes from a style name that the bar's own look gives.
class ScrollBar : public Control {
public:
    ClassNames styleClasses() const override { return {"ScrollBar"}; }

    void setThumbName(std::string_view name);
    void setVertical(bool vertical) { vertical_ = vertical; }
    // The seen part of the content, from 0 to 1.
    void setRange(double from, double share);
    double from() const { return from_; }

protected:
    void initialize() override;
    void draw() override;

private:
    void onThumbTouch(display::TouchEvent& event);
    double free() const;

    std::string thumbName_;
    Ref<Button> thumb_;
    double from_ = 0, share_ = 1, grabbed_ = 0, smallest_ = 0;
    bool vertical_ = true;
};

}  // namespace kit
