/*
 * Creates the menu's buttons with their texts and events, then stacks them once their heights are
 * known. A press only sends out the button's event; showing, hiding and enabling are left to the
 * owner through the public buttons and sizeH().
 */
#include "poker/panel/TableActionView.h"

#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

TableActionView::TableActionView() {
    const TableMenuDescription& look = inject<IPositions>()->tableMenuDescription;
    setWidth(look.width), setHeight(look.height);
    closeBtn = add("return", "UP", CLOSE);
    sitOutBtn = add("sit_out", "MIDDLE", SIT_OUT);
    backBtn = add("back", "MIDDLE", BACK);
    standUpBtn = add("stand_up", "MIDDLE", STAND_UP);
    exitToLobbyBtn = add("exit_to_lobby", "DOWN", TO_LOBBY);
}

Ref<MButton> TableActionView::add(std::string_view label, std::string_view style, std::string_view event) {
    const auto button = addButton(*this, emitting(event), Strings::getString("table_actions_" + std::string(label)),
                                  "TableActionView-" + std::string(style) + "_BUTTON_STYLE");
    button->mMaxWidth = width() * (event == CLOSE ? 0.6 : 0.82);  // the first has an arrow beside its text
    return button;
}

void TableActionView::initialize() {
    const double gap = inject<IPositions>()->tableMenuDescription.gap;
    double y = gap;
    for (const auto& button : {closeBtn, sitOutBtn, standUpBtn, exitToLobbyBtn}) {
        // Validated first, because height() is needed for the next button's place.
        button->validate();
        button->setY(y);
        y += button->height() + gap;
    }
    // Takes the same place as sit-out, so only one of the two should be visible at a time.
    backBtn->setY(sitOutBtn->y());
    sizeH_ = height();
    setY(-sizeH_);
}

}  // namespace poker
