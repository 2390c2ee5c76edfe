// The top of the display tree, as large as the screen, in device pixels.
#pragma once

#include "platform/display/Container.h"

namespace display {

inline constexpr std::string_view RESIZE = "resize";

class Stage : public Container {
public:
    Stage(double width, double height) : width_(width), height_(height) {}

    double width() const override { return width_; }
    double height() const override { return height_; }
    void resize(double width, double height);  // raises "resize"
    std::uint32_t colour() const { return colour_; }
    void setColour(std::uint32_t rgb) { colour_ = rgb; }

    Rectangle getBounds(const DisplayObject* space) const override;
    DisplayObject* hitTest(Point point) override;  // itself where nothing else is hit

    // Tells "enterFrame" to every object on the stage that listens for it.
    void advance(double seconds);

private:
    double width_, height_;
    std::uint32_t colour_ = 0;
    Children listening_;  // empty between two frames
};

}  // namespace display
