// Places and sizes things relative to a box whose corner is the screen's top left one. The table's box is the design
// in device pixels, and its scale turns design pixels into device pixels; the box of the UI is the whole screen.
#pragma once

namespace display {
class DisplayObject;
}

namespace poker {

// Percents may be negative or above 100. Whatever rounds can be told not to.
class RelativePlacer {
public:
    using View = display::DisplayObject;

    // The sizes are those of the design: the box is as many times larger as the scale says.
    RelativePlacer(double baseWidth, double baseHeight, double scale = 1);

    // The two that everybody uses. They exist from the start on and change when the game restarts: keep no value of
    // theirs in a static constant.
    static void initializeForTable(double baseWidth, double baseHeight, double scale = 1);
    static void initializeForUI(double baseWidth, double baseHeight);
    static const RelativePlacer& forTable();
    static const RelativePlacer& forUI();

    static double getWidth();  // of the stage, which is the screen for the game
    static double getHeight();

    double baseWidth() const { return baseWidth_; }
    double baseHeight() const { return baseHeight_; }
    double scaleFactor() const { return scaleFactor_; }

    // Where left or top is false, the view's right or lower edge goes to the point.
    void place(View& view, double percentX, double percentY, bool left = true, bool top = true,
               bool round = true) const;
    void center(View& view, bool round = true) const;
    void centerByX(View& view, bool round = true) const;
    void centerByY(View& view, bool round = true) const;
    void bounds(View& view, double percentWidth, double percentHeight, bool round = true) const;
    void size(View& view, double width, double height, bool round = true) const;
    void pivot(View& view, double percentPivotX, double percentPivotY, bool round = true) const;
    void pivotToCenter(View& view, bool round = true) const;
    void scale(View& view) const;

    double fromPercent(double percent, double base, bool round = true) const;
    double fromPercentWidth(double percent, bool left = true, bool round = true) const;
    double fromPercentHeight(double percent, bool top = true, bool round = true) const;
    double toPercent(double value, double base) const { return value / base * 100; }
    double toPercentWidth(double value) const { return toPercent(value, baseWidth_); }
    double toPercentHeight(double value) const { return toPercent(value, baseHeight_); }
    double scaleValue(double value, bool round = true) const;

    // Left edges that spread items of these widths evenly, with a gap at both ends.
    std::vector<double> fitItemsToWidth(const std::vector<double>& widths) const;
    std::vector<double> fitItemsPosXToWidth(double width, double scale, const std::vector<double>& widths) const;

private:
    double baseWidth_, baseHeight_, scaleFactor_;
};

}  // namespace poker
