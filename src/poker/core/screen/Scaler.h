// How much larger than its design the game is drawn on this screen. Made once, at the start.
#pragma once

namespace poker {

inline constexpr double DESIGN_WIDTH = 960, DESIGN_HEIGHT = 640;
inline constexpr double TABLET_WIDTH = 1024, TABLET_HEIGHT = 768;  // what a tablet's layout fills, in the same pixels

class Scaler {
public:
    Scaler(double stageWidth, double stageHeight, bool isTablet);

    double scaleFactor() const { return scaleFactor_; }  // a fraction below 1/8 is dropped: pictures stay sharp
    double texturesScaleFactor() const { return texturesScaleFactor_; }  // 0 or 1
    std::string toString() const;                                        // for the log

private:
    double stageWidth_, stageHeight_, baseWidth_, baseHeight_, scale_, scaleFactor_, texturesScaleFactor_;
};

}  // namespace poker
