// The three decks and the back. Faces stay readable at a third of their size, so they carry nothing but their value.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

namespace art {

namespace {

// Fixed sizes, whatever the canvas measures: all places in drawCard count on them.
constexpr double WIDTH = 84, HEIGHT = 118;
constexpr Rectangle BODY = {1, 1, WIDTH - 2, HEIGHT - 2};  // the clear edge keeps tilted cards smooth
constexpr double RADIUS = 9;

// suits is only the front of a part's name. The suit letter goes behind it: h gives suits/h in the
// plain deck and suits/night-h in the night one.
struct Deck {
    Paint paper, edge, black, red;
    std::string_view suits;
};

const Deck PLAIN = {Paint({{0, 0xFFFEFA}, {1, 0xF1E9DA}}, Point{0, 0}, Point{0.35, 1}), Colour(0xD8D0DC),
                    down(0x3A3152, 0x171022), down(0xEE4A5C, 0xB81F3E), "suits/"};
const Deck NIGHT = {Paint({{0, 0x3E2F78}, {1, 0x150D30}}, Point{0, 0}, Point{0.35, 1}), Colour(0x8F7CE0),
                    down(0xFFFFFF, 0xB9A6F0), down(0xFFC45A, 0xF0762A), "suits/night-"};

// Above the small suit, and centred on it.
Form rankForm(char rank) {
    const Form form = text(rank == 'T' ? "10" : std::string(1, rank), 40);
    const Matrix narrower = rank == 'T' ? Matrix().scale(0.84, 1) : Matrix();
    // Measured after the narrowing, which changes both the left edge and the width of the ink. Ink
    // from 2 to 22 is moved by 25 - 10 - 2 = 13, so it spans 15 to 35 with its middle at 25.
    const Rectangle ink = form.transformed(narrower).bounds();
    return form.transformed(narrower).moved((rank == 'T' ? 27 : 25) - ink.width / 2 - ink.x, 42);
}

}  // namespace

void drawCard(Canvas& canvas, std::string_view code, std::string_view deckName) {
    const Deck& deck = deckName == "night" ? NIGHT : PLAIN;
    const Form body = rounded(BODY, RADIUS);
    // Needs two characters, such as Th: the rank, then the suit in lower case.
    const char rank = code[0], letter = code[1];
    const std::string suit = std::string(deck.suits) + letter;
    canvas.fill(body, deck.paper);
    canvas.edge(body, deck.edge, 1);
    canvas.fill(rankForm(rank), letter == 'h' || letter == 'd' ? deck.red : deck.black);
    canvas.part(suit, around({25, 62}, 22, 22));

    const bool isPicture = rank == 'J' || rank == 'Q' || rank == 'K';
    const Point large = {55, 87};
    // The lantern takes the place of both the large suit and the crown, hence the early return.
    if (deckName == "night" && isPicture) return canvas.part("suits/lantern", around({54, 86}, 44, 44));
    canvas.part(suit, around(large, 44, 44));
    if (isPicture) canvas.part("suits/crown", around({55, 57}, 28, 22));
    if (deckName == "gold") canvas.edge(body, tone("gold"), 4);
}

void drawCardBack(Canvas& canvas) { canvas.part("cards/back", {0, 0, WIDTH, HEIGHT}); }

void card(Canvas& canvas, const Recipe& recipe) {
    // Asked first, so that the name of a back is not read as rank and suit.
    if (recipe.has("back")) return drawCardBack(canvas);
    drawCard(canvas, recipe.name(), recipe.colour);
}

}  // namespace art
