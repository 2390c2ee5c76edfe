/*
 * Builds a ring from nine tinted pieces, five straight ones and four corners, and eats it up as
 * time passes. Each new value from setCurrent shortens the pieces, then picks the colour, then
 * starts or stops the blinking. The blinking is two tweens that start each other until stopSplash
 * removes them. Quarter discs are cached by radius and shared between rings.
 */
#include "poker/tableview/player/RoundedRectTimer.h"

#include "platform/base/Changes.h"
#include "platform/display/Properties.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "platform/loop/Loop.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/format/Colours.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double QUARTER_TURN = std::numbers::pi / 2;

// The part of the disc right of and below its centre, for each radius. All rings share them.
struct Quarters : Object {
    std::map<int, Ref<gpu::Texture>> textures;

    const Ref<gpu::Texture>& ofRadius(int radius) {
        Ref<gpu::Texture>& texture = textures[radius];
        if (texture) return texture;
        const auto bitmap = make<gpu::Bitmap>(radius, radius);
        gpu::fillQuarterDisc(*bitmap, {0, 0}, radius, 2, 0xFFFFFFFF);
        return texture = gpu::Texture::fromBitmap(bitmap);
    }
};

}  // namespace

void RoundedRectTimer::clearQuartersCache() { loop::shared<Quarters>().textures.clear(); }

RoundedRectTimer::RoundedRectTimer(int width, int height, int radius, int thickness) {
    // Keeps the inner corner radius from going negative. At radius 16 and thickness 6 it is 10; at
    // equal values it is 0 and the corners have no length.
    radius = std::max(radius, thickness);
    const double corner = radius - thickness;
    const auto disc = loop::shared<Quarters>().ofRadius(radius);
    const auto white = disc->region({0, 0, 1, 1});  // of the same texture, so that the ring is drawn in one go
    const auto add = [&](double x, double y, int quarterTurns, std::optional<double> length = {}) {
        const auto image = ImageFactory::create(length ? white : disc);
        image->setX(x);
        image->setY(y);
        if (length) {  // reaches a unit under the plate, whose corners are rounder than the ring's inside
            image->setScaleY(thickness + 1);
            image->setPivotY(1.0 / (thickness + 1));
        }
        // A corner counts with its inner arc: radius 10 gives about 15.7.
        pieces_.push_back({image, length.value_or(QUARTER_TURN * corner), quarterTurns * QUARTER_TURN, !length});
    };
    const double right = width - corner, bottom = height - corner;
    add(right, 0, 2, width / 2.0 - corner);
    add(right, corner, 3);
    add(width, bottom, 3, bottom - corner);
    add(right, bottom, 0);
    add(corner, height, 0, right - corner);
    add(corner, bottom, 1);
    add(0, corner, 1, bottom - corner);
    add(corner, corner, 2);
    add(width / 2.0, 0, 2, width / 2.0 - corner);
    for (const Piece& piece : pieces_) {
        piece.showWhole();
        // Corners go beneath the straight pieces, so that a turning corner slides out of sight
        // under the next side.
        addChildAt(piece.image, piece.isCorner ? 0 : numChildren());
    }
}

void RoundedRectTimer::Piece::showWhole() const {
    image->setRotation(angle);
    if (isCorner) image->setAlpha(1);
    else image->setScaleX(length);
}

void RoundedRectTimer::Piece::show(double left) const {
    if (!isCorner) return image->setScaleX(left);
    // With no length left the corner is hidden, which also keeps a corner of zero length out of
    // the division below.
    image->setAlpha(left > 0 ? 1 : 0);
    if (left > 0) image->setRotation(angle + (1 - left / length) * QUARTER_TURN);
}

void RoundedRectTimer::setCurrent(double current) {
    if (!changes(current_, current)) return;
    draw();
    colorize();
    checkSplash();
}

void RoundedRectTimer::draw() {
    double whole = 0, end = 0;
    for (const Piece& piece : pieces_) whole += piece.length;
    // For a box of 100 by 140 with inner radius 10, the whole is about 462.8. At half time 231.4
    // is used; the fifth piece, the bottom, ends at 271.4 and so keeps 40 of its 80.
    const double used = whole * current_ / (maximum - minimum);
    for (const Piece& piece : pieces_) {
        end += piece.length;
        piece.show(std::clamp(end - used, 0.0, piece.length));
        // The pieces after this one are still whole, so they need no drawing.
        if (used < end) return;
    }
}

void RoundedRectTimer::colorize() {
    struct Stretch {
        double from, length;
        std::uint32_t first, last;
    };
    static constexpr Stretch STRETCHES[] = {
        {0, 0.1, 0x00CC00, 0x00CC00}, {0.1, 0.3, 0x00CC00, 0xEFFF00}, {0.4, 0.5, 0xEFFF00, 0xFF3600}};
    const double range = maximum - minimum;
    std::uint32_t colour = 0xFF3600;
    // With a range of 20, a current of 5 falls into the second stretch, from 2 to 8, and gives the
    // colour halfway between its two. Past 0.9 of the range no stretch matches and the last red
    // stays.
    for (const auto& [from, length, first, last] : STRETCHES) {
        if (!(current_ >= from * range && current_ <= (from + length) * range)) continue;
        colour = interpolateRGB(first, last, (current_ - from * range) / (length * range));
        break;
    }
    for (const Piece& piece : pieces_) piece.image->setColour(colour);
}

void RoundedRectTimer::checkSplash() {
    const bool isLate = current_ >= 0.75 * (maximum - minimum);
    // Leaves a running blink alone, since starting it again at each tick would pile up tweens.
    // With a range of 20 it begins at 15.
    if (isLate == splashMode_) return;
    if (!isLate) return stopSplash();
    splashMode_ = true;
    fadeOut();
}

void RoundedRectTimer::fadeOut() {
    motion::animate(self(this), 0.2).to(display::ALPHA, 0.3).onComplete(on(this, &RoundedRectTimer::fadeIn));
}

void RoundedRectTimer::fadeIn() {
    motion::animate(self(this), 0.2).to(display::ALPHA, 1).onComplete(on(this, &RoundedRectTimer::fadeOut));
}

void RoundedRectTimer::stopSplash() {
    splashMode_ = false;
    setAlpha(1);
    motion::mainClock().removeTweens(this);
}

void RoundedRectTimer::reset() {
    for (const Piece& piece : pieces_) piece.showWhole();
    splashMode_ = false;
}

}  // namespace poker
