/*
 * Reads the list of fonts and opens a face from it when a text first needs one. A request goes
 * from family to entry to open face, and an unknown name falls back to another entry as long as a
 * list is loaded. Open faces stay until the end, since layouts keep pointers to them; load
 * therefore replaces the entries but not the faces.
 */
#include "platform/text/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include "platform/base/Convert.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace text {

namespace {

constexpr double ARTIFICIAL_SLANT = 10;  // degrees

}  // namespace

Fonts& Fonts::current() { return loop::shared<Fonts>(); }

Fonts::Fonts() {
    if (FT_Init_FreeType(&library_)) throw std::runtime_error("FreeType does not start.");
}

Fonts::~Fonts() {
    // Faces belong to the library and have to be closed before it.
    faces_.clear();
    FT_Done_FreeType(library_);
}

void Fonts::load(const std::string& folder, std::string_view locale) {
    const auto list = Value::tryParse(files::read(folder + "/fonts.json").value_or(""));
    // Thrown before the old entries go, so a missing or empty list leaves them in use.
    if (!list || (*list)["faces"].size() == 0) throw std::runtime_error("No fonts in " + folder);
    const auto path = [&](const std::string& file) { return file.starts_with('/') ? file : folder + '/' + file; };
    entries_.clear();
    ascent_ = base::real(*list, "ascent"), descent_ = base::real(*list, "descent");
    for (const Value& face : (*list)["faces"].items()) {
        const std::string file = base::linkText(face, "file");
        const Value &indices = face["face"], &sizes = face["size"];
        entries_.push_back({base::linkText(face, "pack"), base::linkText(face, "family"), path(file),
                            path(base::text(face, "bold").value_or(file)),
                            face.has("slant") ? base::real(face, "slant") : 0,
                            base::integer(indices.has(locale) ? indices[locale] : indices[""]),
                            sizes.has(locale) ? base::real(sizes[locale]) : 1});
    }
}

const Fonts::Entry& Fonts::entry(std::string_view family) const {
    if (entries_.empty()) throw std::logic_error("No fonts are loaded.");
    // Of several entries with one family the first wins. An unknown family gets Arial, or else the
    // first entry of the list; the reference holds until the next load.
    auto found = std::ranges::find(entries_, family, &Entry::family);
    if (found != entries_.end()) return *found;
    base::logOnce("Text", LogLevel::DEBUG, "No font " + std::string(family));
    found = std::ranges::find(entries_, "Arial", &Entry::family);
    return found == entries_.end() ? entries_.front() : *found;
}

const Face& Fonts::open(const Entry& entry, bool bold, bool italic) {
    // A face that is slanted by its entry keeps that slant, italic or not.
    const double slant = entry.slant != 0 ? entry.slant : italic ? ARTIFICIAL_SLANT : 0;
    const std::string& path = bold ? entry.bold : entry.file;
    // Without a bold file both weights share a path and thus one face. If opening throws, the
    // empty place stays and the next request tries again.
    std::unique_ptr<Face>& face = faces_[{path, entry.index, slant}];
    if (!face) face = std::make_unique<Face>(library_, path, entry.index, slant);
    return *face;
}

const Face& Fonts::face(std::string_view family, bool bold, bool italic) { return open(entry(family), bold, italic); }

// Another face takes the base's place in its weight and slant.
template <class Test> const Face& Fonts::first(const Face& base, Test&& fits) {
    if (fits(base)) return base;
    // Goes through the list in order, so earlier entries are preferred, and opens files on the way
    // until one fits.
    for (const Entry& entry : entries_)
        if (const Face& face = open(entry, base.isHeavy(), base.isSlanted()); fits(face)) return face;
    return base;
}

const Face& Fonts::faceFor(std::string_view text, const Face& base) {
    return first(base, [&](const Face& face) { return face.hasAll(text); });
}

const Face& Fonts::faceFor(char32_t character, const Face& base) {
    return first(base, [&](const Face& face) { return face.has(character); });
}

std::string Fonts::family(std::string_view pack) const {
    const auto found = std::ranges::find(entries_, pack, &Entry::pack);
    return found == entries_.end() ? "Arial" : found->family;
}

std::vector<std::string> Fonts::families() const {
    std::vector<std::string> names;
    for (const Entry& entry : entries_) names.push_back(entry.family);
    return names;
}

}  // namespace text
