// One row of the action panel's tables: a button, or a toggle, which also places its icon.
#pragma once

#include "poker/layout/Ruler.h"

namespace poker {

enum class ActionKind { BUTTON, TOGGLE };

struct ActionButton {
    ButtonDescription GameActionPanelDescription::*target;
    ActionKind kind;
    std::string_view style, label;  // the ends of the style's name and of the text's key

    ButtonDescription describe(const Ruler& s, const Rectangle& box, double labelOffsetY) const {
        ButtonDescription button{box.x, box.y, box.width, box.height};
        button.style = "poker.view.components.panel.GameControlPanel-" + std::string(style);
        button.labelId = s.text("game_control_panel_for_mobile_" + std::string(label));
        button.labelOffsetY = s(labelOffsetY);
        if (kind == ActionKind::BUTTON) return button;
        button.iconOffsetX = button.iconOffsetY = button.labelOffsetX = 0;
        button.downStateIconOffsetY = s(18);
        return button;
    }
};

}  // namespace poker
