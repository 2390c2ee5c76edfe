// Who has reached the highest status is congratulated.
#pragma once

#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class FinalStatusPanel : public display::Container {
public:
    void init() override;
    void setCurrentStatusPoints(double points);

private:
    Ref<MLabel> caption_, points_;
};

}  // namespace poker
