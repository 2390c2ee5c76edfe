/*
 * Draws overview pages for people, one series for each atlas. writeSheets groups the recipes,
 * arrange gives every picture a place, and writePage draws and labels a page, with show adding a
 * widened copy of narrow end pieces. Exhibits point into the caller's recipes, which must stay
 * unchanged until the last page is written. All places are settled before drawing, so the pages
 * can be drawn side by side.
 */
#include "art/textures/Sheet.h"

#include "art/Parallel.h"
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

#include <fmt/format.h>

#include <filesystem>

namespace art {

namespace {

constexpr double PAGE_WIDTH = 1440, PAGE_HEIGHT = 1100, SPACE = 14, LABEL = 14;

struct Exhibit {
    const Recipe* recipe;
    Rectangle place;
};

// Narrow pictures are the ends of something wide.
bool isStretched(const Recipe& recipe) {
    static const std::set<std::string_view> WIDE = {"btn", "flat",  "well",    "plaque",
                                                    "tab", "scene", "callout", "toast"};
    if (recipe.shape == "scene" && !recipe.subject.starts_with("popup")) return false;
    return recipe.width < 70 && recipe.height > recipe.width && WIDE.contains(recipe.shape) &&
           recipe.text("icon").empty();
}

// A gap of 8 and a sample 220 wide; show uses the same numbers, and both must change together. A
// picture 40 wide takes 268.
double shownWidth(const Recipe& recipe) { return isStretched(recipe) ? recipe.width + 8 + 220 : recipe.width; }

void show(Canvas& canvas, const Recipe& recipe, Set set, Point at) {
    const Picture picture = drawn(recipe, scaleOf(set));
    const Rectangle whole = {at.x, at.y, recipe.width, recipe.height};
    canvas.picture(picture, whole);
    if (!isStretched(recipe)) return;
    // Rounded down, so that an odd width is still cut at a whole unit: 41 gives 20.
    const double half = std::floor(recipe.width / 2), x = at.x + recipe.width + 8;
    const auto part = [&](const Rectangle& visible, const Rectangle& all) {
        canvas.clipped(box(visible), [&](Canvas&) { canvas.picture(picture, all); });
    };
    part({x, at.y, half, recipe.height}, {x, at.y, recipe.width, recipe.height});
    part({x + 220 - half, at.y, half, recipe.height}, {x + 220 - recipe.width, at.y, recipe.width, recipe.height});
    // The whole picture is drawn so wide that one unit of it fills the gap, and is moved left
    // until that unit lies there. With a width of 40, half is 20 and wide 180: the picture becomes
    // 7200 wide, starts 3600 left of x + 20, and its unit 20 covers x + 20 to x + 200.
    const double wide = 220 - 2 * half;  // one column in the middle fills the rest
    part({x + half, at.y, wide, recipe.height}, {x + half - half * wide, at.y, recipe.width * wide, recipe.height});
}

// From left to right, row by row, page by page.
std::vector<std::vector<Exhibit>> arrange(const std::vector<const Recipe*>& recipes) {
    std::vector<std::vector<Exhibit>> pages(1);
    double x = SPACE, y = SPACE, row = 0;
    for (const Recipe* recipe : recipes) {
        // At least 60, to leave room for the label under tiny pictures.
        const double width = std::max(shownWidth(*recipe), 60.0);
        // With pictures 600 wide, the third would start at 1242 and pass the edge, so it opens a
        // new row below the highest of the last.
        if (x + width + SPACE > PAGE_WIDTH) x = SPACE, y += row + LABEL + SPACE, row = 0;
        // A page is left only when it holds something; otherwise a picture higher than a page
        // would leave an empty one behind.
        if (y + recipe->height + LABEL > PAGE_HEIGHT && !pages.back().empty())
            pages.emplace_back(), x = y = SPACE, row = 0;
        pages.back().push_back({recipe, {x, y, width, recipe->height}});
        x += width + SPACE;
        row = std::max(row, recipe->height);
    }
    return pages;
}

void writePage(const std::vector<Exhibit>& exhibits, const std::string& file, Set set) {
    double height = 0;
    // The sheet is as high as its lowest exhibit needs, not always PAGE_HEIGHT.
    for (const Exhibit& exhibit : exhibits) height = std::max(height, exhibit.place.bottom() + LABEL + SPACE);
    Canvas canvas(PAGE_WIDTH, height, 1);
    canvas.fill(box(canvas.box()), ROOM);
    for (const auto& [recipe, place] : exhibits) {
        show(canvas, *recipe, set, {place.x, place.y});
        const std::string id = recipe->id.substr(recipe->id.find('/') + 1);
        const Form label =
            text(fmt::format("{} {}x{}", id, recipe->width, recipe->height), 9).moved(place.x, place.bottom() + 11);
        // Cuts long labels two units before the next exhibit begins.
        canvas.clipped(box({place.x, place.bottom(), place.width + SPACE - 2, LABEL}),
                       [&](Canvas&) { canvas.fill(label, SOFT); });
    }
    canvas.picture().write(file);
}

}  // namespace

void writeSheets(const std::string& folder, const std::vector<Recipe>& recipes, Set set) {
    std::map<std::string, std::vector<const Recipe*>> atlases;
    // Only the first atlas counts, so a picture that lies in several is shown once.
    for (const Recipe& recipe : recipes) atlases[atlasesOf(recipe).front()].push_back(&recipe);
    std::vector<std::pair<std::string, std::vector<Exhibit>>> pages;
    // Numbers start at 1 for each atlas.
    for (const auto& [atlas, members] : atlases)
        for (int number = 0; std::vector<Exhibit> & page : arrange(members))
            pages.emplace_back(fmt::format("{}/{}-{}.png", folder, atlas, ++number), std::move(page));
    std::filesystem::create_directories(folder);
    forEach(pages.size(), [&](std::size_t i) { writePage(pages[i].second, pages[i].first, set); });
}

}  // namespace art
