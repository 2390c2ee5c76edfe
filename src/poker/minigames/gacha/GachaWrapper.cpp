/*
 * Finds the clips of one puzzle in the artwork by their names, and hides, shows or fades them. A
 * clip that is not found is passed over.
 */
#include "poker/minigames/gacha/GachaWrapper.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"

namespace poker {

// Kind mcPuzzle and piece _3 give mcPuzzle_, then the group, then _3.
Ref<clips::Clip> GachaWrapper::part(std::string_view kind, const std::string& piece) const {
    return artwork_->child(std::string(kind) + "_" + group_ + piece);
}

void GachaWrapper::show(std::string_view kind, bool visible, const std::string& piece) const {
    if (const auto clip = part(kind, piece)) clip->setVisible(visible);
}

void GachaWrapper::setGachaVO(const Ref<const GachaVO>& gacha) {
    const bool isDone = gacha && gacha->isDone;
    show("mcName", !isDone);
    show("mcCheck", isDone);
    profit_->setVisible(!isDone);
    if (!gacha) return;
    // Covers are only hidden here; none is shown again.
    for (const int piece : gacha->progress) show("mcPuzzle", false, "_" + std::to_string(piece));
}

void GachaWrapper::openPuzzle(int piece, double seconds) {
    if (const auto cover = part("mcPuzzle", "_" + std::to_string(piece)))
        motion::animate(cover, seconds).to(display::ALPHA, 0);
}

}  // namespace poker
