// Names the hand that the user's cards make with the board. A tap on it opens the table of all hands.
#pragma once

#include "poker/panel/ranking/TableOfCombinations.h"
#include "poker/table/hand/PokerCombinationCalculator.h"

namespace poker {

class PlayerCardsCombinationView : public kit::Control {
public:
    static constexpr std::string_view BG_BUTTON_STYLE = "player-cards-combination-view-bg-button-style",
                                      CLOSE_BUTTON_STYLE = "player-cards-combination-view-close-button-style";

    PlayerCardsCombinationView();

    void setCurrentIndex(int index, const PokerCombinationData& combination);
    const Ref<TableOfCombinations>& tableOfCombinations() const { return table_; }

private:
    void open();
    void close() { table_->setVisible(false); }

    Ref<MLabel> name_;
    Ref<TableOfCombinations> table_;
    std::string combinationText_;
};

}  // namespace poker
