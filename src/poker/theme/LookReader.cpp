/*
 * Reads the look files of a theme into one Looks, layer over layer. readLooks takes all base files
 * first, then the file of the device, then those of the language, with a new layer before each
 * file above the base. add hands every line that is neither empty nor a remark to readLine, which
 * fills the settings or sends a row on to join, where it meets the layers below. finish comes last
 * and once, as only then are all the parts, filters and faces known that the looks name.
 */
#include "poker/theme/LookReader.h"

#include <filesystem>
#include <fstream>
#include <sstream>

#include "platform/base/Log.h"

namespace poker {

namespace {

// Which layers a language lays over the device's, the lowest first.
constexpr std::pair<std::string_view, std::string_view> LANGUAGES[] = {
    {"ru", "ru"},       {"cn", "cn"},    {"ko", "cn ko"},
    {"ja", "cn ko ja"}, {"da", "de da"}, {"de it fi no es fr pt sv tr", "de"}};

// The locale has to equal a whole word of the table: "ja" gives "cn ko ja", laid in this order.
// One that is not listed gets no layers and stays with base and device.
std::string_view layersOf(std::string_view locale) {
    for (const auto& [locales, layers] : LANGUAGES)
        for (Words words(locales); !words.atEnd();)
            if (words.next() == locale) return layers;
    return {};
}

// Parts are kept like the looks of a class until all layers are read.
constexpr std::string_view PART = "part";

void complain(std::string_view source, std::string_view what, std::string_view about) {
    base::log("Looks", LogLevel::WARN, source, what, about);
}

}  // namespace

// For "ko" on a tablet the layers are base 0, tablet 1, cn 2, cn-tablet 3, ko 4 and ko-tablet 5. A
// file that does not open gives an empty text and so changes nothing.
Looks readLooks(const std::string& folder, bool isTablet, std::string_view locale) {
    LookReader reader;
    // The text is gone when this lambda returns, so whatever the reader keeps must be a copy or,
    // like the names from fontPack, a view of something that stays.
    const auto readFile = [&](const std::string& name) {
        std::ifstream stream(folder + '/' + name, std::ios::binary);
        std::stringstream text;
        text << stream.rdbuf();
        reader.add(text.view(), name);
        return stream.is_open();
    };

    std::vector<std::string> names;
    std::error_code error;
    // With the error code, a folder that cannot be opened leaves names empty instead of throwing.
    for (const auto& file : std::filesystem::directory_iterator(folder + "/base", error))
        if (file.path().extension() == ".look") names.push_back("base/" + file.path().filename().string());
    // A directory has no fixed order. Sorting settles the places of the looks and which of two
    // equal rows in the base comes first and is kept.
    std::ranges::sort(names);
    for (const std::string& name : names) readFile(name);

    const std::string device = isTablet ? "tablet" : "phone";
    reader.beginLayer();
    // The device file is asked for first, so it is read even when the base is empty.
    if (!readFile(device + ".look") || names.empty()) base::log("Looks", LogLevel::ERROR, "no look files in", folder);
    for (Words languages(layersOf(locale)); !languages.atEnd();) {
        const std::string language(languages.next());
        reader.beginLayer();
        readFile(language + ".look");
        reader.beginLayer();
        readFile(language + '-' + device + ".look");  // few languages have one
    }
    return reader.finish();
}

void LookReader::add(std::string_view text, std::string_view file) {
    file_ = file;
    line_ = 0;
    // Split at line ends, Words gives empty lines too, so line_ stays the true place in the file
    // for source().
    for (Words lines(text, '\n'); !lines.atEnd();) {
        const std::string_view line = lines.next();
        ++line_;
        if (!line.empty() && !line.starts_with('#') && !readLine(line)) complain(source(), "cannot be read:", line);
    }
}

bool LookReader::readLine(std::string_view line) {
    Words words(line);
    if (words.take("fx")) return readFilters(words);
    if (words.take("second")) return readFace(words);
    if (words.take("font-scale")) return take(readNumber(words.next()), looks_.fontScale) && words.atEnd();
    if (words.take("raise")) return take(readNumber(words.next()), looks_.raise) && words.atEnd();
    if (words.take("bold")) return isBold_ = words.atEnd();
    if (words.take("texture")) {
        std::string& own = looks_.textures[std::string(words.next())];
        own = words.next();
        return !own.empty() && words.atEnd();
    }
    const bool isAddition = line.starts_with('+');
    Words row(line.substr(isAddition ? 1 : 0));
    return readRow(row, isAddition);
}

// fx NAME filter; filter
bool LookReader::readFilters(Words& words) {
    const std::string name(words.next());
    // Built aside: a line that fails halfway leaves the list of a lower layer under this name as
    // it was.
    std::vector<LookFilter> filters;
    for (Words texts(words.rest(), ';'); !texts.atEnd();) {
        Words filter(texts.next());
        if (!read(filter, filters.emplace_back()) || !filter.atEnd()) return false;
    }
    if (filters.empty()) return false;
    looks_.filters[name] = std::move(filters);
    return true;
}

// second PACK SCALE [bold] PACK PACK: the first one's face is shown for the others.
bool LookReader::readFace(Words& words) {
    // "second arial 0.9 bold muller_bold" shows muller_bold texts in arial, bold, at 0.9 of their
    // size.
    LookFace face{fontPack(words.next())};
    if (face.pack.empty() || !take(readNumber(words.next()), face.scale)) return false;
    face.bold = words.take("bold");
    if (words.atEnd()) return false;
    while (!words.atEnd()) {
        const std::string_view pack = fontPack(words.next());
        if (pack.empty()) return false;
        looks_.faces[pack] = face;
    }
    return true;
}

// CLASS[,CLASS] NAME clause | clause
bool LookReader::readRow(Words& words, bool isAddition) {
    Words classes(words.next(), ',');
    const std::string_view name = words.next();
    if (name.empty()) return false;
    const bool isPart = classes.peek() == PART;
    std::vector<Clause> clauses;
    for (Words texts(words.rest(), '|'); !texts.atEnd();) {
        std::optional<Clause> clause = readClause(texts.next());
        // A part must not use a part, since finish(Look&) opens each use one level deep.
        if (!clause || (isPart && clause->kind->word == "use")) return false;
        clauses.push_back(std::move(*clause));
    }
    // Every class gets its own copy of the clauses. "*" becomes the empty name, under which
    // Looks::find has the default look of a class.
    while (!classes.atEnd())
        join({std::string(classes.next()), std::string(name == "*" ? "" : name), clauses, source(), layer_},
             isAddition);
    return true;
}

// A row of a higher layer replaces the one below it, or adds to it.
void LookReader::join(Look row, bool isAddition) {
    const auto below = looks_.looks.find(std::tie(row.className, row.name));
    if (below == looks_.looks.end()) {
        if (isAddition) return complain(row.source, "adds to nothing:", row.name);
        // The place is that of the first appearance; a higher layer that replaces the row later
        // does not move it.
        row.place = looks_.looks.size();
        std::tuple key(row.className, row.name);
        looks_.looks.emplace(std::move(key), std::move(row));
        return;
    }
    Look& look = below->second;
    // The first row of a layer stays, and a second one is dropped even if it is an addition.
    // cn.look and cn-tablet.look are two layers, so both may change the same look.
    if (look.layer == layer_) return complain(row.source, "stands in this layer already:", row.name);
    look.source = row.source;
    look.layer = layer_;
    if (!isAddition) look.clauses.clear();
    std::ranges::move(row.clauses, std::back_inserter(look.clauses));
}

// Parts are opened only now, so a part that the language replaces also reaches the looks of the
// base. They are copied, not moved, and erased after the last look has used them. The result is
// moved out, which leaves the reader without looks.
Looks LookReader::finish() {
    for (auto& [key, look] : looks_.looks)
        if (look.className != PART) finish(look);
    std::erase_if(looks_.looks, [](const auto& pair) { return pair.second.className == PART; });
    return std::move(looks_);
}

void LookReader::finish(Look& look) const {
    std::vector<Clause> clauses;
    // The clauses of a part take the very place of the use clause, so the order of the row is
    // kept.
    for (Clause& clause : look.clauses) {
        if (clause.kind->word != "use") {
            clauses.push_back(std::move(clause));
            continue;
        }
        const std::string& name = std::get<std::string>(clause.value);
        if (const Look* part = looks_.find(PART, name)) std::ranges::copy(part->clauses, std::back_inserter(clauses));
        else complain(look.source, "unknown part:", name);
    }
    look.clauses = joined(std::move(clauses));
    for (Clause& clause : look.clauses)
        if (auto* text = std::get_if<TextLook>(&clause.value)) finish(*text, look);
}

// Must run once for each text, as a second run could swap the new font again. A text from a part
// is finished in the look that uses it, so complaints name that look.
void LookReader::finish(TextLook& text, const Look& look) const {
    if (!text.isWhole()) complain(look.source, "text without a font:", look.name);
    std::erase_if(text.filters, [&](const std::string& name) {
        const bool isKnown = looks_.filters.contains(name);
        if (!isKnown) complain(look.source, "unknown word or filter:", name);
        return !isKnown;
    });
    // The bold line of a language counts for strict texts too; only the change of face below
    // passes them by.
    text.bold |= isBold_;
    const auto face = looks_.faces.find(text.font);
    if (text.strict || face == looks_.faces.end()) return;
    text.font = face->second.pack;
    text.packScale = face->second.scale;
    text.bold |= face->second.bold;
}

}  // namespace poker
