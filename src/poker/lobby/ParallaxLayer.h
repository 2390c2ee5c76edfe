// Two pictures behind the lobby that shift as the tablet tilts.
#pragma once

#include "platform/display/Container.h"

namespace poker {

// The back one moves further, so that the room seems deep.
class ParallaxLayer : public display::Container {
public:
    ParallaxLayer();
    void dispose() override;

private:
    void tilt(double acceleration);

    Ref<display::DisplayObject> back_, front_;
    double lastOffset_ = 0;
};

}  // namespace poker
