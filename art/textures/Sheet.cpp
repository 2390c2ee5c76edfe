#include "art/textures/Sheet.h"

#include "art/Parallel.h"
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

#include <fmt/format.h>

#include <filesystem>

namespace art {

namespace {

constexpr double WIDTH = 1500, GAP = 14, LABEL = 14;

struct Exhibit {
    const Recipe* recipe;
    Rectangle place;
};

// Narrow pictures are the ends of something wide.
bool isStretched(const Recipe& recipe) {
    static const std::set<std::string_view> WIDE = {"btn", "flat",  "well",    "plaque",
                                                    "tab", "scene", "callout", "toast"};
    return recipe.width < 70 && recipe.height > recipe.width && WIDE.contains(recipe.shape);
}

double shownWidth(const Recipe& recipe) { return isStretched(recipe) ? recipe.width + 8 + 220 : recipe.width; }

void show(Canvas& canvas, const Recipe& recipe, Set set, Point at) {
    const Picture picture = drawn(recipe, scaleOf(set));
    const Rectangle whole = {at.x, at.y, recipe.width, recipe.height};
    canvas.picture(picture, whole);
    if (!isStretched(recipe)) return;
    const double half = std::floor(recipe.width / 2), x = at.x + recipe.width + 8;
    const auto part = [&](const Rectangle& visible, const Rectangle& all) {
        canvas.clipped(box(visible), [&](Canvas&) { canvas.picture(picture, all); });
    };
    part({x, at.y, half, recipe.height}, {x, at.y, recipe.width, recipe.height});
    part({x + 220 - half, at.y, half, recipe.height}, {x + 220 - recipe.width, at.y, recipe.width, recipe.height});
    const double wide = 220 - 2 * half;  // one column in the middle fills the rest
    part({x + half, at.y, wide, recipe.height}, {x + half - half * wide, at.y, recipe.width * wide, recipe.height});
}

std::string folderOf(const Recipe& recipe) { return recipe.id.substr(0, recipe.id.rfind('/')); }

double arrange(std::vector<Exhibit>& exhibits) {
    double x = GAP, y = GAP, row = 0;
    const Recipe* before = nullptr;
    for (auto& [recipe, place] : exhibits) {
        const double width = std::max(shownWidth(*recipe), 60.0);
        const bool isNew = before && folderOf(*before) != folderOf(*recipe) &&
                           folderOf(*before).substr(0, 18) != folderOf(*recipe).substr(0, 18);
        if (x + width + GAP > WIDTH || (isNew && x > WIDTH * 0.8)) x = GAP, y += row + LABEL + GAP, row = 0;
        place = {x, y, width, recipe->height};
        x += width + GAP;
        row = std::max(row, recipe->height);
        before = recipe;
    }
    return y + row + LABEL + GAP;
}

void writeSheet(std::vector<Exhibit> exhibits, const std::string& file, Set set) {
    const double height = arrange(exhibits);
    Canvas canvas(WIDTH, height, 1);
    canvas.fill(box(canvas.box()), ROOM);
    for (const auto& [recipe, place] : exhibits) {
        show(canvas, *recipe, set, {place.x, place.y});
        const std::string id = recipe->id.substr(recipe->id.find('/') + 1);
        const std::string label = fmt::format("{} {}x{}", id, recipe->width, recipe->height);
        const Form line = text(label, 8.5).moved(place.x, place.y + recipe->height + 10);
        canvas.clipped(box({place.x, place.y + recipe->height, place.width + GAP - 2, LABEL + 2}),
                       [&](Canvas&) { canvas.fill(line, SOFT); });
    }
    canvas.picture().write(file);
}

}  // namespace

void writeSheets(const std::string& folder, Set set) {
    const std::vector<Recipe> recipes = readRecipes();
    std::map<std::string, std::vector<Exhibit>> sheets;
    for (const Recipe& recipe : recipes) sheets[atlasesOf(recipe, set).front()].push_back({&recipe, {}});
    std::filesystem::create_directories(folder);
    std::vector<std::string> names;
    for (const auto& [name, _] : sheets) names.push_back(name);
    forEach(names.size(), [&](std::size_t i) {
        const std::string file = fmt::format("{}/{}{}.png", folder, names[i], set == Set::PACKAGED ? "-packaged" : "");
        writeSheet(sheets[names[i]], file, set);
    });
}

}  // namespace art
