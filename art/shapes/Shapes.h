// All that can be drawn, by the words of the recipe table: shapes, which many pictures share, and scenes, which
// belong to one.
#pragma once

#include "art/drawing/Canvas.h"
#include "art/textures/Recipe.h"

namespace art {

using Draw = void (*)(Canvas&, const Recipe&);

Draw drawingOf(const Recipe& recipe);  // none when nobody draws its shape or scene yet: then it is a flat surface
Picture drawn(const Recipe& recipe, double scale);

// What a surface is made of, for shapes and scenes alike.
struct Raised {
    bool isDown = false, hasGloss = true, hasShadow = true;
    double lip = 4;
};
using Outline = std::function<Form(const Rectangle&)>;
void drawRaised(Canvas& canvas, const Outline& outline, const Rectangle& body, const Tone& tone,
                const Raised& how = {});
void drawSurface(Canvas& canvas, const Form& form, const Tone& tone, const Colour& edge = EDGE.with(0.7));
void drawWell(Canvas& canvas, const Form& form);
// A sign in one colour or gradient, in the middle of the box and as large as it goes.
void drawSign(Canvas& canvas, std::string_view name, const Rectangle& box, const Paint& paint);
void drawChevron(Canvas& canvas, Point centre, double size, double turn, const Paint& paint);  // 0 points right
void drawChip(Canvas& canvas, Point centre, double radius, const Colour& colour, const Colour& dashes = WHITE);
void drawCard(Canvas& canvas, std::string_view code, std::string_view deck = "");  // 84x118 at the origin
void drawCardBack(Canvas& canvas);

void drawThing(Canvas& canvas, const std::string& part, const Rectangle& box);  // as large as it goes
void drawRibbon(Canvas& canvas, const Rectangle& box, const Tone& tone);
void drawRoom(Canvas& canvas);  // fills the picture
void drawBust(Canvas& canvas, const Form& frame);
void drawBracelet(Canvas& canvas, const Rectangle& box, bool isOwned = true);

// Buttons.cpp
void button(Canvas& canvas, const Recipe& recipe);
void toggle(Canvas& canvas, const Recipe& recipe);
void switchBack(Canvas& canvas, const Recipe& recipe);
void switchHole(Canvas& canvas, const Recipe& recipe);
void switchHalf(Canvas& canvas, const Recipe& recipe);
void tab(Canvas& canvas, const Recipe& recipe);
void cell(Canvas& canvas, const Recipe& recipe);
void menuEntry(Canvas& canvas, const Recipe& recipe);
void emptySeat(Canvas& canvas, const Recipe& recipe);
void lobbyTile(Canvas& canvas, const Recipe& recipe);
// Surfaces.cpp
void flat(Canvas& canvas, const Recipe& recipe);
void page(Canvas& canvas, const Recipe& recipe);
void plaque(Canvas& canvas, const Recipe& recipe);
void well(Canvas& canvas, const Recipe& recipe);
void pillShape(Canvas& canvas, const Recipe& recipe);
void frame(Canvas& canvas, const Recipe& recipe);
void rule(Canvas& canvas, const Recipe& recipe);
void shade(Canvas& canvas, const Recipe& recipe);
void glowShape(Canvas& canvas, const Recipe& recipe);
void grid(Canvas& canvas, const Recipe& recipe);
void toast(Canvas& canvas, const Recipe& recipe);
void callout(Canvas& canvas, const Recipe& recipe);
void pointer(Canvas& canvas, const Recipe& recipe);
// Gauges.cpp
void track(Canvas& canvas, const Recipe& recipe);
void knob(Canvas& canvas, const Recipe& recipe);
void halfRing(Canvas& canvas, const Recipe& recipe);
void marks(Canvas& canvas, const Recipe& recipe);
void spinner(Canvas& canvas, const Recipe& recipe);
// Signs.cpp
void iconShape(Canvas& canvas, const Recipe& recipe);
void iconBox(Canvas& canvas, const Recipe& recipe);
void tabIcon(Canvas& canvas, const Recipe& recipe);
void portrait(Canvas& canvas, const Recipe& recipe);
void part(Canvas& canvas, const Recipe& recipe);  // Part.cpp
void glyph(Canvas& canvas, const Recipe& recipe);
void chevron(Canvas& canvas, const Recipe& recipe);
void arrowHalf(Canvas& canvas, const Recipe& recipe);
void check(Canvas& canvas, const Recipe& recipe);
// Chips.cpp
void chip(Canvas& canvas, const Recipe& recipe);
void chipSide(Canvas& canvas, const Recipe& recipe);
// Treasures.cpp
void thing(Canvas& canvas, const Recipe& recipe);
void goldBar(Canvas& canvas, const Recipe& recipe);
void splash(Canvas& canvas, const Recipe& recipe);
void tag(Canvas& canvas, const Recipe& recipe);
void ribbon(Canvas& canvas, const Recipe& recipe);
// Cards.cpp
void card(Canvas& canvas, const Recipe& recipe);

}  // namespace art
