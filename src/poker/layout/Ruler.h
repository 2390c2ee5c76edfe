// What the tables of a layout are written in: s(12) is 12 design pixels in whole pixels of the device.
#pragma once

#include "platform/base/Numbers.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/IPositions.h"

namespace poker {

struct Ruler {
    explicit Ruler(const LayoutInput& input) : input(input), table(DESIGN_WIDTH, DESIGN_HEIGHT, input.scaleFactor) {}

    double operator()(double value) const { return table.scaleValue(value); }
    double exact(double value) const { return table.scaleValue(value, false); }
    Point at(double x, double y) const { return {table.scaleValue(x), table.scaleValue(y)}; }
    Rectangle rect(double x, double y, double width) const { return {(*this)(x), (*this)(y), (*this)(width), 0}; }
    std::string text(std::string_view key) const { return input.text(key); }

    const LayoutInput& input;
    const RelativePlacer table;
    const double width = input.width, height = input.height;  // of the screen
};

}  // namespace poker
