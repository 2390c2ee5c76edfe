// The time that a player has left, as a band round his plate.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

// Vanishes clockwise from the middle of its top, turns from green to red, and blinks in its last quarter. The band lies
// outside the box. It only ever shrinks: reset() gives the whole one back.
class RoundedRectTimer : public display::Container {
public:
    RoundedRectTimer(int width, int height, int radius, int thickness);  // pixels

    double minimum = 0, maximum = 1;
    double current() const { return current_; }
    virtual void setCurrent(double current);
    virtual void reset();  // leaves a running blink alone, and the colour

    bool splashMode() const { return splashMode_; }  // it blinks
    void stopSplash();
    void fadeOut();
    static void clearQuartersCache();

private:
    // Anchored at the end that vanishes last. A straight one runs from there, a corner is a quarter of a disc that
    // turns round its middle.
    struct Piece {
        Ref<display::Image> image;
        double length, angle;
        bool isCorner;

        void showWhole() const;
        void show(double left) const;
    };
    void draw();
    void colorize();
    void checkSplash();
    void fadeIn();

    std::vector<Piece> pieces_;  // in the order of vanishing
    double current_ = -1;
    bool splashMode_ = false;
};

}  // namespace poker
