// A text on a plate. The owner sets the size of the plate; a wider text widens it to both sides.
#pragma once

#include "platform/kit/Label.h"

namespace poker {

class LabelWithBgImage : public kit::Control {
public:
    LabelWithBgImage(const Ref<display::DisplayObject>& backgroundImage, std::string_view labelStyle);

    void setText(std::string_view text) { label->setText(text), invalidate(); }
    const Ref<kit::Label> label;  // also for a counter
    double labelOffsetY = 0;      // pixels, from the next redraw on

protected:
    void draw() override;

private:
    void onResize() { invalidate(kit::SIZE); }

    Ref<display::DisplayObject> background_;
};

}  // namespace poker
