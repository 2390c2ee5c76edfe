// The bar of a mission.
#pragma once

#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

class EasterDailyEventProgressBar : public MProgressBarBase {
public:
    EasterDailyEventProgressBar(std::string_view backgroundTextureId, std::string_view lineTextureId, double size)
        : MProgressBarBase(backgroundTextureId, lineTextureId), size_(size) {}

protected:
    void initBackground() override;
    void initLine() override;
    display::Rectangle visiblePart() const override;  // never less than the line's round end

private:
    const double size_;  // design units
};

}  // namespace poker
