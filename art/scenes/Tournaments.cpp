// Bracelets, places and rounds.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

#include "platform/base/Numbers.h"

namespace art {

using std::numbers::pi;

// In a high box it stands on its side and shows the stone to the left.
void drawBracelet(Canvas& canvas, const Rectangle& box, bool isOwned) {
    const std::string part = isOwned ? "prizes/bracelet" : "prizes/bracelet-off";
    // A box 100 wide keeps the bracelet upright until its height reaches 125.
    if (box.height < box.width * 1.25) return drawThing(canvas, part, box);
    const Point centre = middle(box);
    // A quarter turn round the centre of the box. Width and height are swapped inside it, so a box
    // of 60 by 100 is drawn as 100 by 60 and fills the box once turned.
    canvas.placed({0, 1, -1, 0, centre.x, centre.y}, [&](Canvas&) {
        drawThing(canvas, part, around({0, 0}, box.height, box.width));
    });
}

// Hangs at the outer corner of a seat plate, clear of the player's name and level.
void bracelet(Canvas& canvas, const Recipe& recipe) {
    const bool isRight = recipe.name() == "right";
    // Mirrors first and then shifts by the width, so that x 3 lands at width - 3. A name other
    // than "right" keeps the left side.
    const Matrix place = isRight ? Matrix().scale(-1, 1).translate(canvas.width(), 0) : Matrix();
    // The shadow is put round the mirrored drawing and not inside the mirror, so it falls the same
    // way on both sides.
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.placed(place, [&](Canvas&) { drawBracelet(layer, {3, 3, layer.width() * 0.66, layer.height() * 0.62}); });
    });
}

void braceletBig(Canvas& canvas, const Recipe& recipe) {
    // Only the name "bracelet-off" gives the bracelet that is not owned, which also goes without
    // the light.
    const bool isOwned = recipe.name() != "bracelet-off";
    if (isOwned) canvas.fill(ellipse(canvas.box()), warmth(0.3));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { drawBracelet(layer, layer.box().grown(-8), isOwned); });
}

// A band of light crosses it once in thirty frames; in the first one it rests.
void braceletSpin(Canvas& canvas, const Recipe& recipe) {
    const double part = (base::toNumber(recipe.name()) - 1) / 30, width = canvas.width();
    drawBracelet(canvas, canvas.box().grown(-8));
    if (!part) return;
    // The band starts 40 before the left side and heads for 40 past the right one. Frame 16 has a
    // part of 0.5, which puts it at half the width.
    const Matrix place = Matrix().rotate(0.3).translate(-40 + part * (width + 80), canvas.height() / 2);
    const Paint light({{0, WHITE.with(0)}, {0.5, WHITE.with(0.85)}, {1, WHITE.with(0)}}, Point{0, 0}, Point{1, 0});
    canvas.placed(place, [&](Canvas&) { canvas.light(box({-26, -150, 52, 300}), light); });
}

static void drawLaurel(Canvas& canvas, Point centre, double radius, const Tone& tone) {
    for (int i = 0; i < 9; ++i) {
        // The feet climb the left side of a circle from about 112 to 248 degrees, with y pointing
        // down, so the first is the lowest. Leaves shrink on the way up: at a radius of 72 from
        // 25.9 to 15.6.
        const double angle = pi * (0.62 + 0.095 * i), size = radius * 0.36 * (1 - 0.05 * i);
        const Point foot = {centre.x + radius * std::cos(angle), centre.y + radius * std::sin(angle)};
        for (const double lean : {-0.55, 0.55}) {
            const Form leaf = Form()
                                  .moveTo({0, 0})
                                  .curveTo({size * 0.3, -size * 0.3}, {size * 0.7, -size * 0.25}, {size, 0})
                                  .curveTo({size * 0.7, size * 0.25}, {size * 0.3, size * 0.3}, {0, 0})
                                  .close();
            // The leaf is made along the x axis with its foot at the origin, so it must be turned
            // before it is moved. A quarter turn more than the angle points it along the circle,
            // and the lean opens the pair to both sides.
            const Form placed = leaf.turned(angle + pi / 2 + lean, {0, 0}).moved(foot.x, foot.y);
            canvas.fill(placed, tone);
            // The right side is the left one mirrored at the centre, so both stay alike when the
            // leaves change.
            canvas.fill(placed.mirrored(centre.x), tone);
        }
    }
}

void place(Canvas& canvas, const Recipe& recipe) {
    const char number = recipe.name()[0];
    const Rectangle box = canvas.box();
    const Point centre = middle(box);
    canvas.fill(ellipse(box), warmth(0.35));
    if (recipe.name().ends_with("r2")) drawLaurel(canvas, {centre.x, centre.y + 4}, 72, tone("gold"));
    // Compares characters, not numbers. The digit also picks the thing: '2' less '1' is 1, the
    // silver medal. Places from 4 on get a fan of cards with the digit on a gold disc.
    if (number < '4') {
        static constexpr std::string_view THINGS[] = {"trophy", "medal-silver", "medal-bronze"};
        return drawThing(canvas, "prizes/" + std::string(THINGS[number - '1']),
                         around({centre.x, centre.y - 7}, 160, 134));
    }
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        for (int i = 0; i < 5; ++i) {
            const double turn = (i - 2) * 0.24;
            // Moves the turning point to 42 across and 150 down from the corner of the card, turns
            // there, and sets that point 88 below the centre. All five cards share it, which makes
            // the fan, from -0.48 to 0.48.
            const Matrix spot = Matrix().translate(-42, -150).rotate(turn).translate(centre.x, centre.y + 88);
            layer.placed(spot, [&](Canvas&) { drawCardBack(layer); });
        }
        layer.fill(disc({centre.x, centre.y + 28}, 30), tone("gold"));
        layer.fill(textAround(std::string(1, number), {centre.x, centre.y + 28}, 30), DARK_TEXT);
    });
}

// In the order of the places, so a cell's index picks its metal. A fourth cell would read past the
// end.
static constexpr std::string_view METALS[] = {"gold", "silver", "bronze"};

// Each cell has its title on metal and its amount on dark ground.
void places(Canvas& canvas, const Recipe& recipe) {
    const int count = recipe.name()[0] - '0';
    // The title keeps a fixed width of 178 with two cells and 86 otherwise. Only the room for the
    // amount grows with the canvas.
    const double width = canvas.width() / count, title = count == 2 ? 178 : 86;
    for (int i = 0; i < count; ++i) {
        const Rectangle cell = {i * width + 2, 2, width - 4, canvas.height() - 4};
        const Form form = rounded(cell, 10);
        canvas.fill(form, WELL);
        // Clipped to the cell, so the metal takes on its round corners at the left and ends
        // straight towards the amount.
        canvas.clipped(form, [&](Canvas&) { canvas.fill(box({cell.x, cell.y, title, cell.height}), tone(METALS[i])); });
        canvas.edge(form, WHITE.with(0.2));
    }
}

void placesPanel(Canvas& canvas, const Recipe& recipe) {
    const int count = recipe.name() == "bg" ? 3 : 2;
    const double width = count == 3 ? 114 : 164;
    drawSurface(canvas, rounded(canvas.box(), 16), tone("panel"));
    for (int i = 0; i < count; ++i) {
        // Positions are fixed and do not follow the canvas: three cells end at 372 and two at 358.
        // Each is 4 narrower than its step, which makes the gap.
        const Rectangle cell = {32 + i * width + 2, 52, width - 4, 74};
        const Form form = rounded(cell, 10);
        canvas.fill(form, WELL);
        canvas.clipped(form, [&](Canvas&) { canvas.fill(box({cell.x, cell.y, cell.width, 32}), tone(METALS[i])); });
        canvas.edge(form, WHITE.with(0.2));
    }
}

// The first round has one prize, the second three. Buttons stand at both ends.
void rounds(Canvas& canvas, const Recipe&) {
    for (const Rectangle& plate : {Rectangle{68, 0, 270, 236}, Rectangle{384, 0, 368, 236}}) {
        const Form form = rounded(plate, 14);
        drawSurface(canvas, form, tone("panel2"));
        canvas.clipped(form, [&](Canvas&) { canvas.fill(box({plate.x, plate.y, plate.width, 40}), tone("gold")); });
        // Starts 12 below the gold head of 40 and ends at 144, which leaves 92 of the plate free
        // under it.
        drawWell(canvas, rounded({plate.x + 12, plate.y + 52, plate.width - 24, 92}, 10));
    }
}

// Leaves room for a text in the middle.
void laurel(Canvas& canvas, const Recipe&) {
    // This middle is a number and hides the function of the same name until the end of the method.
    const double width = canvas.width(), middle = canvas.height() / 2;
    canvas.fill(ellipse(canvas.box()), warmth(0.4));
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        for (const double x : {76.0, width - 76}) {
            drawLaurel(layer, {x, middle}, 62, tone("gold"));
            drawThing(layer, "prizes/diamond", around({x, middle}, 68, 68));
        }
        drawThing(layer, "prizes/crown", around({width / 2, 30}, 72, 50));
    });
}

namespace {

using Picture3 = std::array<Canvas::Drawing, 3>;  // each draws round the origin, at most 110 wide

// Three steps on the way, from left to right.
void threePictures(Canvas& canvas, std::array<double, 3> columns, double y, const Picture3& pictures) {
    // A square of 110 reaches 77.8 from its centre to a corner, so a picture of that size just
    // fits the disc.
    constexpr double RADIUS = 78;
    for (int i = 0; i < 3; ++i) {
        const Point at = {columns[i], y};
        canvas.shadow(disc(at, RADIUS), UNDER_BUTTON);
        canvas.fill(disc(at, RADIUS), tone("violet"));
        canvas.fill(disc(at, RADIUS), glow(WHITE.with(0.35)));
        canvas.edge(disc(at, RADIUS), tone("gold"), 3);
        // Moves the origin to the centre of the disc, which is why the pictures can be drawn
        // without knowing their column.
        canvas.placed(Matrix().translate(at.x, at.y),
                      [&](Canvas&) { canvas.shadowed(SMALL, [&](Canvas& layer) { pictures[i](layer); }); });
        // Stands halfway to the disc before, at 280.5 between 147 and 414. The first disc has none
        // before it, and the index would be -1.
        if (i) drawChevron(canvas, {(columns[i - 1] + columns[i]) / 2, y}, 40, 0, tone("gold"));
    }
}

Canvas::Drawing prize(const std::string& name, double size = 108) {
    // Copies name and size into the drawing, since it runs later, when the name passed in may be
    // gone.
    return [=](Canvas& canvas) { drawThing(canvas, "prizes/" + name, around({0, 0}, size, size)); };
}

void foldedCards(Canvas& canvas) {
    for (const double turn : {-0.35, 0.1}) {
        // Centres the card on the origin before it is scaled and turned, then shifts it by its
        // turn: -0.35 gives -25 and 0.1 gives 2, so the two lie apart.
        const Matrix place = Matrix().translate(-42, -59).scale(0.66, 0.66).rotate(turn).translate(turn * 60 - 4, 0);
        canvas.placed(place, [&](Canvas&) { drawCardBack(canvas); });
    }
    // The badge comes after the cards to lie on top of them, down to the right.
    canvas.fill(disc({34, 32}, 18), tone("red"));
    drawSign(canvas, "close", around({34, 32}, 26, 26), WHITE);
}

void newTable(Canvas& canvas) {
    const Rectangle rim = around({0, 0}, 112, 66);
    canvas.fill(pill(rim), art::down(0x9C8FE0, 0x3A2F6B));
    // Lies 8 inside the rim on each side, so 96 by 50 of felt remain. Its light is centred above
    // the middle.
    canvas.fill(pill(rim.grown(-8)), Paint({{0, 0x3BB08F}, {1, 0x1A5F50}}, Point{0.5, 0.35}, 0.75));
    canvas.fill(disc({36, 28}, 18), tone("green"));
    drawSign(canvas, "plus", around({36, 28}, 26, 26), WHITE);
}

void challengeCard(Canvas& canvas) {
    canvas.placed(Matrix().translate(-42, -59).scale(0.8, 0.8).rotate(-0.1), [&](Canvas&) { drawCard(canvas, "As"); });
    canvas.fill(disc({30, 34}, 18), tone("green"));
    drawSign(canvas, "check", around({30, 34}, 26, 26), WHITE);
}

}  // namespace

void threeSteps(Canvas& canvas, const Recipe&) {
    // The columns are 267 apart, fixed for this picture, and do not follow the width of the
    // canvas.
    threePictures(canvas, {147, 414, 681}, 206, {prize("ticket"), prize("ingot"), prize("bracelet", 120)});
}

void threeDash(Canvas& canvas, const Recipe&) {
    // Columns and height are the same as in threeJourney, so a change to one layout leaves the
    // other behind.
    threePictures(canvas, {117, 387, 652}, 92, {foldedCards, newTable, prize("bolt", 96)});
}

void threeJourney(Canvas& canvas, const Recipe&) {
    threePictures(canvas, {117, 387, 652}, 92,
                  {challengeCard,
                   [](Canvas& layer) {
                       layer.part("globe/globe", around({0, 0}, 112, 112));
                   },
                   prize("star", 100)});
}

}  // namespace art
