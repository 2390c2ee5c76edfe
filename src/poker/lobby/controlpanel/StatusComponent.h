// The player's status and the way to the next one.
#pragma once

#include "platform/display/Image.h"
#include "poker/layout/IPositions.h"
#include "poker/lobby/controlpanel/CircleProgressBar.h"
#include "poker/status/StatusInfoViewData.h"

namespace poker {

// Raises "triggered".
class StatusComponent : public display::Container {
public:
    StatusComponent();
    void setProgress(const StatusInfoViewData& status, bool animate = false);

private:
    void showStatus(int index);

    Inject<IPositions> positions_;
    Ref<CircleProgressBar> ring_;
    Ref<display::Image> picture_;
};

}  // namespace poker
