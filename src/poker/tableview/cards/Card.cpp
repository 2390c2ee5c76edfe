/*
 * Turns a flat image in perspective by moving its four corners. setRotationY() does the work for
 * one angle: it picks the texture, then projects the corners and sets their texture coordinates.
 * openWith() animates that angle to 90 and openSecondHalf() carries it on to 180, so the turn
 * resumes where the first half stopped.
 */
#include "poker/tableview/cards/Card.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"

namespace poker {

namespace {

constexpr double VIEW_DISTANCE = 600;  // from the eye to the card, in pixels
constexpr std::pair TURN{&Card::rotationY, &Card::setRotationY};
constexpr std::pair DARKNESS{&Card::blackout, &Card::setBlackout};

}  // namespace

Card::Card(const Ref<gpu::Texture>& backTexture)
    : MImage(backTexture),
      face(backTexture),
      back(backTexture),
      halfWidth_(getBounds(this).width / 2),
      halfHeight_(getBounds(this).height / 2) {
    setPivotX(halfWidth_);
    setPivotY(halfHeight_);
    setTouchable(false);
}

void Card::setRotationY(double degrees) {
    if (!changes(rotationY_, degrees)) return;
    // Whole turns and the sign drop out: -450 becomes 90, which shows the face.
    const double turned = std::abs(std::fmod(degrees, 360));
    const bool showsFace = turned >= 90 && turned < 270;
    if (const auto& shown = showsFace ? face : back; shown != texture()) setTexture(shown);

    const double angle = degrees * std::numbers::pi / 180;
    for (const CornerIndex index : {TOP_LEFT, TOP_RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT}) {
        const bool isRight = index == TOP_RIGHT || index == BOTTOM_RIGHT, isBottom = index >= BOTTOM_LEFT;
        const double x = isRight ? halfWidth_ : -halfWidth_, y = isBottom ? halfHeight_ : -halfHeight_;
        // At 90 degrees with a half width of 60, the right edge shrinks to 600 / 660 = 0.91 and
        // the left grows to 600 / 540 = 1.11.
        const double nearness = VIEW_DISTANCE / (VIEW_DISTANCE + x * std::sin(angle));
        setCorner(index, {halfWidth_ + x * std::cos(angle) * nearness, halfHeight_ + y * nearness});
        // The face is seen from behind, so it is mirrored to read the right way.
        setCoordinates(index, {isRight != showsFace ? 1.0 : 0.0, isBottom ? 1.0 : 0.0});
    }
}

void Card::openWith(const Handler& complete, double timeTo90, double timeTo180, double scale, double blackout) {
    // At 90 degrees the cosine is 0 and the card has no width, which hides the change of texture.
    motion::animate(self(this), timeTo90, "easeIn")
        .to(TURN, 90)
        .to(display::SCALE, scale)
        .to(DARKNESS, blackout)
        .onComplete(on(this, &Card::openSecondHalf).with(timeTo180, complete));
}

void Card::openSecondHalf(double seconds, Handler complete) {
    // The caller's handler waits for this half, so it runs once the card lies face up.
    motion::animate(self(this), seconds, "easeOut")
        .to(TURN, 180)
        .to(display::SCALE, 1)
        .to(DARKNESS, 0)
        .onComplete(complete);
}

}  // namespace poker
