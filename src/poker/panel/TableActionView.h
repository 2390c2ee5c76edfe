// The table's menu: a column of buttons above the upper edge, which slides down when it is asked for.
#pragma once

#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Raises an event for each choice.
class TableActionView : public kit::Control {
public:
    static constexpr std::string_view CLOSE = "close", SIT_OUT = "sit-out", BACK = "back", STAND_UP = "stand-up",
                                      TO_LOBBY = "to-lobby";

    TableActionView();

    double sizeH() const { return sizeH_; }  // it is closed this far above the edge

    Ref<MButton> closeBtn, sitOutBtn, backBtn, standUpBtn, exitToLobbyBtn;

protected:
    void initialize() override;

private:
    Ref<MButton> add(std::string_view label, std::string_view style, std::string_view event);

    double sizeH_ = 0;
};

}  // namespace poker
