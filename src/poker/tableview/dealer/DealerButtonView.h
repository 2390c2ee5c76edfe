// The button beside the player who deals.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

class PlayerView;

// Appears at its first player and slides to every other one.
class DealerButtonView : public display::Container {
public:
    explicit DealerButtonView(const Ref<gpu::Texture>& texture);
    void setPlayer(const Ref<PlayerView>& player);  // none hides it

private:
    Ref<display::Image> image_;
};

}  // namespace poker
