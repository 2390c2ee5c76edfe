// A row of equal cells that always comes to rest with one of them in its middle.
#pragma once

#include "poker/toolkit/controls/MSlider.h"

namespace poker {

class Carousel : public MList {
public:
    static constexpr std::string_view EVENT_CHANGE_CURRENT_ITEM = "EVENT_CHANGE_CURRENT_ITEM";
    static constexpr std::string_view EVENT_CHANGE_CURRENT_ITEM_POSITION = "EVENT_CHANGE_CURRENT_ITEM_POSITION";

    Carousel(double width, double cellWidth) : width_(width), cellWidth_(cellWidth) {}  // pixels
    void init() override;

    int currentIndex() const { return current_; }  // of the cell that is nearest to the middle
    double nearness() const;                       // of that cell: 1 in the middle, 0 half a cell away
    void showItem(int index) { goTo(index, 0); }   // at once, whatever moves
    void goTo(int index, double seconds = 0.5);

protected:
    void scrolled() override;

private:
    void snap();

    const double width_, cellWidth_;
    int current_ = 0;
};

}  // namespace poker
