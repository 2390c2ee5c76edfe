// The groups of stakes, from beginner to master, under a graph that grows to the chosen stake.
#pragma once

#include "poker/entry/tables/HoldemTablesGridColumn.h"
#include "poker/toolkit/controls/BaseView.h"

namespace poker {

class HoldemTablesGrid : public BaseView {
public:
    double value() const { return value_; }
    void setValue(double value) {  // 0 to 1
        if (changes(value_, value)) invalidate();
    }
    const std::vector<Ref<HoldemTablesGridColumn>>& columns() const { return columns_; }

protected:
    void initialize() override;
    void draw() override;

private:
    double value_ = 0;
    std::vector<Ref<HoldemTablesGridColumn>> columns_;
    const Ref<display::Container> graph_ = make<display::Container>();
    display::Rectangle graphBox_;
};

}  // namespace poker
