#include "art/textures/Recipe.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

#include <fmt/format.h>

#include <fstream>
#include <iterator>

namespace art {

using Words = std::vector<std::string>;

std::string_view Recipe::state() const {
    static constexpr std::string_view STATES[] = {"up", "over", "down", "disable", "selected", "select"};
    const std::string_view last = std::string_view(id).substr(id.find_last_of("/_-") + 1);
    const auto found = std::ranges::find(STATES, last);
    return found == std::end(STATES) ? "" : *found;
}

std::string_view Recipe::name() const { return std::string_view(id).substr(id.rfind('/') + 1); }

double Recipe::number(std::string_view option, double otherwise) const {
    const auto found = options.find(option);
    return found == options.end() ? otherwise : base::toNumber(found->second);
}

std::string_view Recipe::text(std::string_view option, std::string_view otherwise) const {
    const auto found = options.find(option);
    return found == options.end() ? otherwise : std::string_view(found->second);
}

std::string_view Recipe::status() const {
    static constexpr std::pair<std::string_view, std::string_view> STATUSES[] = {
        {"ronz", "bronze"}, {"ilver", "silver"}, {"old", "gold"}, {"latinum", "platinum"}};
    for (const auto& [part, status] : STATUSES)
        if (id.find(part, id.find_last_of('/', id.find_last_of('/') - 1)) != id.npos) return status;
    return "diamond";
}

const Tone& Recipe::tone(std::string_view otherwise) const {
    if (colour == "status") return art::tone(status() == "gold" ? "old-gold" : status());
    return art::tone(colour.empty() ? otherwise : colour);
}

static Words members(std::string_view group) {
    const std::size_t dots = group.find("..");
    if (dots == group.npos) return base::split(group, ",");
    const std::string_view first = group.substr(0, dots), last = group.substr(dots + 2);
    Words numbers;
    for (int i = base::toInt32(base::toNumber(first)); i <= base::toInt32(base::toNumber(last)); ++i)
        numbers.push_back(fmt::format("{:0{}}", i, first.size()));
    return numbers;
}

std::vector<std::pair<std::string, std::size_t>> expandBraces(std::string_view pattern) {
    const std::size_t open = pattern.find('{'), close = pattern.find('}');
    if (open == pattern.npos) return {{std::string(pattern), 0}};
    std::vector<std::pair<std::string, std::size_t>> all;
    for (std::size_t place = 0; const std::string& member : members(pattern.substr(open + 1, close - open - 1))) {
        for (const auto& [rest, _] : expandBraces(pattern.substr(close + 1)))
            all.emplace_back(std::string(pattern.substr(0, open)) + member + rest, place);
        ++place;
    }
    return all;
}

// A list of values gives one to each member of the first braces.
static std::string own(std::string_view value, std::size_t place) {
    const Words values = base::split(value, ",");
    return values.size() == 1 ? values[0] : values.at(place);
}

static void readSize(Recipe& recipe, std::string_view size) {
    const Words sides = base::split(size, "x");
    if (sides.size() != 2) throw std::invalid_argument("no size: " + std::string(size));
    recipe.width = base::toNumber(sides[0]);
    recipe.height = base::toNumber(sides[1]);
    if (!(recipe.width > 0 && recipe.height > 0)) throw std::invalid_argument("no size: " + std::string(size));
}

static void readWords(Recipe& recipe, std::string_view text, std::size_t place) {
    static const std::set<std::string_view> WITH_SUBJECT = {"emoji", "glyph", "grid",  "icon",   "iconbox",
                                                            "marks", "pile",  "scene", "tabicon"};
    for (const std::string& word : base::split(text, " ")) {
        const std::size_t equals = word.find('=');
        if (equals != word.npos) recipe.options[word.substr(0, equals)] = own(word.substr(equals + 1), place);
        else if (recipe.shape.empty()) recipe.shape = word;
        else if (const std::string value = own(word, place);
                 recipe.subject.empty() && WITH_SUBJECT.contains(recipe.shape))
            recipe.subject = value;
        else if (recipe.colour.empty() && (findTone(value) || value == "status")) recipe.colour = value;
        else recipe.flags.insert(value);
    }
}

static Words columnsOf(std::string_view row) {
    Words columns;
    for (const std::string& column : base::split(row, "  "))
        if (const std::string text = base::trim(column); !text.empty()) columns.push_back(text);
    return columns;
}

// A folder comes with the words that hold for all its rows.
static void readRow(std::vector<Recipe>& recipes, std::string_view row, const Words& folder) {
    const Words columns = columnsOf(row);
    if (columns.size() != 3) throw std::invalid_argument("three columns expected");
    const Words sizes = base::split(columns[1], "|");
    for (const std::string& pattern : base::split(columns[0], " "))
        for (const auto& [id, place] : expandBraces(folder[0] + pattern))
            for (std::size_t form = 0; form < sizes.size(); ++form) {
                Recipe recipe;
                recipe.id = id;
                if (sizes.size() == 2) recipe.device = form ? Device::TABLET : Device::PHONE;
                readSize(recipe, own(sizes[form], place));
                readWords(recipe, columns[2], place);
                if (folder.size() > 1) readWords(recipe, folder[1], place);
                recipes.push_back(std::move(recipe));
            }
}

std::vector<Recipe> parseRecipes(std::string_view table) {
    std::vector<Recipe> recipes;
    Words folder = {""};
    for (int number = 0; std::string line : base::split(table, "\n")) {
        ++number;
        line = line.substr(0, line.find("  #"));
        if (base::trim(line).empty() || line[0] == '#') continue;
        try {
            if (line[0] == '@') folder = columnsOf(line.substr(1));
            else readRow(recipes, std::string_view(line).substr(1), folder);
        } catch (const std::exception& error) {
            throw std::invalid_argument(fmt::format("Line {}: {}", number, error.what()));
        }
    }
    return recipes;
}

std::vector<Recipe> readRecipes(const std::string& name) {
    std::ifstream file(ART_FOLDER "/" + name, std::ios::binary);
    if (!file) throw std::runtime_error("Table missing: " + name);
    return parseRecipes(std::string(std::istreambuf_iterator<char>(file), {}));
}

}  // namespace art
