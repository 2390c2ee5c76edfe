// One of the three puzzles in the artwork: a picture below numbered covers, and its reward until it is done.
#pragma once

#include "platform/clips/Clip.h"
#include "poker/model/records/MiniGames.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class GachaWrapper : public Object {
public:
    GachaWrapper(Ref<clips::Clip> artwork, std::string_view group, Ref<MLabel> profit)
        : artwork_(std::move(artwork)), group_(group), profit_(std::move(profit)) {}

    void setGachaVO(const Ref<const GachaVO>& gacha);  // none: nothing is won yet
    void openPuzzle(int piece, double seconds);        // its cover fades away

private:
    Ref<clips::Clip> part(std::string_view kind, const std::string& piece = "") const;
    void show(std::string_view kind, bool visible, const std::string& piece = "") const;

    const Ref<clips::Clip> artwork_;
    const std::string group_;
    const Ref<MLabel> profit_;
};

}  // namespace poker
