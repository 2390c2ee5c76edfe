// A symbol that smears along its way when it is fast.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

class SlotSymbol : public display::Container {
public:
    void init() override;
    void setTexture(const Ref<gpu::Texture>& texture);
    void setBlur(double length);  // pixels; 0: sharp

private:
    std::array<Ref<display::Image>, 9> copies_;
};

}  // namespace poker
