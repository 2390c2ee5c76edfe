/*
 * Measures how well each text on a stage can be read, and compares a translation with the English
 * original. A walk down the display tree collects the lines in sight; then two captures, with and
 * without the texts, tell which are really visible and what lies behind them. The troubles are
 * kept in pixels under the text's path in the tree, and the worst value stays while the lists are
 * scrolled on and looked at again. The comparison works on two such collections alone and needs no
 * stage, but both must come from the same tree, or the paths do not match.
 */
#include "TextCheck.h"

#include <fmt/format.h>

#include <regex>

#include "platform/base/Texts.h"
#include "platform/display/Capture.h"
#include "platform/kit/ScrollContainer.h"
#include "platform/kit/TextView.h"
#include "platform/loop/Loop.h"

namespace pictures {

namespace {

using display::Rectangle;

constexpr double GAP = 6;                             // columns between two parts of a picture
constexpr double OTHER = 48, EDGE = 80, FOLLOWS = 8;  // of 255; columns in which the eye has followed a colour
constexpr int SAMPLES = 9;                            // from the top of the capitals to the base line
constexpr double DETAIL = 0.5;                        // of the pictures in which the colours are looked up
constexpr double INK = 0.1;                           // the least share of a line that its letters take
constexpr double ON_PURPOSE = 0.15;                   // the share of a text that lies on a picture
constexpr double WORSE = 1.25, WIDE = 1.4, PIXELS = 5, SMALL = 0.6, READABLE = 12;

// A line as high as its capitals, in the text's own units and on the stage.
struct Line {
    Rectangle box, onStage;
};

// Handed down the tree by value: path, window and slides describe the place reached so far, and
// the rest is filled in at a text. The view is not owned, so the stage must keep it alive until
// see has finished.
struct Written {
    std::string path;
    Rectangle window;     // outside it the text is not shown
    bool slides = false;  // from side to side: what is cut comes into sight
    kit::TextView* view = nullptr;
    display::Matrix matrix = {};
    std::vector<Line> lines = {};
    // The length that one unit to the right has on the stage. It stays right for turned texts: a =
    // 0 and b = 2, a quarter turn at double size, gives 2.
    double scale() const { return std::hypot(matrix.a, matrix.b); }
};

// In UTF-8 a byte from 0xE3 on begins a character from U+3000 upwards, which takes in kana, Han
// and Hangul. Accented letters, Cyrillic, dashes and card suits stay below it: "♠" begins with
// 0xE2. The cast is needed because char may be signed.
bool isFarEastern(std::string_view text) {
    return std::ranges::any_of(text, [](char byte) { return static_cast<unsigned char>(byte) >= 0xE3; });
}

// Something hidden ends the walk for all that is inside it. As place is a copy, a clip or a
// sliding list affects only what lies below it and not its neighbours.
void find(display::DisplayObject& object, Written place, std::vector<Written>& texts) {
    if (!object.visible() || object.alpha() == 0) return;
    if (auto* view = dynamic_cast<kit::TextView*>(&object)) {
        place.view = view, place.matrix = view->transformTo(nullptr);
        for (const text::Line& line : view->lines().lines) {
            const double height = line.height * 0.6;
            const Rectangle box{line.x, line.baseline - height, line.width, height}, onStage = place.matrix.apply(box);
            const Rectangle shown = onStage.intersected(place.window);
            // A line half scrolled out at the top or bottom is no trouble and is left out.
            // Sideways it depends: with 30 of 100 pixels in sight, a line is kept and later
            // reported as cut, but in a list that slides sideways it is dropped until it is seen
            // whole.
            if (shown.height > onStage.height * 0.9 && shown.width > (place.slides ? onStage.width - 1 : PIXELS))
                place.lines.push_back({box, onStage});
        }
        if (!place.lines.empty()) texts.push_back(place);
    }
    const auto* container = dynamic_cast<const display::Container*>(&object);
    if (!container) return;
    // Clips are brought to the stage's units and can only narrow the window, so nested ones add
    // up.
    if (const auto& clip = container->clipRect())
        place.window = place.window.intersected(container->transformTo(nullptr).apply(*clip));
    const auto* list = dynamic_cast<const kit::ScrollContainer*>(container);
    place.slides |= list && list->maxHorizontalScrollPosition() > 0;
    const std::string path = place.path + "/";
    // The index of each child makes up the path: the fourth child of the stage's first child is
    // "/0/3".
    for (std::size_t i = 0; i < container->numChildren(); ++i) {
        place.path = path + std::to_string(i);
        find(*container->getChildAt(i), place, texts);
    }
}

// In the units of the first text, since both may lean.
double shared(const Written& a, const Line& line, const Written& b, const Line& other) {
    // A cheap test with the upright boxes on the stage, before the matrices are inverted and
    // joined.
    if (line.onStage.intersected(other.onStage).height == 0) return 0;
    display::Matrix toFirst = b.matrix;
    const Rectangle both = line.box.intersected(toFirst.concat(a.matrix.inverted()).apply(other.box));
    // The smaller side tells how deep the two lie in each other: an overlap of 30 by 4 units at
    // scale 2 counts as 8 pixels.
    return std::min(both.width, both.height) * a.scale();
}

// Showing them all again restores the stage only because find collects nothing but visible texts.
// A text that was hidden before would come to light here.
Ref<gpu::Bitmap> withoutTexts(display::Stage& stage, const std::vector<Written>& texts) {
    for (const Written& text : texts) text.view->setVisible(false);
    const Ref<gpu::Bitmap> picture = display::capture(stage, DETAIL);
    for (const Written& text : texts) text.view->setVisible(true);
    return picture;
}

// The capture has half the stage's size, so a point on the right or lower border would fall just
// outside it and is pulled back: 1136 becomes 568, then 567 in a picture 568 wide.
gpu::Argb pixel(const gpu::Bitmap& picture, display::Point onStage) {
    return picture.at(std::min(static_cast<int>(onStage.x * DETAIL), picture.width() - 1),
                      std::min(static_cast<int>(onStage.y * DETAIL), picture.height() - 1));
}

// Compares the two captures pixel by pixel within the lines; steps of 1 / DETAIL, here 2, touch
// each captured pixel about once. More than a tenth must differ. With nothing to compare, the
// answer is no.
bool isShown(const Written& text, const gpu::Bitmap& picture, const gpu::Bitmap& ground) {
    double written = 0, all = 0;
    for (const Line& line : text.lines) {
        const Rectangle box = line.onStage.intersected(text.window);
        for (double y = box.y; y < box.bottom(); y += 1 / DETAIL)
            for (double x = box.x; x < box.right(); x += 1 / DETAIL)
                ++all, written += pixel(picture, {x, y}) != pixel(ground, {x, y});
    }
    return written > INK * all;
}

// Something opaque may lie above it, and another text on that.
bool isCovered(display::Stage& stage, const Written& text, const gpu::Bitmap& picture) {
    return !isShown(text, picture, *withoutTexts(stage, {text}));
}

using Colour = std::array<double, 3>;

// The largest difference in one of the three parts, not their sum: 100, 100, 100 against 100, 100,
// 160 gives 60, which is above OTHER.
double difference(const Colour& a, const Colour& b) {
    return std::max({std::abs(a[0] - b[0]), std::abs(a[1] - b[1]), std::abs(a[2] - b[2])});
}
bool isOther(const Colour& a, const Colour& b) { return difference(a, b) > OTHER; }

// What is behind a line: its colours from left to right, and how many of them have an edge between top and bottom.
struct Ground {
    std::vector<Colour> columns;
    double edges = 0;
};

// Takes one column per pixel of the stage and nine samples down each. Columns wholly outside the
// window are left out, so there may be fewer than the line is wide.
Ground groundOf(const Written& text, const Line& line, const gpu::Bitmap& picture) {
    Ground ground;
    // Far Eastern characters reach beyond the height of capitals, so 15 percent is added above and
    // below: a box 20 high is sampled over 26.
    const double beyond = isFarEastern(text.view->text()) ? 0.15 * line.box.height : 0;
    const double top = line.box.y - beyond, height = line.box.height + 2 * beyond;
    for (double x = line.box.x; x < line.box.right(); x += 1 / text.scale()) {
        std::vector<Colour> samples;
        for (int i = 0; i < SAMPLES; ++i) {
            const auto place = text.matrix.apply(display::Point{x, top + height * i / (SAMPLES - 1)});
            if (!text.window.contains(place)) continue;
            const gpu::Argb argb = pixel(picture, place);
            samples.push_back({double(argb >> 16 & 0xFF), double(argb >> 8 & 0xFF), double(argb & 0xFF)});
        }
        if (samples.empty()) continue;
        Colour& mean = ground.columns.emplace_back();
        for (const Colour& sample : samples)
            for (std::size_t part = 0; part < 3; ++part)
                mean[part] += sample[part] / static_cast<double>(samples.size());
        // A column cut by the window still has a colour, but its top or bottom is missing and it
        // cannot tell of an edge.
        if (samples.size() < SAMPLES) continue;
        const auto first = samples.begin(), last = samples.end() - 2;  // a thin line, or one that grazes, is no trouble
        // Compares the two uppermost samples with the two lowest and takes the least of three
        // differences. If only the very first or last sample is odd, the pair of inner ones is
        // still alike and nothing counts; if the upper four are dark and the rest bright, all
        // three are large.
        ground.edges += std::min({difference(first[1], last[0]), difference(first[1], last[1]),
                                  difference(first[0], last[0])}) > EDGE;
    }
    return ground;
}

// Both are lengths in columns: what differs anywhere in the line, and the stretches that reach its
// ends.
struct Uneven {
    double all = 0, atEnds = 0;
};

// How much of a line lies on something else than its middle: on a picture, or beside its plate. Gradients are no edge.
Uneven unevenLength(const std::vector<Colour>& columns) {
    Uneven uneven;
    // Walks from the middle outwards. A stretch of 20 other columns, 3 usual ones and 5 others
    // counts as 28, but more than GAP usual columns in a row end it, so only what lasts to the end
    // is added to atEnds.
    const auto follow = [&](auto from, auto end) {
        double others = 0, gap = 0;
        for (Colour usual = *from; from != end; ++from) {
            if (isOther(*from, usual)) {
                ++uneven.all, others = others > 0 ? others + gap + 1 : 1, gap = 0;
                continue;
            }
            if (++gap > GAP) others = 0;
            // The usual colour moves an eighth of the way to each column that resembles it, from
            // 100 towards 108 by 1, and so follows a gradient. Columns of another colour do not
            // pull it.
            for (std::size_t part = 0; part < 3; ++part) usual[part] += ((*from)[part] - usual[part]) / FOLLOWS;
        }
        uneven.atEnds += others;
    };
    const auto middle = columns.begin() + static_cast<std::ptrdiff_t>(columns.size() / 2);
    follow(middle, columns.end());
    // Starts just left of the middle column, which the first walk has already taken.
    follow(std::make_reverse_iterator(middle), columns.rend());
    return uneven;
}

// How far a word is too long for its line, so that it breaks inside. The scripts of the Far East may.
double brokenWord(const kit::TextView& view) {
    const kit::LabelProperties& look = view.properties();
    if (!look.wrap.value_or(false) || !look.format || look.markup.value_or(false)) return 0;
    std::string words = view.text();
    for (const char* end : {"\n", "-", "–", "/"}) words = base::replaceAll(words, end, " ");
    double longest = 0;
    for (const std::string& word : base::split(words, " "))
        if (!isFarEastern(word)) longest = std::max(longest, text::layout(word, {.format = look.format}).textWidth);
    return longest - (view.lines().width - (look.gutter.value_or(true) ? 4 : 0));
}

void see(display::Stage& stage, SeenTexts& seen) {
    std::vector<Written> texts;
    find(stage, {"", {0, 0, stage.width(), stage.height()}}, texts);
    // Both captures are taken before any text is dropped, so the ground is free of all the texts
    // that were found.
    const Ref<gpu::Bitmap> picture = display::capture(stage, DETAIL), ground = withoutTexts(stage, texts);
    std::erase_if(texts, [&](const Written& text) { return !isShown(text, *picture, *ground); });
    for (const Written& text : texts) {
        SeenText& entry = seen[text.path];
        entry.text = text.view->text();
        // Keeps the worst value over all lines and looks, and drops a pixel or less, negative
        // values included. The map holds only a view of the name, so callers must pass literals.
        const auto add = [&](std::string_view trouble, double pixels) {
            if (pixels > 1) entry.troubles[trouble] = std::max(entry.troubles[trouble], pixels);
        };
        double whole = 0, crossed = 0;
        Uneven uneven;
        std::optional<Colour> above;
        for (const Line& line : text.lines) {
            const auto [columns, edges] = groundOf(text, line, *ground);
            if (columns.empty()) continue;
            const auto length = static_cast<double>(columns.size());
            const Colour& middle = columns[columns.size() / 2];
            whole += length;
            // A line whose middle has another colour than the reference from the lines above lies
            // off their plate with its whole length.
            const Uneven part = above && isOther(*above, middle) ? Uneven{length, length} : unevenLength(columns);
            uneven.all += part.all, uneven.atEnds += part.atEnds, crossed += edges;
            // The reference moves only to similar colours, so if two lines in a row hang below the
            // plate, both are counted.
            if (!above || !isOther(*above, middle)) above = middle;
            entry.size = std::max(entry.size, line.box.height * text.scale());
            entry.width = std::max(entry.width, line.box.width * text.scale());
            add("is cut", std::max(text.window.x - line.onStage.x, line.onStage.right() - text.window.right()));
            // Each pair is met from both sides, so both texts get the trouble. The overlap is
            // tested first because isCovered has to capture the stage.
            for (const Written& other : texts)
                for (const Line& otherLine : other.lines)
                    if (const double both = &other == &text ? 0 : shared(text, line, other, otherLine); both > 1)
                        if (!isCovered(stage, text, *picture) && !isCovered(stage, other, *picture))
                            add("lies on another text", both);
        }
        entry.isOnPicture |= std::max(uneven.all, crossed) > ON_PURPOSE * whole;
        add("lies on a picture or beside its plate", std::max(uneven.atEnds, crossed));
        add("breaks a word", brokenWord(*text.view));
    }
}

// True when one of the lists was not yet at its end.
bool scrollOn(display::Stage& stage) {
    bool isMoving = false;
    for (const auto& object : stage.descendants()) {
        const auto list = std::dynamic_pointer_cast<kit::ScrollContainer>(object);
        if (!list || object->parent() == &stage) continue;
        const Rectangle screen{0, 0, stage.width(), stage.height()}, box = list->getBounds(&stage);
        if (screen.intersected(box).height < box.height / 2) continue;
        // Goes on by half a page, so that a line cut at the border of one look is whole in
        // another. With a height of 400 and a maximum of 500 the positions are 0, 200, 400 and
        // 500, and then the list no longer moves.
        const double x =
            std::min(list->horizontalScrollPosition() + list->width() / 2, list->maxHorizontalScrollPosition());
        const double y =
            std::min(list->verticalScrollPosition() + list->height() / 2, list->maxVerticalScrollPosition());
        if (x <= list->horizontalScrollPosition() && y <= list->verticalScrollPosition()) continue;
        list->scrollTo(x, y, 0);
        isMoving = true;
    }
    return isMoving;
}

}  // namespace

void seeTexts(display::Stage& stage, SeenTexts& seen) {
    // Looks before it scrolls, so the first view counts even without any list, and lets the loop
    // run on before each look. The lists are left at their ends.
    do {
        loop::Loop::current().advance(20);
        see(stage, seen);
    } while (scrollOn(stage));
}

std::set<std::string> worseThan(const SeenTexts& english, const SeenTexts& other) {
    // A key in brackets such as "[some_key]" standing in the text means that no translation was
    // put in.
    static const std::regex KEY(R"(\[\w+\])");
    std::set<std::string> found;
    for (const auto& [path, text] : other) {
        const auto place = english.find(path);
        // A text unknown in English is compared with an empty one: it cannot be too small, and its
        // troubles count from more than PIXELS on.
        const SeenText original = place == english.end() ? SeenText() : place->second;
        const auto add = [&](std::string_view what) {
            found.insert(fmt::format("\"{:.60}\" {}", base::replaceAll(text.text, "\n", " / "), what));
        };
        if (std::regex_search(text.text, KEY)) add("has no text");
        // With English letters 30 high the limit is 12, since 18 would be readable anyway; with 15
        // it is 9.
        if (text.size < std::min(READABLE, SMALL * original.size)) add("is small");
        const bool isWide = text.width > WIDE * original.width + PIXELS;
        for (const auto& [trouble, pixels] : text.troubles) {
            const auto known = original.troubles.find(trouble);
            // A trouble of 20 pixels in English must exceed 30 here, and one that English does not
            // have must exceed 5.
            const bool isWorse = pixels > (known == original.troubles.end() ? 0 : WORSE * known->second) + PIXELS;
            // Where the English text lies on a picture too, or the text is the same, the place is
            // taken as meant. This excuse no longer holds once the text is much wider: more than
            // 145 pixels where English has 100.
            const bool isOnPurpose =
                (original.isOnPicture || text.text == original.text) && trouble.starts_with("lies on a picture");
            if (isWorse && (isWide || !isOnPurpose)) add(trouble);
        }
    }
    return found;
}

}  // namespace pictures
