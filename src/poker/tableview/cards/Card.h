// One playing card that turns in perspective.
#pragma once

#include "platform/base/Handler.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

// Turns about its upright middle line: at 0 degrees it shows its back, from 90 on its face, which lies flat at 180.
class Card : public MImage {
public:
    explicit Card(const Ref<gpu::Texture>& back);

    Ref<gpu::Texture> face, back;  // another one shows at the next turn

    double rotationY() const { return rotationY_; }
    void setRotationY(double degrees);

    // Sinks to the scale and darkens until it stands on its edge, then comes back face up. On the main clock.
    void openWith(const Handler& complete = {}, double timeTo90 = 0.3, double timeTo180 = 0.5, double scale = 0.8,
                  double blackout = 0.8);

private:
    void openSecondHalf(double seconds, Handler complete);

    const double halfWidth_, halfHeight_;
    double rotationY_ = 0;
};

}  // namespace poker
