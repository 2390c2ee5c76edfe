// What can be done to the pixels of a bitmap. Everything outside its edges is cut.
#pragma once

#include "platform/base/Matrix.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

enum class Blend { NORMAL, ERASE };  // the second takes away what the drawn picture covers

// How pictures and shapes come onto a bitmap.
struct Brush {
    Brush(const Matrix& place = {}, bool isSmooth = true, Blend mode = Blend::NORMAL)
        : matrix(place), smooth(isSmooth), blend(mode) {}
    Matrix matrix;
    bool smooth;
    Blend blend;
};

// Places a colour over another.
Argb over(Argb below, Argb above);

void draw(Bitmap& target, const Bitmap& source, const Brush& brush = {});
void copyIn(Bitmap& target, const Bitmap& source, int x, int y);  // replaces what was there
Ref<Bitmap> cut(const Bitmap& source, const Rectangle& part);
Ref<Bitmap> scaled(const Bitmap& source, double width, double height);      // smooth in both directions
void cutByAlpha(Bitmap& target, const Bitmap& mask, int x = 0, int y = 0);  // the mask's corner lies at x, y
void blur(Bitmap& target, double width, int passes = 3);                    // of the box; beyond the edges lies nothing

void fillRectangle(Bitmap& target, const Rectangle& box, Argb colour, const Brush& brush = {});
void fillRoundedRectangle(Bitmap& target, const Rectangle& box, double radius, Argb colour, const Brush& brush = {});
void fillQuarterDisc(Bitmap& target, Point centre, double radius, int quarter, Argb colour,  // 0: top left, clockwise
                     const Brush& brush = {});
void drawLine(Bitmap& target, Point from, Point to, double thickness, Argb colour, const Brush& brush = {});
void fillGradient(Bitmap& target, const Rectangle& box, Argb top, Argb bottom, const Brush& brush = {});

}  // namespace gpu
