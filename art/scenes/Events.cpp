// The daily events. Each has a sign of its own; what stands round it is the same for all.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

#include "platform/base/Numbers.h"

namespace art {

using std::numbers::pi;

namespace {

std::string signOf(const Recipe& recipe) { return std::string(recipe.text("sign", "🎁")); }

int numberIn(const Recipe& recipe) {
    const std::string_view name = recipe.name();
    return base::toInt32(base::toNumber(name.substr(name.find_last_not_of("0123456789") + 1)));
}

void lit(Canvas& canvas, const std::string& sign, Point centre, double size) {
    canvas.shine(disc(centre, size), warmth(0.55));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.sticker(sign, around(centre, size, size)); });
}

// Small and faint, all over the ground.
void scattered(Canvas& canvas, const std::string& sign, const Rectangle& box) {
    canvas.faded(0.14, [&](Canvas&) {
        for (int i = 0; i < 22; ++i) {
            const Point at = {box.x + std::fmod(i * 0.618 + 0.1, 1.0) * box.width, box.y + (i + 0.5) / 22 * box.height};
            const Matrix place = Matrix().rotate(std::sin(i * 2.1) * 0.5).translate(at.x, at.y);
            canvas.placed(place, [&](Canvas&) { canvas.sticker(sign, around({0, 0}, 44, 44)); });
        }
    });
}

// What is done, what comes next, and the rest.
void station(Canvas& canvas, Point at, double radius, int place, int done) {
    const bool isDone = place < done, isNext = place == done;
    if (isNext) canvas.shine(disc(at, radius * 2.4), warmth(0.7));
    canvas.shadow(disc(at, radius), SMALL);
    canvas.fill(disc(at, radius), isDone ? tone("green") : isNext ? tone("gold") : tone("panel2"));
    canvas.edge(disc(at, radius), isDone || isNext ? WHITE.with(0.6) : EDGE, 2);
    const double size = radius * 1.1;
    if (isDone) return canvas.fill(icon("check", around(at, size, size)), WHITE);
    canvas.fill(textAround(std::to_string(place + 1), at, radius * 0.8), isNext ? DARK_TEXT : SOFT);
}

}  // namespace

void eventBack(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    const bool isBanner = box.height < 400;  // above the list of missions
    drawPopupGold(canvas, box);
    canvas.clipped(rounded(box.grown(-3), 21), [&](Canvas&) { scattered(canvas, signOf(recipe), box); });
    const double size = recipe.number("size", 0.27);  // of the sign; none under a road, which brings it along
    if (!isBanner && size > 0)
        lit(canvas, signOf(recipe), {middle(box).x, box.height * (0.105 + size / 2)}, box.height * size);
}

// The lower part is dark for its state and the time that is left.
void eventButton(Canvas& canvas, const Recipe& recipe) {
    const Rectangle body = {5, 2, canvas.width() - 10, canvas.height() - 5};
    const double dark = body.height * 0.39;
    const Form form = rounded(body, 18);
    canvas.shadow(form, SMALL);
    canvas.fill(form, tone("violet"));
    canvas.clipped(form, [&](Canvas&) {
        canvas.shine(disc({middle(body).x, body.y + 42}, 84), warmth(0.55));
        canvas.fill(box({body.x, body.bottom() - dark, body.width, dark}), ROOM_SHADE.with(0.75));
    });
    canvas.edge(form, tone("gold"), 2);
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.sticker(signOf(recipe),
                      around({middle(body).x, body.y + (body.height - dark) / 2}, 84, body.height * 0.52));
    });
}

// Lies on the button of the table: the grey one below, the bright one grows over it from below.
void eventForm(Canvas& canvas, const Recipe& recipe) {
    const bool isEmpty = recipe.name().starts_with("form-bg") || recipe.id.find("disableGameButton") != recipe.id.npos;
    const double size = canvas.width() * 0.56;
    const auto draw = [&](Canvas& layer) {
        layer.sticker(signOf(recipe), around({layer.width() / 2, layer.height() / 2 - 1}, size, size));
    };
    if (isEmpty) return canvas.faded(0.55, [&](Canvas&) { canvas.greyed(draw); });
    draw(canvas);
}

static void choiceCard(Canvas& canvas, const std::string& sign, bool isChosen, bool isDull) {
    const Rectangle body = canvas.box().grown(-9);
    const Form form = rounded(body, 20);
    canvas.shadow(form, UNDER_BUTTON);
    canvas.fill(form, isDull ? tone("panel2") : tone("violet"));
    canvas.edge(form, isChosen ? Paint(tone("gold")) : Paint(EDGE), isChosen ? 4 : 2);
    canvas.faded(isDull ? 0.45 : 1, [&](Canvas&) { lit(canvas, sign, middle(body), body.height * 0.6); });
    if (!isChosen) return;
    const Point at = {body.right() - 22, body.y + 22};
    canvas.fill(disc(at, 19), tone("green"));
    canvas.fill(icon("check", around(at, 22, 22)), WHITE);
}

void eventChoice(Canvas& canvas, const Recipe& recipe) {
    static const std::string SIGNS[] = {"♠️", "♥️"};
    const std::string_view name = recipe.name();
    choiceCard(canvas, SIGNS[numberIn(recipe) - 1], name.starts_with("choose_true"), name.starts_with("choose_false"));
}

// Two teams side by side; the chosen one is lit.
void eventMatch(Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height();
    const int chosen = recipe.name() == "choose_no" ? 0 : numberIn(recipe);
    for (int side = 1; side <= 2; ++side) {
        const Rectangle body = {side == 1 ? 4 : width / 2 + 24, 6, width / 2 - 28, height - 22};
        const Form form = rounded(body, 18);
        const bool isDull = chosen && chosen != side;
        canvas.shadow(form, UNDER_BUTTON);
        canvas.fill(form, isDull ? tone("panel2") : tone(side == 1 ? "blue" : "red"));
        canvas.edge(form, chosen == side ? Paint(tone("gold")) : Paint(WHITE.with(0.3)), chosen == side ? 4 : 1.5);
        canvas.faded(isDull ? 0.4 : 1, [&](Canvas&) { lit(canvas, side == 1 ? "👕" : "🎽", middle(body), 120); });
    }
    canvas.shadowed(SMALL, [&](Canvas& layer) { layer.sticker("⚽", around({width / 2, height / 2 - 6}, 58, 58)); });
}

void eventHint(Canvas& canvas, const Recipe&) {
    const double y = canvas.height() / 2, width = canvas.width();
    for (const double x : {width * 0.25, width * 0.75}) drawChevron(canvas, {x, y}, 15, pi / 2, GOLD);
    canvas.fill(box({0, y - 1, width * 0.2, 2}), across(GOLD.with(0), GOLD));
    canvas.fill(box({width * 0.3, y - 1, width * 0.4, 2}), GOLD);
    canvas.fill(box({width * 0.8, y - 1, width * 0.2, 2}), across(GOLD, GOLD.with(0)));
}

// Eight stations in a gentle wave, with the sign where the player stands.
void eventStep(Canvas& canvas, const Recipe& recipe) {
    const int done = numberIn(recipe), count = std::max(8, done + 1);
    const double width = canvas.width(), height = canvas.height();
    const auto at = [&](double place) {
        return Point{width * (0.09 + 0.82 * place / (count - 1)), height * (0.62 + 0.12 * std::sin(place * 1.3))};
    };
    Form road = Form().moveTo(at(0));
    for (double place = 0.1; place <= count - 1; place += 0.1) road.lineTo(at(place));
    canvas.stroke(road, BLACK.with(0.35), 16);
    canvas.stroke(road, Colour(0xE8CF9A), 9);
    for (int place = 0; place < count; ++place) station(canvas, at(place), 24, place, done);
    const Point here = at(done);
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        layer.sticker(signOf(recipe), around({here.x, here.y - 88}, 100, 100));
    });
}

namespace {

// Where the marker rests after each mission, in half units of the popup. The roads run through these places.
struct Road {
    Point shift;  // from there to the middle of the marker
    std::vector<Point> places;
};
const std::map<std::string_view, Road> ROADS = {
    {"independenceDay_1", {{-18.5, 11}, {{250, 297},  {228, 329},  {189, 369},  {182, 422},  {275, 440},  {384, 397},
                                         {494, 390},  {578, 420},  {694, 363},  {729, 282},  {836, 238},  {911, 274},
                                         {986, 285},  {1067, 309}, {1131, 362}, {1197, 420}, {1269, 442}, {1336, 432},
                                         {1405, 390}, {1480, 325}, {1550, 303}, {1625, 316}}}},
    {"olympicGames_1", {{-100.5, -16}, {{351, 275},  {360, 327},  {400, 394},  {461, 404},  {529, 412},  {598, 388},
                                        {660, 353},  {750, 362},  {750, 431},  {860, 433},  {960, 382},  {993, 449},
                                        {1079, 450}, {1147, 455}, {1214, 430}, {1283, 427}, {1379, 424}, {1396, 352},
                                        {1479, 337}, {1558, 331}, {1643, 386}, {1732, 397}}}},
    {"columbusDay_1", {{-105, -20}, {{307, 173},  {315, 251},  {383, 313},  {459, 309},  {544, 302},  {629, 272},
                                     {692, 282},  {764, 343},  {807, 424},  {901, 489},  {1011, 465}, {1081, 347},
                                     {1167, 284}, {1238, 338}, {1285, 441}, {1393, 492}, {1489, 448}, {1589, 398},
                                     {1704, 394}, {1745, 341}, {1769, 252}, {1770, 188}}}},
};

// Bends through all points without a corner.
Form smooth(const std::vector<Point>& points) {
    Form form = Form().moveTo(points.front());
    const auto at = [&](std::ptrdiff_t i) { return points[std::clamp<std::ptrdiff_t>(i, 0, std::ssize(points) - 1)]; };
    for (std::ptrdiff_t i = 0; i + 1 < std::ssize(points); ++i) {
        const Point before = at(i - 1), from = at(i), to = at(i + 1), after = at(i + 2);
        form.curveTo({from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6},
                     {to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6}, to);
    }
    return form;
}

}  // namespace

// Stands in the middle of the popup, 857 wide, at its upper edge.
void eventRoad(Canvas& canvas, const Recipe& recipe) {
    const int done = numberIn(recipe);
    const std::string folder = recipe.id.substr(0, recipe.id.find("/L/"));
    const auto road = ROADS.find(std::string_view(folder).substr(folder.rfind('/') + 1));
    if (road == ROADS.end()) return eventStep(canvas, recipe);
    std::vector<Point> places;
    for (const Point& place : road->second.places)
        places.push_back(
            {place.x / 2 + road->second.shift.x + (canvas.width() - 857) / 2, place.y / 2 + road->second.shift.y});
    canvas.stroke(smooth(places), BLACK.with(0.35), 30);
    canvas.stroke(smooth(places), Colour(0xE8CF9A), 22);
    canvas.dashes(smooth(places), WHITE.with(0.8), 2, 9, 9);
    for (int step = 0; step < 7; ++step) station(canvas, places[3 * step + 3], 15, step, done);
    const Point goal = places.back();
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.sticker(signOf(recipe), around({goal.x + 10, goal.y - 52}, 64, 64));
    });
}

void eventLadder(Canvas& canvas, const Recipe& recipe) {
    const int done = numberIn(recipe);
    const double height = canvas.height(), x = canvas.width() / 2;
    for (const double side : {-44.0, 44.0})
        canvas.fill(rounded({x + side - 6, 20, 12, height - 30}, 6), tone("gold-dark"));
    for (int rung = 0; rung < 10; ++rung) {
        const double y = height - 40 - rung * 32;
        canvas.fill(rounded({x - 44, y - 5, 88, 10}, 5), rung < done ? tone("gold") : tone("grey"));
    }
    const double y = height - 40 - std::clamp(done - 1, 0, 9) * 32;
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.sticker(signOf(recipe), around({x, y - 40}, 76, 76)); });
}

void eventWin(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    drawPopupGold(canvas, box);
    canvas.clipped(rounded(box.grown(-3), 21), [&](Canvas&) { scattered(canvas, signOf(recipe), box); });
    lit(canvas, signOf(recipe), {middle(box).x, 84}, 116);
}

void eventPrize(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    canvas.fill(ellipse(box), warmth(0.5));
    const int size = std::clamp(numberIn(recipe), 1, 6);
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { drawHeap(layer, {8, 70, box.width - 16, 150}, size); });
}

void eventStars(Canvas& canvas, const Recipe& recipe) {
    const int count = std::clamp(numberIn(recipe), 1, 7);
    drawRibbon(canvas, {4, 18, canvas.width() - 8, 62}, tone("red"));
    for (int i = 0; i < count; ++i) {
        const Point at = {canvas.width() / 2 + (i - (count - 1) / 2.0) * 29, 43};
        canvas.fill(star(at, 13, 5, 0.5), tone("gold"));
    }
}

void eventReward(Canvas& canvas, const Recipe& recipe) {
    drawSurface(canvas, rounded(canvas.box().grown(-3), 16), tone("violet"), GOLD);
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        drawHeap(layer, {14, 14, 130, 76}, 4);
        layer.sticker(signOf(recipe), {160, 14, 100, 76});
    });
}

void eventChest(Canvas& canvas, const Recipe& recipe) {
    drawPopupGold(canvas, canvas.box());
    canvas.shine(disc({canvas.width() / 2, 190}, 200), warmth(0.6));
    drawChest(canvas, around({canvas.width() / 2, 190}, 280, 220), static_cast<int>(recipe.number("chest", 1)));
}

// Seven rows at the right, one for each place; the result stands at the left.
void eventPlaces(Canvas& canvas, const Recipe& recipe) {
    drawPopup(canvas, canvas.box(), tone("gold"), 96);
    drawWell(canvas, rounded({38, 150, 310, 270}, 16));
    for (int place = 0; place < 7; ++place) {
        const Rectangle row = {376, 180 + 35.0 * place, 283, 33};
        canvas.fill(rounded(row, 8), place % 2 ? WELL.with(0.35) : WELL.with(0.6));
        canvas.fill(disc({row.x + 20, middle(row).y}, 12),
                    place < 3 ? tone(std::array{"gold", "silver", "bronze"}[place]) : tone("violet"));
        canvas.fill(textAround(std::to_string(place + 1), {row.x + 20, middle(row).y}, 11), place ? WHITE : DARK_TEXT);
        canvas.shadowed(SMALL, [&](Canvas& layer) {
            drawHeap(layer, {row.right() - 80, row.y + 2, 60, 29}, std::max(1, 5 - place));
        });
    }
    canvas.shadowed(SMALL, [&](Canvas& layer) { layer.sticker(signOf(recipe), {26, 10, 80, 76}); });
}

void eventLock(Canvas& canvas, const Recipe&) {
    drawSurface(canvas, rounded(canvas.box(), 16), tone("panel2"));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        layer.fill(icon("lock", around(middle(layer.box()), 120, 130)), tone("gold"));
    });
}

// Frames one of the rows.
void eventPointer(Canvas& canvas, const Recipe&) {
    const Rectangle row = around(middle(canvas.box()), canvas.width() - 4, 37);
    canvas.shadow(rounded(row, 10), {0, 5, 0.9, GOLD});
    canvas.cut(rounded(row, 10));
    canvas.edge(rounded(row, 10), tone("gold"), 3);
    drawChevron(canvas, {row.x + 54, middle(row).y}, 16, 0, tone("gold"));
}

void parade(Canvas& canvas, const Recipe&) {
    static const std::vector<std::string> MARCHERS = {"🎺", "🥁", "🎷", "🎈", "🚒", "🎉", "🚜", "🎊", "🚓", "🎺"};
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        for (std::size_t i = 0; i < MARCHERS.size(); ++i)
            layer.sticker(MARCHERS[i], around({40 + 80.0 * i, 62 - 6 * std::sin(i * 1.9)}, 74, 84));
    });
}

}  // namespace art
