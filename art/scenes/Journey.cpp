// The globe of the journey and what surrounds it.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

// A wheel of land that the client turns about its middle. Thirty places lie along its rim; outside it the picture is
// clear, so that no straight edge shows while it turns.
void journeyMap(Canvas& canvas, const Recipe&) {
    constexpr double RADIUS = 517, PATH = 494;  // no edge of the picture comes into the window
    const Point centre = {437.5, 528.5};
    const auto at = [&](double radius, double degrees) {
        const double angle = degrees * pi / 180;
        return Point{centre.x + radius * std::cos(angle), centre.y + radius * std::sin(angle)};
    };
    const auto hills = [&](double radius, double height, int waves, double phase) {
        std::vector<Point> rim;
        for (int degree = 0; degree < 360; ++degree)
            rim.push_back(at(radius + height * std::sin(waves * degree * pi / 180 + phase) +
                                 height * 0.4 * std::sin(2.7 * waves * degree * pi / 180),
                             degree));
        return polygon(rim);
    };
    const auto standing = [&](const std::string& glyph, double radius, double degrees, double size) {
        const Point foot = at(radius, degrees);
        canvas.placed(Matrix().rotate((degrees + 90) * pi / 180).translate(foot.x, foot.y), [&](Canvas&) {
            canvas.sticker(glyph, {-size / 2, -size, size, size});
        });
    };
    canvas.fill(disc(centre, RADIUS), Paint({{0, 0x2E7A66}, {0.82, 0x2E7A66}, {1, 0x4FB98F}}, Point{0.5, 0.5}, 0.5));
    canvas.fill(hills(472, 7, 17, 0), Colour(0x2A8A6A));
    canvas.fill(hills(452, 9, 13, 1), Colour(0x1F6F5E));
    canvas.fill(hills(410, 10, 11, 2), Colour(0x1C5A63));
    canvas.fill(hills(360, 12, 9, 3), Colour(0x24406B));
    canvas.fill(hills(300, 12, 7, 4), Colour(0x2A2F66));
    canvas.fill(disc(centre, 240), Colour(0x2A2250));
    static const std::vector<std::string> SIGHTS = {"🌲", "🏔️", "🌳", "🏕️", "🌲", "🏰",       "🌵", "🎡",
                                                    "🌳", "⛲",       "🌲", "🗼",       "🌴", "🏝️", "🌲", "🎪"};
    for (int i = 0; i < 48; ++i) {
        const bool isNear = i % 2;
        const double degrees = 200 + i * 4.9;
        standing(SIGHTS[(i * 5) % SIGHTS.size()], isNear ? 440 : 392, degrees, isNear ? 30 : 38);
    }
    const auto degreesOf = [](double place) { return 219.6 + 6.58 * place; };
    const double from = degreesOf(-2) * pi / 180, to = degreesOf(31) * pi / 180;
    canvas.stroke(arc(centre, PATH, from, to), BLACK.with(0.25), 20);
    canvas.stroke(arc(centre, PATH, from, to), Colour(0xE8CF9A), 15);
    for (int place = 0; place < 30; ++place) {
        const Point spot = at(PATH, degreesOf(place));
        const bool isLast = place % 10 == 9;
        canvas.fill(disc(spot, 15), isLast ? tone("gold").lip : Colour(0x5A5372));
        canvas.fill(disc(spot, 13), isLast ? Paint(tone("gold")) : Paint(Tone{0xF3EFFF, 0xB9B2DC, {}}));
        if (isLast)
            canvas.fill(star({0, 0}, 9).turned((degreesOf(place) + 90) * pi / 180, {0, 0}).moved(spot.x, spot.y),
                        WHITE);
    }
    canvas.edge(disc(centre, RADIUS), WHITE.with(0.35), 2);
}

void sky(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height();
    canvas.fill(box(canvas.box()), Paint({{0, 0x1E1850}, {0.6, 0x3A2F8B}, {1, 0x5A3F9B}}, Point{0, 0}, Point{1, 1}));
    for (int i = 0; i < 60; ++i) {
        const Point at = {std::fmod(i * 137.5, width), std::fmod(i * 61.8, height)};
        canvas.fill(star(at, 1.5 + 1.5 * (i % 4 == 0), 4, 0.35), WHITE.with(0.25 + 0.15 * (i % 4)));
    }
    canvas.fill(box({0, height - 1.5, width, 1.5}), WHITE.with(0.15));
}

// In the colour of the popup's lower part, with a quarter of a disc left clear.
void corner(Canvas& canvas, const Recipe&) {
    canvas.fill(box(canvas.box()), Colour(0x221B43));
    canvas.cut(disc({canvas.width(), 0}, canvas.width()));
}

}  // namespace art
