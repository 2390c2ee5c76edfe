// Boxes that are laid out before any view is placed: plain numbers, which the caller copies onto its views.
#pragma once

#include "platform/base/Object.h"

namespace poker::boxes {

class Container;

struct Item {
    Item(double width = 0, double height = 0) : width(width), height(height) {}
    virtual ~Item() = default;
    std::string toString() const;  // for the log

    double x = 0, y = 0, width, height;
    const Container* parent = nullptr;  // the one it was added to last
};

// Decides on the places of a container's items and on the container's own size. NaN: not set.
class LayoutStrategy {
public:
    virtual ~LayoutStrategy() = default;
    virtual void layout(Container& container) const = 0;

    static constexpr double NOT_SET = std::numeric_limits<double>::quiet_NaN();
    double margin = NOT_SET;   // between neighbours
    double padding = NOT_SET;  // of all sides that have none of their own
    double paddingTop = NOT_SET, paddingLeft = NOT_SET, paddingRight = NOT_SET, paddingBottom = NOT_SET;

protected:
    double side(double own) const { return orZero(std::isnan(own) ? padding : own); }
    static double orZero(double value) { return std::isnan(value) ? 0 : value; }
};

// One row from left to right. The items keep their y.
class HorizontalLayoutStrategy : public LayoutStrategy {
public:
    void layout(Container& container) const override;
};

// Shares its items with the caller, and can lie in another container.
class Container : public Item {
public:
    ~Container() override { removeAll(); }

    std::size_t add(const Ref<Item>& item);  // returns the new number of items
    std::size_t createAndAdd(double itemWidth, double itemHeight) {
        return add(std::make_shared<Item>(itemWidth, itemHeight));
    }
    void remove(const Ref<Item>& item);
    void removeAt(int index);  // a negative index does nothing
    void removeAll();
    const Ref<Item>& find(std::size_t index) const { return items_.at(index); }
    const std::vector<Ref<Item>>& all() const { return items_; }
    void layout(const LayoutStrategy& strategy) { strategy.layout(*this); }

private:
    std::vector<Ref<Item>> items_;
};

}  // namespace poker::boxes
