// A smile that a player sends: pops up, stays a moment, goes.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

class SmileIcon : public display::Container {
public:
    SmileIcon();
    void setIconTexture(const Ref<gpu::Texture>& texture);  // begins anew

private:
    Ref<display::Image> smile_;
};

}  // namespace poker
