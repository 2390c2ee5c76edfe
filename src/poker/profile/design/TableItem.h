// A table design in the carousel of the chooser.
#pragma once

#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

struct TableData {
    int id = 0;                  // of the design
    bool showVipButton = false;  // only members of the VIP club can choose it, and the player is none
};

class TableItem : public BaseListItem {
public:
    static constexpr std::string_view EVENT_VIP_OPEN = "EVENT_VIP_OPEN";  // bubbles
    static constexpr double WIDTH = 862;                                  // design units

protected:
    void initialize() override;
    void update() override;

private:
    Ref<display::DisplayObject> felt_, lock_;
    Ref<MButton> vipButton_;
};

}  // namespace poker
