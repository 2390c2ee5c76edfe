/*
 * Empties the holder and fills it with a button in the style of the given status, with the bonus
 * text laid over it.
 */
#include "poker/store/StatusButton.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// The bonus takes the 150 from x = 100 to the button's right edge.
constexpr double WIDTH = 250, BONUS_X = 100;
// Indexed by status, from 0 for bronze to 4 for diamond.
constexpr std::array<std::string_view, 5> STYLES{
    "BUY_CHIPS_BASE_VIEW_BRONZE_BUTTON_STYLE", "BUY_CHIPS_BASE_VIEW_SILVER_BUTTON_STYLE",
    "BUY_CHIPS_BASE_VIEW_GOLD_BUTTON_STYLE", "BUY_CHIPS_BASE_VIEW_PLATINUM_BUTTON_STYLE",
    "BUY_CHIPS_BASE_VIEW_DIAMOND_BUTTON_STYLE"};

}  // namespace

void showStatusButton(display::Container& holder, const Handler& pressed, std::size_t status, double multiplier) {
    holder.removeChildren(true);
    // A status above 4 makes at() throw, when the holder is already empty.
    const auto button = addButton(holder, pressed, "", STYLES.at(status), {.width = WIDTH});
    button->applyStyle();
    button->setLabelOffsetY(scaleValue(-10));  // the bonus stands below the name
    addText(holder, fill(Strings::getString("buy_menu_bonus"), multiplier), "LABEL_MULLER_BLACK_16_FFAA00_CENTER",
            BONUS_X, 25, WIDTH - BONUS_X);
}

}  // namespace poker
