// A group of stakes in the grid of the table chooser.
#pragma once

#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class HoldemTablesGridColumn : public kit::Control {
public:
    explicit HoldemTablesGridColumn(std::string_view title) : title_(title) {}
    bool isSelected() const { return selected_; }
    void setSelected(bool selected) {
        if (changes(selected_, selected)) invalidate();
    }

protected:
    void initialize() override;
    void draw() override;

private:
    const std::string title_;
    bool selected_ = false;
    Ref<display::DisplayObject> highlight_;
    Ref<MLabel> plainTitle_, highlightTitle_;
};

}  // namespace poker
