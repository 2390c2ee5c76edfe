// The way from one status to the next.
#pragma once

#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

class MStatusInfoProgressBar : public MProgressBarBase {
public:
    MStatusInfoProgressBar(std::string_view backgroundTextureId, std::string_view lineTextureId, double length = 757)
        : MProgressBarBase(backgroundTextureId, lineTextureId), length_(length) {}  // design units

protected:
    void initBackground() override;
    void initLine() override;
    display::Rectangle visiblePart() const override;

private:
    const double length_;
};

}  // namespace poker
