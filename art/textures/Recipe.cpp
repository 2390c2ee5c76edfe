/*
 * Turns the text of a table into recipes and answers questions about a finished one. parseRecipes
 * remembers the last folder line and gives every other row to readRow, which makes one recipe for
 * each id and size and lets readSize and readWords fill it. The questions are worked out from the
 * id and the words at each call. Views they return may point into the recipe, which has to outlive
 * them.
 */
#include "art/textures/Recipe.h"

#include "art/Table.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace art {

using Words = std::vector<std::string>;

// Looks at what follows the last slash, underscore or hyphen: "lobby/play-over" gives "over".
// Without any of them, npos + 1 is 0 and the whole id is compared.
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

// The result may be the caller's own default, so that text must live as long as the view is used.
std::string_view Recipe::text(std::string_view option, std::string_view otherwise) const {
    const auto found = options.find(option);
    return found == options.end() ? otherwise : std::string_view(found->second);
}

std::string_view Recipe::status() const {
    // The first letter is left out so that "Gold" and "gold" both fit. The search starts at the
    // second last slash: "popups/gold/silver-bar/icon" is silver, as the earlier folder no longer
    // counts.
    static constexpr std::pair<std::string_view, std::string_view> STATUSES[] = {
        {"ronz", "bronze"}, {"ilver", "silver"}, {"old", "gold"}, {"latinum", "platinum"}};
    for (const auto& [part, status] : STATUSES)
        if (id.find(part, id.find_last_of('/', id.find_last_of('/') - 1)) != id.npos) return status;
    return "diamond";
}

const Tone& Recipe::tone(std::string_view otherwise) const {
    // "status" is no tone itself but stands for the status in the id; gold goes by another name in
    // the palette.
    if (colour == "status") return art::tone(status() == "gold" ? "old-gold" : status());
    return art::tone(colour.empty() ? otherwise : colour);
}

static void readSize(Recipe& recipe, std::string_view size) {
    const Words sides = base::split(size, "x");
    if (sides.size() != 2) throw std::invalid_argument("no size: " + std::string(size));
    recipe.width = base::toNumber(sides[0]);
    recipe.height = base::toNumber(sides[1]);
    // Written as a negation so that a side that is not a number is refused, too.
    if (!(recipe.width > 0 && recipe.height > 0)) throw std::invalid_argument("no size: " + std::string(size));
}

static void readWords(Recipe& recipe, std::string_view text, std::size_t place) {
    static const std::set<std::string_view> WITH_SUBJECT = {"glyph", "grid",  "icon",    "iconbox", "marks",
                                                            "part",  "scene", "tabicon", "thing"};
    // The order decides: a word with "=" is an option, the first other word the shape, the next
    // the subject if the shape takes one, then one colour, and the rest are flags. "icon trophy
    // round" gives shape, subject and, unless the palette knows "round", a flag.
    for (const std::string& word : base::split(text, " ")) {
        const std::size_t equals = word.find('=');
        if (equals != word.npos) recipe.options[word.substr(0, equals)] = valueFor(place, word.substr(equals + 1));
        else if (recipe.shape.empty()) recipe.shape = word;
        else if (const std::string value = valueFor(place, word);
                 recipe.subject.empty() && WITH_SUBJECT.contains(recipe.shape))
            recipe.subject = value;
        else if (recipe.colour.empty() && (findTone(value) || value == "status")) recipe.colour = value;
        else recipe.flags.insert(value);
    }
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
                // "40x40|60x60" makes two recipes with one id, the phone's first. A single size
                // leaves the device open.
                if (sizes.size() == 2) recipe.device = form ? Device::TABLET : Device::PHONE;
                readSize(recipe, valueFor(place, sizes[form]));
                readWords(recipe, columns[2], place);
                // The folder's words come after the row's own, so they fill only a shape, subject
                // or colour that is still empty.
                if (folder.size() > 1) readWords(recipe, folder[1], place);
                recipes.push_back(std::move(recipe));
            }
}

std::vector<Recipe> parseRecipes(std::string_view table) {
    std::vector<Recipe> recipes;
    // Rows before the first folder line get an empty beginning; readRow relies on this first
    // element.
    Words folder = {""};
    forEachRow(table, [&](std::string_view row) {
        // The first character only tells the kind of line and is cut off, so a row must not be
        // empty here.
        if (row[0] == '@') folder = columnsOf(row.substr(1));
        else readRow(recipes, row.substr(1), folder);
    });
    return recipes;
}

std::vector<Recipe> readRecipes(const std::string& name) { return parseRecipes(readTable(name)); }

}  // namespace art
