// The small tag with a player's level.
#pragma once

#include "platform/display/Slices.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class LevelLabel : public display::Container {
public:
    LevelLabel();
    void updateLevel(double level);

private:
    Ref<display::Sliced> background_;
    Ref<MLabel> label_;
};

}  // namespace poker
