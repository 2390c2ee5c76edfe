/*
 * Puts a button, the name of the current hand, the table of hands and its close button together.
 * setCurrentIndex passes a new hand on to both the name and the table, whether the table is open
 * or not. Opening only makes the table visible and tracks the click.
 */
#include "poker/panel/ranking/PlayerCardsCombinationView.h"

#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

PlayerCardsCombinationView::PlayerCardsCombinationView() {
    const auto positions = inject<IPositions>();
    const auto& place = positions->playerCardsCombinationComboBoxDisplayInfo;
    setPosition(*this, place.x, place.y);

    const auto toggle =
        addButton(*this, on(this, &PlayerCardsCombinationView::open), Strings::getString("in_hand"), BG_BUTTON_STYLE);
    // Gives the button its size, which this control takes over.
    toggle->validate();
    setWidth(toggle->width()), setHeight(toggle->height());

    const ItemDisplayInfo<>& label = place.extra.label;
    name_ = addLabelAt(*this, {}, label.style, {label.x, label.y, toggle->width()}, 10);
    name_->setTouchable(false);  // the button below it is what one taps

    const auto& tablePlace = positions->playerCardsCombinationTableOfCombinationDisplayInfo;
    const Point& corner = tablePlace.extra.closeButtonPosition;
    // Made before the table, which shows and hides it along with itself. It is a child of this
    // view, not of the table, hence the table's position is added to its corner.
    const auto close = ButtonFactory::create(on(this, &PlayerCardsCombinationView::close), Strings::getString("close"),
                                             CLOSE_BUTTON_STYLE);
    table_ = make<TableOfCombinations>(close);
    table_->setVisible(false);
    addChild(table_);
    addAt(*this, close, {tablePlace.x + corner.x, tablePlace.y + corner.y});
}

// The index must not be negative, as the cast would make it huge. Here 0 has a text of its own,
// while the table has no row for it.
void PlayerCardsCombinationView::setCurrentIndex(int index, const PokerCombinationData& combination) {
    combinationText_ = combination.text;
    name_->setText(Strings::getStringAt("combinations_on_table", static_cast<std::size_t>(index)));
    table_->setCurrentIndex(index, combination);
}

void PlayerCardsCombinationView::open() {
    table_->setVisible(true);
    Tracker::track("combination_in_hand_btn_click", {}, Value::map({{"combination_name", combinationText_}}));
}

}  // namespace poker
