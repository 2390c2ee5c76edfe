// The ten hands of poker, the highest on top. The one that the user holds shows his own cards.
#pragma once

#include "poker/panel/ranking/CombinationItem.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

struct PokerCombinationData;

class TableOfCombinations : public AutoFlattenControl {
public:
    explicit TableOfCombinations(Ref<MButton> closeButton);

    void setCurrentIndex(int index, const PokerCombinationData& combination);  // 0: none of them
    void setVisible(bool visible) override;                                    // with its button

private:
    std::vector<Ref<CombinationItem>> items_;  // the lowest hand first
    Ref<MButton> closeButton_;
    int currentIndex_ = 0;
};

}  // namespace poker
