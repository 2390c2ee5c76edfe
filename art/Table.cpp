/*
 * Reads the tool's text tables and unfolds the shorthand in their cells. A table passes as one
 * string through forEachRow, which cuts off remarks and hands the lines that remain to a callback,
 * where columnsOf can split them. expandBraces turns one pattern into several names with their
 * places, and valueFor uses such a place to pick the value that belongs to the name.
 */
#include "art/Table.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

#include <fmt/format.h>

#include <filesystem>
#include <fstream>
#include <iterator>

namespace art {

using Words = std::vector<std::string>;

std::string artFile(const std::string& name) { return std::filesystem::path(ART_FOLDER) / name; }

std::string readTable(const std::string& name) {
    std::ifstream file(artFile(name), std::ios::binary);
    if (!file) throw std::runtime_error("Table missing: " + name);
    return std::string(std::istreambuf_iterator<char>(file), {});
}

void forEachRow(std::string_view table, const std::function<void(std::string_view)>& read) {
    for (int number = 0; std::string line : base::split(table, "\n")) {
        // Counted before anything is skipped, so that remarks do not shift the number in the
        // message.
        ++number;
        line = line.substr(0, line.find("  #"));
        // The blank test comes first, so that line[0] is read only where the line has a character.
        if (base::trim(line).empty() || line[0] == '#') continue;
        try {
            read(line);
        } catch (const std::exception& error) {
            throw std::invalid_argument(fmt::format("Line {}: {}", number, error.what()));
        }
    }
}

Words columnsOf(std::string_view row) {
    Words columns;
    for (const std::string& column : base::split(row, "  "))
        if (const std::string text = base::trim(column); !text.empty()) columns.push_back(text);
    return columns;
}

static Words members(std::string_view group) {
    const std::size_t dots = group.find("..");
    if (dots == group.npos) return base::split(group, ",");
    const std::string_view first = group.substr(0, dots), last = group.substr(dots + 2);
    Words numbers;
    // The length of the first number sets the padding: "08..11" gives 08, 09, 10 and 11. A last
    // number below the first gives nothing.
    for (int i = base::toInt32(base::toNumber(first)); i <= base::toInt32(base::toNumber(last)); ++i)
        numbers.push_back(fmt::format("{:0{}}", i, first.size()));
    return numbers;
}

std::vector<std::pair<std::string, std::size_t>> expandBraces(std::string_view pattern) {
    const std::size_t open = pattern.find('{'), close = pattern.find('}');
    if (open == pattern.npos) return {{std::string(pattern), 0}};
    std::vector<std::pair<std::string, std::size_t>> all;
    for (std::size_t place = 0; const std::string& member : members(pattern.substr(open + 1, close - open - 1))) {
        // The places of later groups are dropped: "{a,b}{1,2}" gives a1 and a2 with place 0, b1
        // and b2 with place 1.
        for (const auto& [rest, _] : expandBraces(pattern.substr(close + 1)))
            all.emplace_back(std::string(pattern.substr(0, open)) + member + rest, place);
        ++place;
    }
    return all;
}

std::string valueFor(std::size_t place, std::string_view values) {
    const Words all = base::split(values, ",");
    // With several values, at throws if there is none for this place.
    return all.size() == 1 ? all[0] : all.at(place);
}

}  // namespace art
