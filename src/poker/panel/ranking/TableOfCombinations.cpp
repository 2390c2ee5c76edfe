/*
 * Builds one row for each place in the layout and marks the one that the user holds. Hands are
 * numbered from 1, with 0 for none, so hand n is row n - 1. A row shows its example cards until
 * its hand is held, and gets them back when another hand takes over.
 */
#include "poker/panel/ranking/TableOfCombinations.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// In the order of the rows, from high card to royal flush. Rows take their example by index, so
// the layout may not have more than ten.
const Cards EXAMPLES[] = {{"Qs", "9d", "6c", "4s", "2c"}, {"Js", "Jc", "Ad", "8s", "2d"},
                          {"Kd", "Ks", "2d", "2h", "9c"}, {"7s", "7d", "7c", "Qc", "4s"},
                          {"8h", "7d", "6c", "5s", "4d"}, {"Qh", "9h", "6h", "4h", "2h"},
                          {"Th", "Ts", "Td", "Qd", "Qs"}, {"4d", "4s", "4h", "4c", "8s"},
                          {"9d", "8d", "7d", "6d", "5d"}, {"Ac", "Kc", "Qc", "Jc", "Tc"}};

}  // namespace

TableOfCombinations::TableOfCombinations(Ref<MButton> closeButton)
    : AutoFlattenControl(true), closeButton_(std::move(closeButton)) {
    const auto& place = inject<IPositions>()->playerCardsCombinationTableOfCombinationDisplayInfo;
    setPosition(*this, place.x, place.y);
    const auto background =
        addSliced(*this, AssetID::GAME_PLAYER_CARDS_COMBINATION_BG_TEXTURE, display::Grid::three(20, 2));
    background->setWidth(place.extra.width);
    background->setTouchable(true);  // a tap on the table is none beside it
    for (const auto& row : place.extra.items) {
        // The count before the push is the new row's index; even rows get the striped background.
        const std::size_t i = items_.size();
        const std::string name = Strings::getStringAt("combinations_on_panel", i + 1);
        items_.push_back(addAt(*this, make<CombinationItem>(EXAMPLES[i], i % 2 == 0, name, row.extra), row));
    }
}

void TableOfCombinations::setCurrentIndex(int index, const PokerCombinationData& combination) {
    // Going from hand 2 to hand 5 resets items_[1] and fills items_[4]. If the hand stays the
    // same, its row is just filled again, as the cards may differ.
    if (currentIndex_ > 0 && index != currentIndex_)
        items_[static_cast<std::size_t>(currentIndex_ - 1)]->setDefaultCards();
    unflatten();
    currentIndex_ = index;
    if (index <= 0) return;
    const auto& item = items_[static_cast<std::size_t>(index - 1)];
    item->showBestHandCards(combination.cards, combination.addCards);
    item->setSelect(true);
}

void TableOfCombinations::setVisible(bool visible) {
    AutoFlattenControl::setVisible(visible);
    // The button is not a child of the table, so it would stay behind otherwise.
    closeButton_->setVisible(visible);
}

}  // namespace poker
