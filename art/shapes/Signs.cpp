// Signs, letters and colour glyphs.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

namespace art {

using std::numbers::pi;

// They are white, and thinner where their body is only tinted.
void drawSign(Canvas& canvas, std::string_view name, const Rectangle& box, const Paint& paint) {
    // The sign gets the largest square that fits, centred in the box: a box of 100 by 40 gives a
    // sign of 40 by 40, so its picture is not stretched.
    const double side = std::min(box.width, box.height);
    const Rectangle place = around(middle(box), side, side);
    canvas.faded(1, [&](Canvas&) {
        canvas.part("signs/" + std::string(name), place);
        canvas.light(art::box(place), paint);
    });
}

// The order of the tests decides. Gold for a chosen or "-on" sign beats the row's own colour. A
// sign without a colour stays white under the pointer, but it does get darker when pressed, since
// the last line takes the white tone too.
static Tone stateTone(const Recipe& recipe) {
    const std::string_view state = recipe.state();
    const Tone white = {WHITE, WHITE, SOFT};
    const Tone tone = recipe.colour.empty() ? white : recipe.tone();
    if (state == "select" || recipe.name().ends_with("-on")) return art::tone("gold");
    if (state == "over") return recipe.colour.empty() ? white : tone.lighter(0.1);
    return state == "down" ? tone.darker(0.4) : tone;
}

void iconShape(Canvas& canvas, const Recipe& recipe) {
    std::string_view name = recipe.subject;
    // With "auto" the row's name decides, and a name that doesn't start with "minus" gives a plus.
    if (name == "auto") name = recipe.name().starts_with("minus") ? "minus" : "plus";
    drawSign(canvas, name, canvas.box(), stateTone(recipe));
}

void iconBox(Canvas& canvas, const Recipe& recipe) {
    static const std::map<std::string_view, std::pair<std::string_view, std::string_view>> ICONS = {
        {"email", {"email", "violet"}}, {"facebook", {"earth", "blue"}},
        {"fb-icon", {"earth", "blue"}}, {"friends", {"account-multiple", "green"}},
        {"like", {"thumb-up", "red"}},  {"rate", {"star", "gold"}}};
    // at() throws std::out_of_range for a name that isn't in the table, so a new icon needs its
    // sign and its tone there first.
    const auto& [name, colour] = ICONS.at(recipe.name());
    const Form form = rounded(canvas.box(), canvas.width() * 0.22);
    drawSurface(canvas, form, tone(colour), WHITE.with(0.3));
    // Both sizes follow the width: an icon 100 wide has corners of 22 and a sign of 68 by 68 in
    // its middle.
    const double size = canvas.width() * 0.68;
    drawSign(canvas, name, around(middle(canvas.box()), size, size), tone(colour).text());
}

void tabIcon(Canvas& canvas, const Recipe& recipe) {
    const bool isChosen = recipe.state() == "select";
    if (isChosen) canvas.fill(rounded(canvas.box().grown(-4), 12), WHITE.with(0.08));
    // The sign sits 2 above the middle to make room for the bar. On a canvas 60 high it reaches
    // from 4 to 52, and the bar from 53 to 57.
    drawSign(canvas, recipe.subject, around({canvas.width() / 2, canvas.height() / 2 - 2}, 48, 48),
             isChosen ? Paint(tone("gold")) : Paint(stateTone(recipe).bottom));
    if (isChosen) canvas.fill(pill({canvas.width() / 2 - 16, canvas.height() - 7, 32, 4}), tone("gold"));
}

void portrait(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), 16);
    drawSurface(canvas, form, {0x5C509A, 0x33256E, {}});
    const Rectangle inner = canvas.box().grown(-16);
    if (recipe.name() == "avatar") return drawBust(canvas, form);
    // The disc is placed by its radius and not by the plate's size, so the clip keeps its light
    // from spilling over the round corners.
    canvas.clipped(form, [&](Canvas&) { canvas.shine(disc(middle(inner), 62), warmth(0.5)); });
    if (recipe.name() == "zr")
        return canvas.fill(textAround("♠", middle(inner), inner.height * 0.85, Face::SUITS), tone("gold"));
    // drawThing() fits the solid part of the picture into the box, so light and shadow round it
    // may reach further out.
    drawThing(canvas, recipe.name() == "free-speen" ? "prizes/slot" : "events/clubhouse", inner.grown(4));
}

// Written on a plate when the row names one.
void glyph(Canvas& canvas, const Recipe& recipe) {
    const std::string_view id = recipe.name();
    // The row's subject wins. With "auto" the name itself is written, except that "comma" stands
    // for the character.
    const std::string text = recipe.subject != "auto" ? recipe.subject : id == "comma" ? "," : std::string(id);
    const Rectangle box = canvas.box();
    const std::string_view plate = recipe.text("on");
    // The button has a fixed place and size, whatever the canvas measures. Here "on" names the
    // colour of the disc, and the row's own colour isn't used.
    if (recipe.isIn("game/dealer-button")) {
        canvas.shadow(disc({15, 15}, 13), SMALL);
        canvas.fill(disc({15, 15}, 13), tone(plate));
        canvas.edge(disc({15, 15}, 13), WHITE.with(0.4));
        return canvas.fill(textAround(text, {15, 15}, 12), DARK_TEXT);
    }
    // Narrow plates get smaller corners: 6 at a width of 30, and 10 from a width of 50 on.
    if (!plate.empty()) drawSurface(canvas, rounded(box, std::min(10.0, box.width / 5)), tone(plate), WHITE.with(0.25));
    // Fitted like the other glyphs, a comma would grow as tall as a digit. It gets a low strip
    // instead: on a box 40 high, from 28 to 39.
    if (text == ",")
        return canvas.fill(art::text(text, 30).fitted({1, box.height - 12, box.width - 2, 11}), recipe.tone("gold"));
    const double height = box.height * (plate.empty() ? 0.72 : 0.58);
    // The 100 is just the size at which the outline is made, since fitted() then scales it to the
    // box. On a plate the text is smaller, to leave a margin.
    const Form form = art::text(text, 100).fitted(around(middle(box), box.width * 0.86, height));
    const Tone tone = recipe.colour.empty() ? Tone{WHITE, WHITE, SOFT} : recipe.tone();
    if (plate.empty()) canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.fill(form, tone); });
    else canvas.fill(form, tone);
}

void drawChevron(Canvas& canvas, Point centre, double size, double turn, const Paint& paint) {
    const Form arm = Form().moveTo({-size / 4, -size / 2}).lineTo({size / 4, 0}).lineTo({-size / 4, size / 2});
    canvas.stroke(arm.turned(turn, {0, 0}).moved(centre.x, centre.y), paint, size / 4);
}

void chevron(Canvas& canvas, const Recipe& recipe) {
    // As y grows downwards, a quarter turn forwards makes the right arrow point down. If a row has
    // both words, "down" wins.
    const double turn = recipe.has("down") ? pi / 2 : recipe.has("up") ? -pi / 2 : 0;
    const bool isUpright = turn != 0;
    // An arrow is about half as deep as it is broad, so the side along its direction may be the
    // shorter one. Pointing right on a canvas 20 wide and 60 high, it gets min(60, 32) * 0.68,
    // about 21.8.
    const double size =
        std::min(isUpright ? canvas.width() : canvas.height(), 1.6 * (isUpright ? canvas.height() : canvas.width())) *
        0.68;
    Point at = middle(canvas.box());
    if (recipe.isIn("lobby/pad/arrow-new/")) {  // it nods, one picture after the other
        // The name must begin with a digit from 1 to 4, or at() throws. Less 5, the four pictures
        // shift the arrow by -5, 1, 5 and 1, evenly round the middle.
        static constexpr std::array<double, 4> SHIFTS = {0, 6, 10, 6};
        at.y += SHIFTS.at(recipe.name()[0] - '1') - 5;
    }
    const Tone tone = recipe.tone("gold");
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        if (!recipe.has("right2")) return drawChevron(layer, at, size, turn, tone);
        // The pair shares one layer and so one shadow. At size 40 the two stand 12 to the left and
        // right of the middle.
        drawChevron(layer, {at.x - size * 0.3, at.y}, size, turn, tone);
        drawChevron(layer, {at.x + size * 0.3, at.y}, size, turn, tone);
    });
}

// The upper half of a head that points to the right.
void arrowHalf(Canvas& canvas, const Recipe& recipe) {
    const Colour colour = recipe.tone().top;
    // The slope falls from the top left corner to the tip at the bottom right, so the flat lower
    // side can meet the other half.
    canvas.fill(polygon({{0, 0}, {canvas.width(), canvas.height()}, {0, canvas.height()}}),
                across(colour.lighter(0.35), colour.darker(0.12)));
}

void check(Canvas& canvas, const Recipe& recipe) {
    const bool isOn = recipe.name() == "full" || recipe.name().ends_with("-on");
    const Form form = rounded(canvas.box().grown(-2), 8);
    drawWell(canvas, form);
    canvas.edge(form, isOn ? tone("green").top : SOFT.with(0.7), 2);
    if (isOn) drawSign(canvas, "check", canvas.box().grown(-5), tone("green").top.lighter(0.3));
}

}  // namespace art
