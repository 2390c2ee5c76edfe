/*
 * Places and sizes views by percentages of a base area or by a scale factor. Two shared placers,
 * one for the table and one for the UI, start with the design size and are replaced by the
 * initialize methods. Positions and sizes come from the base given then, while getWidth() and
 * getHeight() ask the current screen. Where rounding is wanted it is done last, on the finished
 * value.
 */
#include "poker/core/screen/RelativePlacer.h"

#include "platform/base/Numbers.h"
#include "platform/display/Screen.h"
#include "platform/loop/Loop.h"
#include "poker/core/screen/Scaler.h"

namespace poker {

namespace {

struct Placers : Object {
    // As designed, for alerts that come before the screen is known.
    RelativePlacer table{DESIGN_WIDTH, DESIGN_HEIGHT}, ui{DESIGN_WIDTH, DESIGN_HEIGHT};
};

double rounded(double value, bool round) { return round ? base::roundHalfUp(value) : value; }

}  // namespace

// The base is stored already scaled: 1000 with a scale of 0.5 becomes 500. Later steps must not
// scale it again.
RelativePlacer::RelativePlacer(double baseWidth, double baseHeight, double scale)
    : baseWidth_(baseWidth * scale), baseHeight_(baseHeight * scale), scaleFactor_(scale) {}

void RelativePlacer::initializeForTable(double baseWidth, double baseHeight, double scale) {
    // Assigns into the shared object, so references that forTable() gave out earlier see the new
    // values.
    loop::shared<Placers>().table = RelativePlacer(baseWidth, baseHeight, scale);
}

void RelativePlacer::initializeForUI(double baseWidth, double baseHeight) {
    loop::shared<Placers>().ui = RelativePlacer(baseWidth, baseHeight);
}

const RelativePlacer& RelativePlacer::forTable() { return loop::shared<Placers>().table; }
const RelativePlacer& RelativePlacer::forUI() { return loop::shared<Placers>().ui; }

double RelativePlacer::getWidth() { return display::Screen::current().overlay()->width(); }
double RelativePlacer::getHeight() { return display::Screen::current().overlay()->height(); }

void RelativePlacer::place(View& view, double percentX, double percentY, bool left, bool top, bool round) const {
    // Here the flags choose which edge of the view lies on the point; the point itself is measured
    // from the left and top. It stays unrounded until the view's size is taken off: 33.633 - 10.5
    // rounds to 23, but 34 - 10.5 would round to 24.
    const double x = fromPercentWidth(percentX, true, false), y = fromPercentHeight(percentY, true, false);
    view.setX(rounded(left ? x : x - view.width(), round));
    view.setY(rounded(top ? y : y - view.height(), round));
}

void RelativePlacer::center(View& view, bool round) const {
    centerByX(view, round);
    centerByY(view, round);
}

void RelativePlacer::centerByX(View& view, bool round) const {
    // A view wider than the base gets a negative position and sticks out equally on both sides.
    view.setX(rounded((baseWidth_ - view.width()) / 2, round));
}

void RelativePlacer::centerByY(View& view, bool round) const {
    view.setY(rounded((baseHeight_ - view.height()) / 2, round));
}

void RelativePlacer::bounds(View& view, double percentWidth, double percentHeight, bool round) const {
    view.setWidth(fromPercentWidth(percentWidth, true, round));
    view.setHeight(fromPercentHeight(percentHeight, true, round));
}

void RelativePlacer::size(View& view, double width, double height, bool round) const {
    view.setWidth(scaleValue(width, round));
    view.setHeight(scaleValue(height, round));
}

void RelativePlacer::pivot(View& view, double percentPivotX, double percentPivotY, bool round) const {
    // The percentages refer to the view's own size, not to the base. Both are worked out before
    // either pivot is set.
    const double x = fromPercent(percentPivotX, view.width(), round);
    const double y = fromPercent(percentPivotY, view.height(), round);
    view.setPivotX(x);
    view.setPivotY(y);
}

void RelativePlacer::pivotToCenter(View& view, bool round) const { pivot(view, 50, 50, round); }

void RelativePlacer::scale(View& view) const { view.setScale(scaleFactor_); }

double RelativePlacer::fromPercent(double percent, double base, bool round) const {
    return rounded(percent / 100 * base, round);
}

double RelativePlacer::fromPercentWidth(double percent, bool left, bool round) const {
    const double x = fromPercent(percent, baseWidth_, false);
    // With left false the distance is measured from the right: 25 percent of 800 gives 600 instead
    // of 200.
    return rounded(left ? x : baseWidth_ - x, round);
}

double RelativePlacer::fromPercentHeight(double percent, bool top, bool round) const {
    const double y = fromPercent(percent, baseHeight_, false);
    return rounded(top ? y : baseHeight_ - y, round);
}

double RelativePlacer::scaleValue(double value, bool round) const { return rounded(value * scaleFactor_, round); }

std::vector<double> RelativePlacer::fitItemsToWidth(const std::vector<double>& widths) const {
    // The base already contains the scale and the item widths do not, so only the items are
    // multiplied by it.
    return fitItemsPosXToWidth(baseWidth_, scaleFactor_, widths);
}

std::vector<double> RelativePlacer::fitItemsPosXToWidth(double width, double scale,
                                                        const std::vector<double>& widths) const {
    double sum = 0;
    for (double item : widths) sum += item * scale;
    // One gap more than items, as there is one before the first and one after the last; this also
    // avoids a division by zero for an empty list. Width 800, scale 2 and items of 100 and 60 give
    // a sum of 320, a gap of 160 and left edges at 160 and 520. Items that are too wide together
    // make the gap negative and overlap.
    const double gap = (width - sum) / (widths.size() + 1);

    std::vector<double> edges;
    double x = gap;
    for (double item : widths) {
        edges.push_back(x);
        x += item * scale + gap;
    }
    return edges;
}

}  // namespace poker
