/*
 * Loads the reel symbols once and hands them out by number, where a symbol's number is its place
 * in TEXTURES. Reordering that list would change what the server's numbers show.
 */
#include "poker/minigames/slot/SlotIconFactory.h"

#include "platform/base/Random.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr std::array<std::string_view, SlotIconFactory::COUNT> TEXTURES{
    "mini-games/slot/drum/icons/cherry", "mini-games/slot/drum/icons/bar-1", "mini-games/slot/drum/icons/bar-2",
    "mini-games/slot/drum/icons/bar-3",  "mini-games/slot/drum/icons/7-1",   "mini-games/slot/drum/icons/7-2"};
constexpr double ICON_HEIGHT = 124;  // where there is no picture

}  // namespace

SlotIconFactory::SlotIconFactory() {
    std::ranges::transform(TEXTURES, icons_.begin(), [](auto id) { return ImageFactory::theme()->getTexture(id); });
}

Ref<gpu::Texture> SlotIconFactory::getIconById(int id) const {
    return id >= 0 && id < COUNT ? icons_[static_cast<std::size_t>(id)] : nullptr;
}

// Collects the numbers that are not in ids and draws one of them: with 0, 2 and 5 given, the
// choice is among 1, 3 and 4. Duplicates in ids make no difference.
int SlotIconFactory::getRandomIconIdWithout(std::span<const int> ids) const {
    std::vector<int> left;
    for (int id = 0; id < COUNT; ++id)
        if (!std::ranges::count(ids, id)) left.push_back(id);
    return left.empty() ? -1 : left[base::random().below(left.size())];
}

double SlotIconFactory::height() const { return icons_[0] ? icons_[0]->height() : scaleValue(ICON_HEIGHT); }

}  // namespace poker
