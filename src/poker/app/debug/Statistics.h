// How the game runs, in a corner: frames a second, draw calls, memory.
#pragma once

#include "platform/display/Container.h"
#include "platform/kit/Label.h"

namespace poker {

class Statistics : public display::Container {
public:
    void init() override;

private:
    void count();

    const Ref<kit::Label> line_ = make<kit::Label>();
    double since_ = 0;
    int frames_ = 0;
};

}  // namespace poker
