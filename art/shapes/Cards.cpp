// The three decks and the back. Faces stay readable at a third of their size, so they carry nothing but their value.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

namespace art {

namespace {

constexpr double WIDTH = 84, HEIGHT = 118;
constexpr Rectangle BODY = {1, 1, WIDTH - 2, HEIGHT - 2};  // the clear edge keeps tilted cards smooth
constexpr double RADIUS = 8;

struct Deck {
    Tone face;
    Colour edge, black, red;
};

const Deck PLAIN = {{0xFBF8F1, 0xFBF8F1, {}}, 0xD9D2C3, INK, SUIT_RED};
const Deck NIGHT = {{0x2A2250, 0x151029, {}}, EDGE, 0xE9E3FF, 0xFF9A3D};

Form rankForm(char rank) {
    if (rank != 'T') return text(std::string(1, rank), 42).moved(11, 42);
    return text("10", 42).transformed(Matrix().scale(0.88, 1)).moved(9, 42);
}

// The lower right corner of its ink lies there.
Form largeSuit(char letter, double size) {
    const Form form = suit(letter, size);
    const Rectangle ink = form.bounds();
    return form.moved(WIDTH - 11 - ink.right(), HEIGHT - 11 - ink.bottom());
}

void crown(Canvas& canvas, const Rectangle& over) {
    canvas.fill(icon("crown", around({middle(over).x, over.y - 9}, 32, 20)), tone("gold").darker(0.1));
}

}  // namespace

void drawCard(Canvas& canvas, std::string_view code, std::string_view deckName) {
    const Deck& deck = deckName == "night" ? NIGHT : PLAIN;
    const Form body = rounded(BODY, RADIUS);
    const char rank = code[0], letter = code[1];
    const Colour& ink = letter == 'h' || letter == 'd' ? deck.red : deck.black;
    canvas.fill(body, deck.face);
    canvas.edge(body, deck.edge);
    canvas.fill(rankForm(rank), ink);
    const Form small = suit(letter, 25);
    canvas.fill(small.moved(11 - small.bounds().x, 66), ink);

    const bool isPicture = rank == 'J' || rank == 'Q' || rank == 'K';
    if (deckName == "night" && isPicture) return canvas.sticker("🎃", {WIDTH - 11 - 44, HEIGHT - 11 - 46, 44, 46});
    const Form large = largeSuit(letter, deckName == "gold" ? 50 : 58);
    canvas.fill(large, ink);
    if (deckName != "gold") return;
    crown(canvas, large.bounds());
    canvas.edge(body, tone("gold"), 4);
}

void drawCardBack(Canvas& canvas) {
    canvas.fill(rounded(BODY, RADIUS), Paint({{0, 0x7A4BD0}, {1, 0x43278F}}, Point{0, 0}, Point{1, 1}));
    canvas.edge(rounded(BODY.grown(-5), 5), WHITE.with(0.5));
    canvas.fill(textAround("♠", middle(BODY), 40, Face::SUITS), WHITE.with(0.55));
}

void card(Canvas& canvas, const Recipe& recipe) {
    if (recipe.has("back")) return drawCardBack(canvas);
    drawCard(canvas, recipe.name(), recipe.colour);
}

}  // namespace art
