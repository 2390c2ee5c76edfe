// The symbols on the reels. The server names them by their numbers.
#pragma once

#include "platform/gpu/Texture.h"

namespace poker {

class SlotIconFactory : public Object {
public:
    static constexpr int COUNT = 6;

    SlotIconFactory();
    Ref<gpu::Texture> getIconById(int id) const;                 // none for a number that no symbol has
    int getRandomIconIdWithout(std::span<const int> ids) const;  // -1: none is left
    double height() const;                                       // of each symbol

private:
    std::array<Ref<gpu::Texture>, COUNT> icons_;
};

}  // namespace poker
