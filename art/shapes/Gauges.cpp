// Sliders, progress and waiting.
#include "art/shapes/Shapes.h"

#include "platform/base/Numbers.h"

namespace art {

using std::numbers::pi;

// A recipe can name another ending than "full" for its filled picture.
static bool isFull(const Recipe& recipe) { return recipe.name().ends_with(recipe.text("fill", "full")); }

// The light that has been earned, in its hollow.
static void drawEarned(Canvas& canvas, const Rectangle& all, const Tone& tone) {
    // Rounded before it is doubled, so it is even: a track 20 thick gives 1.6, then 2, then 4, and
    // a bar of 12. Below 6.25 it rounds to 0 and the bar fills the hollow.
    const double inset = 2 * std::round(std::min(all.width, all.height) * 0.08);  // whole pixels at half the size, too
    const bool isUpright = all.height > all.width;
    const Rectangle bar = all.grown(-inset);
    const Paint light = {{{0, tone.top.lighter(0.6)}, {0.28, tone.top}, {1, tone.bottom}},
                         {0, 0},
                         isUpright ? Point{1, 0} : Point{0, 1}};
    // The glow has the colour of the bar and is clipped to the hollow, so that it does not spill
    // over the rim.
    canvas.clipped(pill(all), [&](Canvas&) { canvas.shadow(pill(bar), {0, inset, 0.6, tone.top}); });
    canvas.fill(pill(bar), light);
}

void track(Canvas& canvas, const Recipe& recipe) {
    drawWell(canvas, pill(canvas.box()));
    if (isFull(recipe)) drawEarned(canvas, canvas.box(), recipe.tone("gold"));
}

void knob(Canvas& canvas, const Recipe& recipe) {
    const double sunk = recipe.state() == "down" ? 2 : 0;
    // The 5 leaves room for the shadow and for the way down. In a square of 50 the radius is 20,
    // and the centre goes from 23 to 25 when pressed.
    const double radius = std::min(canvas.width(), canvas.height()) / 2 - 5;
    const Point at = {canvas.width() / 2, canvas.height() / 2 - 2 + sunk};
    if (recipe.colour == "red") {  // the ball of a lever
        canvas.shadow(disc(at, radius), {3, 2.5, 0.5});
        return canvas.fill(disc(at, radius),
                           Paint({{0, 0xFF8A8C}, {0.5, 0xE04A55}, {1, 0x8E1C30}}, Point{0.38, 0.3}, 0.8));
    }
    canvas.shadow(disc(at, radius), {2, 2, 0.6});
    canvas.fill(disc(at, radius), Paint(art::down(0xFFFFFF, 0xC9BDE8)));
    canvas.edge(disc(at, radius), WHITE.with(0.8), 1.2);
    canvas.fill(disc(at, radius * 0.46), art::down(recipe.tone("gold").bottom, recipe.tone("gold").top));
}

// The client turns it clockwise from the top, so it fills the left half of the square.
void halfRing(Canvas& canvas, const Recipe& recipe) {
    // Half the line lies outside the radius, so a width of 60 with a line of 5 gives 27.5 and the
    // ring just touches the border.
    const double width = recipe.number("w", 5), radius = (canvas.width() - width) / 2;
    const Point centre = middle(canvas.box());
    const bool isEmpty = recipe.name().ends_with("empty");  // covers a full half that turns below it
    const Form half = arc(centre, radius, pi / 2, 1.5 * pi);
    canvas.clipped(box({0, 0, centre.x, canvas.height()}), [&](Canvas&) {
        // The empty half is 1 wider than the full one, so it hides the full one's rims when it
        // covers it.
        if (isEmpty) canvas.stroke(half, WELL, width);
        else canvas.stroke(half, tone("gold"), width - 1);
    });
}

void marks(Canvas& canvas, const Recipe& recipe) {
    const int count = base::toInt32(base::toNumber(recipe.subject));
    const Colour colour = ROOM_SHADE.with(0.7);
    const Point centre = middle(canvas.box());
    for (int i = 0; i < count; ++i) {
        if (!recipe.has("round")) {
            // Mark 0 would fall on the left border, so a count of 4 gives three lines, centred on
            // the quarters. A ring has no border and gets all four, the first at the top.
            if (i) canvas.fill(box({canvas.width() * i / count - 0.75, 0, 1.5, canvas.height()}), colour);
            continue;
        }
        const double angle = 2 * pi * i / count - pi / 2, outer = canvas.width() / 2, inner = outer - 11;
        canvas.stroke(line({centre.x + inner * std::cos(angle), centre.y + inner * std::sin(angle)},
                           {centre.x + outer * std::cos(angle), centre.y + outer * std::sin(angle)}),
                      colour, 2);
    }
}

// One of the frames in which the light runs round twelve dots.
void spinner(Canvas& canvas, const Recipe& recipe) {
    constexpr int DOTS = 12, FRAMES = 24;
    // Names count from 1. With twice as many frames as dots the light moves half a dot a frame.
    const double frame = base::toNumber(recipe.name()) - 1;
    const Point centre = middle(canvas.box());
    for (int i = 0; i < DOTS; ++i) {
        const double angle = 2 * pi * i / DOTS - pi / 2;
        // DOTS is added because fmod keeps the sign of a negative number. In picture 3 the light
        // is on dot 1, which gets 0; dot 0 gets 1/12 and dot 2 gets 11/12, the faintest.
        const double behind = std::fmod(frame / FRAMES * DOTS - i + DOTS, DOTS) / DOTS;  // 0 just under the light
        canvas.fill(disc({centre.x + 24 * std::cos(angle), centre.y + 24 * std::sin(angle)}, 4),
                    WHITE.with(1 - 0.85 * behind));
    }
}

}  // namespace art
