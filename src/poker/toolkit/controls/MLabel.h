// Labels that stay inside a width in every language.
#pragma once

#include "platform/display/Image.h"
#include "platform/kit/Label.h"

namespace poker {

// Shrinks its text to the width and moves down, so that the smaller text stays in the middle of the larger one's place.
class MLabel : public kit::Label {
public:
    MLabel() = default;
    ClassNames styleClasses() const override { return {"MLabel"}; }

    double mMaxWidth = std::numeric_limits<double>::quiet_NaN();  // not set: the text never shrinks
    double textHeight() const { return textHeight_; }             // of the text at its own size, at the last fit
    void setY(double y) override;
    void forgetBaseFormat() { base_ = nullptr, setShift(0); }  // a new look begins with its own text size

protected:
    void draw() override;

private:
    void setShift(double shift);

    Ref<const text::TextFormat> base_;
    double baseY_ = 0, shift_ = 0, textHeight_ = 0;
};

// A picture that can be darkened.
class MImage : public display::Image {
public:
    using Image::Image;
    double blackout() const { return blackout_; }
    void setBlackout(double ratio);  // 0: as it is, 1: black

private:
    double blackout_ = 0;
};

}  // namespace poker
