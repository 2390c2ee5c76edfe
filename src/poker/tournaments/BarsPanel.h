// The gold bars that the player has won towards the next bracelet.
#pragma once

#include "platform/display/Container.h"

namespace poker {

class BarsPanel : public display::Container {
public:
    static constexpr int BARS_FOR_BRACELET = 10;
    BarsPanel();
    void setHaveBars(int count);

private:
    std::vector<Ref<display::DisplayObject>> bars_;
};

}  // namespace poker
