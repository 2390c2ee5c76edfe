/*
 * Draws a folder of PNG pictures from a list of recipes. Rows whose id ends in "*" are first
 * multiplied by the ids found in the English texts; then each recipe becomes one or two tasks, a
 * task being a file and a scale. The folders are made before forEach draws the tasks, and the
 * links for the second language come last, when the folders they point to exist.
 */
#include "art/content/Content.h"

#include "art/Parallel.h"
#include "art/Table.h"
#include "art/textures/Kept.h"
#include "platform/base/Texts.h"

#include <filesystem>
#include <fstream>
#include <iterator>

namespace art {

namespace fs = std::filesystem;

std::vector<Recipe> withTextIds(const std::vector<Recipe>& rows, const std::vector<std::string>& textIds) {
    std::vector<Recipe> recipes;
    std::set<std::string> known;
    // All ids are collected before any row is expanded, so a row that names a picture itself wins
    // even if it stands below the "*" row.
    for (const Recipe& row : rows) known.insert(row.id);
    for (const Recipe& row : rows) {
        if (!row.id.ends_with('*')) {
            recipes.push_back(row);
            continue;
        }
        const std::string_view beginning = row.text("keys");
        for (const std::string& id : textIds) {
            Recipe recipe = row;
            if (!id.starts_with(beginning)) continue;
            recipe.id = row.id.substr(0, row.id.size() - 1) + base::trim(id.substr(beginning.size()));
            if (known.insert(recipe.id).second) recipes.push_back(std::move(recipe));
        }
    }
    return recipes;
}

static std::vector<std::string> englishTextIds() {
    std::ifstream file(artFile("../assets/strings/en.xml"), std::ios::binary);
    if (!file) throw std::runtime_error("English texts missing");
    const std::string texts(std::istreambuf_iterator<char>(file), {});
    std::vector<std::string> ids;
    constexpr std::string_view BEGIN = "<text id=\"";
    for (std::size_t at = 0; (at = texts.find(BEGIN, at)) != texts.npos;) {
        at += BEGIN.size();
        ids.push_back(texts.substr(at, texts.find('"', at) - at));
    }
    return ids;
}

std::vector<Recipe> contentRecipes() { return withTextIds(readRecipes("content.txt"), englishTextIds()); }

namespace {

// Points into the caller's recipes, so that vector must neither change nor go away until the tasks
// are done.
struct Task {
    const Recipe* recipe;
    double scale;
    fs::path file;
};

// The first mark found decides: "a/X/b" gives a/1x/b.png at scale 1 and a/2x/b.png at scale 2.
// Without a mark there is one file at scale 1.
std::vector<Task> tasksOf(const Recipe& recipe, const std::string& folder) {
    using Sizes = std::array<std::string_view, 2>;
    const std::string path = base::replaceFirst(recipe.id, "/L/", "/en/") + ".png";
    for (const auto& [mark, sizes] :
         {std::pair<std::string_view, Sizes>{"/X/", {"/1x/", "/2x/"}}, {"/E/", {"/medium/", "/large/"}}})
        if (path.find(mark) != path.npos)
            return {{&recipe, 1, folder + "/" + base::replaceFirst(path, mark, sizes[0])},
                    {&recipe, 2, folder + "/" + base::replaceFirst(path, mark, sizes[1])}};
    return {{&recipe, 1, folder + "/" + path}};
}

}  // namespace

void makeContent(const std::string& folder) {
    const std::vector<Recipe> recipes = contentRecipes();
    std::vector<Task> tasks;
    for (const Recipe& recipe : recipes) std::ranges::move(tasksOf(recipe, folder), std::back_inserter(tasks));
    for (const Task& task : tasks) fs::create_directories(task.file.parent_path());
    forEach(tasks.size(), [&](std::size_t i) {
        try {
            keptOrDrawn(*tasks[i].recipe, tasks[i].scale).write(tasks[i].file);
        } catch (const std::exception& error) {
            throw std::runtime_error(tasks[i].recipe->id + ": " + error.what());
        }
    });
    // No text is in the pictures, so Russian players get the same ones.
    for (const Recipe& recipe : recipes)
        if (const std::size_t at = recipe.id.find("/L/"); at != recipe.id.npos)
            if (const fs::path link = folder + "/" + recipe.id.substr(0, at) + "/ru"; !fs::exists(link))
                fs::create_directory_symlink("en", link);
}

}  // namespace art
