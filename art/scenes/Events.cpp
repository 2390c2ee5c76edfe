// The daily events. Each has a sign of its own; what stands round it is the same for all.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

#include "platform/base/Numbers.h"

#include <fmt/format.h>

namespace art {

using std::numbers::pi;

namespace {

std::string signOf(const Recipe& recipe) { return "events/" + std::string(recipe.text("sign", "coin")); }

int numberIn(const Recipe& recipe) {
    const std::string_view name = recipe.name();
    // "prize12" gives 12. In a name of digits alone nothing is found, and npos + 1 wraps to 0,
    // which takes the whole name. A name that ends in no digit passes an empty text to toNumber.
    return base::toInt32(base::toNumber(name.substr(name.find_last_not_of("0123456789") + 1)));
}

void lit(Canvas& canvas, const std::string& sign, Point centre, double size) {
    // The light comes first to lie behind the sign; its disc is twice as wide as the sign.
    canvas.shine(disc(centre, size), warmth(0.55));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.part(sign, around(centre, size, size)); });
}

}  // namespace

// Lies on the button of the table: the grey one below, the bright one grows over it from below.
void eventForm(Canvas& canvas, const Recipe& recipe) {
    const bool isEmpty = recipe.name().starts_with("form-bg") || recipe.id.find("disableGameButton") != recipe.id.npos;
    const double size = canvas.width() * 0.66;
    // Measures the layer that it is given and not the canvas, since it draws both directly and
    // through greyed.
    const auto draw = [&](Canvas& layer) {
        layer.part(signOf(recipe), around({layer.width() / 2, layer.height() / 2 - 1}, size, size));
    };
    // The sign is turned grey first, and the grey result is then faded as a whole.
    if (isEmpty) return canvas.faded(0.55, [&](Canvas&) { canvas.greyed(draw); });
    draw(canvas);
}

static void choiceCard(Canvas& canvas, char suit, bool isChosen, bool isDull) {
    // The 9 left free on each side take the shadow.
    const Rectangle body = canvas.box().grown(-9);
    const Form form = rounded(body, 20);
    canvas.shadow(form, UNDER_BUTTON);
    canvas.fill(form, isDull ? tone("panel2") : tone("violet"));
    // Both branches are wrapped in Paint because the conditional operator needs one common type.
    canvas.edge(form, isChosen ? Paint(tone("gold")) : Paint(EDGE), isChosen ? 4 : 2);
    canvas.faded(isDull ? 0.45 : 1, [&](Canvas&) {
        canvas.shine(disc(middle(body), body.height * 0.6), warmth(0.55));
        // The parameter hides the function of the same name, hence art::. The size of 100 has no
        // effect on the result, as the form is fitted to 0.6 of the body's height.
        const Form sign = art::suit(suit, 100).fitted(around(middle(body), body.height * 0.6, body.height * 0.6));
        canvas.shadowed(UNDER_BUTTON,
                        [&](Canvas& layer) { layer.fill(sign, suit == 's' ? tone("card") : tone("red")); });
    });
    if (!isChosen) return;
    // The disc has a radius of 19 and its centre is 22 from both edges, so 3 of the card stay
    // visible round the mark.
    const Point at = {body.right() - 22, body.y + 22};
    canvas.fill(disc(at, 19), tone("green"));
    drawSign(canvas, "check", around(at, 28, 28), WHITE);
}

void eventChoice(Canvas& canvas, const Recipe& recipe) {
    const std::string_view name = recipe.name();
    // The name must end in 1 for spades or 2 for hearts, as the number is the place in this text.
    // With neither beginning the card is plain: not chosen and not dull.
    choiceCard(canvas, "sh"[numberIn(recipe) - 1], name.starts_with("choose_true"), name.starts_with("choose_false"));
}

// Two teams side by side; the chosen one is lit.
void eventMatch(Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height();
    // 0 means that no choice has been made, and then neither side is dulled. Other names must end
    // in the number of the team.
    const int chosen = recipe.name() == "choose_no" ? 0 : numberIn(recipe);
    for (int side = 1; side <= 2; ++side) {
        // At a width of 400 the left body runs from 4 to 176 and the right one from 224 to 396,
        // which leaves a gap of 48 round the middle.
        const Rectangle body = {side == 1 ? 4 : width / 2 + 24, 6, width / 2 - 28, height - 22};
        const Form form = rounded(body, 18);
        const bool isDull = chosen && chosen != side;
        canvas.shadow(form, UNDER_BUTTON);
        canvas.fill(form, isDull ? tone("panel2") : tone(side == 1 ? "blue" : "red"));
        canvas.edge(form, chosen == side ? Paint(tone("gold")) : Paint(WHITE.with(0.3)), chosen == side ? 4 : 1.5);
        canvas.faded(isDull ? 0.4 : 1,
                     [&](Canvas&) { lit(canvas, fmt::format("events/jersey-{}", side), middle(body), 150); });
    }
    // Comes after both bodies because it is 70 wide and overlaps them on either side of the gap.
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.part("events/euro2016", around({width / 2, height / 2 - 6}, 70, 70));
    });
}

void eventHint(Canvas& canvas, const Recipe&) {
    const double y = canvas.height() / 2, width = canvas.width();
    // The chevrons stand in the breaks of the line: at a width of 200 it runs from 0 to 40, 60 to
    // 140 and 160 to 200, and they are at 50 and 150. The outer pieces fade towards the edges.
    for (const double x : {width * 0.25, width * 0.75}) drawChevron(canvas, {x, y}, 15, pi / 2, GOLD);
    canvas.fill(box({0, y - 1, width * 0.2, 2}), across(GOLD.with(0), GOLD));
    canvas.fill(box({width * 0.3, y - 1, width * 0.4, 2}), GOLD);
    canvas.fill(box({width * 0.8, y - 1, width * 0.2, 2}), across(GOLD, GOLD.with(0)));
}

void eventWin(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    drawPopupGold(canvas, box);
    lit(canvas, signOf(recipe), {middle(box).x, 92}, 150);
}

void eventPrize(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    canvas.fill(ellipse(box), warmth(0.5));
    // Numbers outside the range take the nearest pile, so a 9 is drawn as pile 6.
    const int size = std::clamp(numberIn(recipe), 1, 6);
    drawThing(canvas, "piles/" + std::to_string(size), {8, 70, box.width - 16, 150});
}

// The chips are written above it, and a discount on its seal.
void eventBox(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    drawThing(canvas, std::string(recipe.text("prize")), {10, 50, box.width - 20, box.height - 50});
    if (recipe.text("discount") == "yes") canvas.part("store/seal-gold", around({middle(box).x, 175}, 110, 110));
}

// What a step of a road has brought, before a piece of its scene. The lower part belongs to the amount and the button.
void eventRoadWon(Canvas& canvas, const Recipe& recipe) {
    struct View {
        double left;  // of the scene
        std::string_view who;
        Rectangle place;
    };
    // A left of -355 shows the scene from its x = 355 on. The parade is 1700 wide and starts at
    // -1307, so it ends at 393 and the greater part of it lies outside to the left.
    static const std::map<std::string_view, View> VIEWS = {
        {"independenceDay", {-355, "event-car/car", {66, 95, 248, 224}}},
        {"olympicGames", {-540, "event-runner/car", {113, 85, 168, 229}}},
        {"columbusDay", {-795, "event-ships/pointer2", {35, 74, 319, 319}}},
        {"laborDay", {-795, "event-parade/parade", {-1307, 71, 1700, 244}}},
        {"heroMove", {-480, "event-heroes/hero1", {67, 72, 243, 243}}}};
    constexpr Colour GROUND(0x140B42);
    const std::string event(recipe.text("sign"));
    // An event without an entry throws here, before anything is drawn.
    const auto& [left, who, place] = VIEWS.at(event);
    const Rectangle box = canvas.box();
    const Form body = rounded(box.grown(-1), 22);
    canvas.clipped(body, [&](Canvas&) {
        const bool isTall = event == "heroMove";
        canvas.part("event-" + event + "/ground",
                    isTall ? Rectangle{left, -69, 1349, 852} : Rectangle{left, -18, 1497, 447});
        canvas.shine(disc({middle(box).x, 196}, 230), warmth(0.6));
        // The scene sinks into the ground colour between 280 and 350, and below that the ground is
        // solid. The figure and the pile follow later and are not covered by it. The local box
        // hides the function, hence art::.
        canvas.fill(art::box({0, 280, box.width, 70}), down(GROUND.with(0), GROUND));
        canvas.fill(art::box({0, 350, box.width, box.height - 350}), GROUND);
        canvas.part(who, place);
        drawThing(canvas, "piles/" + std::to_string(std::clamp(numberIn(recipe), 1, 6)), {75, 296, 241, 80});
    });
    // Follows the clip, which would cut off the outer half of the line.
    canvas.edge(body, gilding(), 4);
}

void eventStars(Canvas& canvas, const Recipe& recipe) {
    const int count = recipe.has("empty") ? 0 : std::clamp(numberIn(recipe), 1, 7);  // the game writes on it
    drawRibbon(canvas, {4, 18, canvas.width() - 8, 62}, tone("red"));
    for (int i = 0; i < count; ++i) {
        // The row is centred for any count: three stars stand at -29, 0 and 29 from the middle,
        // two at -14.5 and 14.5.
        const Point at = {canvas.width() / 2 + (i - (count - 1) / 2.0) * 29, 43};
        canvas.fill(star(at, 13, 5, 0.5), tone("gold"));
    }
}

void eventReward(Canvas& canvas, const Recipe& recipe) {
    drawSurface(canvas, rounded(canvas.box().grown(-3), 16), tone("violet"), GOLD);
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        drawThing(layer, "piles/4", {14, 14, 130, 76});
        layer.part(signOf(recipe), {160, 8, 100, 86});
    });
}

// What an event asks for and brings, in figures and signs that need no words.

namespace {

// Which end of the figure stays at the given x: with RIGHT the figure ends there, so a column of
// amounts is flush on that side.
enum class Align { LEFT, CENTRE, RIGHT };

void drawFigure(Canvas& canvas, const std::string& figure, Point middle, double size, const Paint& paint,
                Align align = Align::CENTRE) {
    const Form form = text(figure, size);
    // The visible outline decides the horizontal place: a centred figure 100 wide at x = 350
    // starts at 300. The height depends on the size alone, so a comma that hangs lower does not
    // lift its figure above the others of a row.
    const Rectangle ink = form.bounds();
    const double part = align == Align::LEFT ? 0 : align == Align::CENTRE ? 0.5 : 1;
    const Form placed = form.moved(middle.x - ink.x - part * ink.width, middle.y + size * 0.36);
    canvas.shadowed(SMALL, [&](Canvas& layer) { layer.fill(placed, paint); });
}

std::string grouped(std::string_view number) {
    std::string result(number);
    // Goes from the right, so a comma put in does not move the places still to come: 1234567
    // becomes 1234,567 and then 1,234,567. It counts characters and expects bare digits; up to
    // three stay as they are.
    for (std::size_t end = result.size(); end > 3; end -= 3) result.insert(end - 3, ",");
    return result;
}

void drawGround(Canvas& canvas, std::string_view event) {
    canvas.part("event-" + std::string(event) + "/ground", canvas.box());
}

// What a completed mission brings, on a plate of any size.
void drawRewards(Canvas& canvas, const Recipe& recipe, Point corner, double width) {
    const Form plate = rounded({0, 0, 500, 54}, 16);
    // The x values belong to a plate 500 wide. The last figure is in hours, 24 for each unit of
    // the text, so 2 gives 48.
    const struct {
        std::string sign, figure;
        double x;
    } rewards[]{{"events/coin", grouped(recipe.text("chips")), 28},
                {"piles/3", fmt::format("+{}%", recipe.text("profit")), 206},
                {"prizes/crown", fmt::format("{} h", 24 * base::toNumber(recipe.text("vip"))), 364}};
    // Scaled before it is moved, so the corner is in units of the canvas. A width of 360 gives a
    // scale of 0.72 and a plate about 39 high.
    canvas.placed(Matrix().scale(width / 500, width / 500).translate(corner.x, corner.y), [&](Canvas&) {
        canvas.shadow(plate, SMALL);
        canvas.fill(plate, Colour(0x1A0F4A).with(0.9));
        canvas.edge(plate, GOLD.with(0.7), 1.5);
        for (const auto& [sign, figure, x] : rewards) {
            drawThing(canvas, sign, {x, 7, 46, 40});
            drawFigure(canvas, figure, {x + 54, 27}, 25, GOLD, Align::LEFT);
        }
    });
}

}  // namespace

// A higher status gets more for the same price.
void eventOffer(Canvas& canvas, const Recipe& recipe) {
    drawGround(canvas, "buyNow");
    drawFigure(canvas, grouped(recipe.text("chips")) + "+", {350, 113}, 66, GOLD);
    // Its middle is (350, 173), the point on which the price is centred below.
    const Form tag = rounded({284, 151, 132, 44}, 23);
    canvas.shadow(tag, UNDER_BUTTON);
    canvas.fill(tag, tone("violet"));
    canvas.edge(tag, tone("gold"), 2);
    drawFigure(canvas, std::string(recipe.text("price")), {350, 173}, 27, WHITE);
}

void eventBurstReward(Canvas& canvas, const Recipe& recipe) {
    drawGround(canvas, "missionBurst");
    drawRewards(canvas, recipe, {100, 272}, 500);
}

void eventChest(Canvas& canvas, const Recipe& recipe) {
    drawPopupGold(canvas, canvas.box());
    canvas.shine(disc({canvas.width() / 2, 190}, 200), warmth(0.6));
    drawThing(canvas, "prizes/chest-" + std::string(recipe.text("chest")), around({canvas.width() / 2, 190}, 280, 220));
    // Without chips there is no plate, even when the recipe has a profit or a status.
    if (!recipe.text("chips").empty()) drawRewards(canvas, recipe, {(canvas.width() - 360) / 2, 340}, 360);
}

// The frame of the player's own row has its arrow behind the number of the place.
void eventContest(Canvas& canvas, const Recipe& recipe) {
    constexpr double FIRST = 196.5, ROW = 35;
    drawGround(canvas, "tableReward");
    // Two lists in step: the first prize belongs to the first amount. The rows are counted by the
    // amounts, so there must be at least as many prizes.
    const auto won = base::split(recipe.text("won"), "|"), prize = base::split(recipe.text("prize"), "|");
    for (std::size_t i = 0; i < won.size(); ++i) {
        const double y = FIRST + ROW * static_cast<double>(i);
        drawFigure(canvas, "≥ " + grouped(won[i]), {440, y}, 15, WHITE, Align::LEFT);
        drawThing(canvas, "events/coin", {543, y - 9, 18, 18});
        drawFigure(canvas, grouped(prize[i]), {647, y}, 16.5, GOLD, Align::RIGHT);
    }
}

// Each purchase leads one rung up, and the next one brings so much more.
void eventLadder(Canvas& canvas, const Recipe& recipe) {
    // The first rung is at 397 and the tenth at 397 - 9 * 32 = 109. The profit is the gain of a
    // single rung: 5 makes +5% on the lowest and +50% on the highest, which is gold.
    constexpr double LOWEST = 397, RUNG = 32;
    drawGround(canvas, "ladder");
    for (int rung = 1; rung <= 10; ++rung)
        drawFigure(canvas, fmt::format("+{}%", rung * base::toNumber(recipe.text("profit"))),
                   {422, LOWEST - RUNG * (rung - 1)}, 18, rung == 10 ? GOLD : WHITE, Align::LEFT);
}

}  // namespace art
