#include "platform/text/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ot.h>

#include <fstream>

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/loop/Loop.h"

namespace text {

namespace {

constexpr double ARTIFICIAL_SLANT = 10;  // degrees

double slope(double degrees) { return std::tan(degrees * std::numbers::pi / 180); }

}  // namespace

Face::Face(FT_LibraryRec_* library, const std::string& path, int index, double slant) : slant_(slope(slant)) {
    if (FT_New_Face(library, path.c_str(), index, &glyphs_)) throw std::runtime_error("Cannot read the font " + path);
    hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
    hb_face_t* face = hb_face_create(blob, static_cast<unsigned>(index));
    shaper_ = hb_font_create(face);
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

Face::~Face() {
    hb_font_destroy(shaper_);
    FT_Done_Face(glyphs_);
}

bool Face::has(char32_t character) const { return character < 32 || FT_Get_Char_Index(glyphs_, character); }

bool Face::hasAll(std::string_view text) const {
    for (std::size_t place = 0; place < text.size();)
        if (!has(base::nextCharacter(text, place))) return false;
    return true;
}

hb_font_t* Face::shaper(double size) const {
    const int scale = static_cast<int>(std::lround(size * 64));
    hb_font_set_scale(shaper_, scale, scale);
    return shaper_;
}

Fonts& Fonts::current() { return loop::shared<Fonts>(); }

Fonts::Fonts() {
    if (FT_Init_FreeType(&library_)) throw std::runtime_error("FreeType does not start.");
}

Fonts::~Fonts() {
    faces_.clear();
    FT_Done_FreeType(library_);
}

void Fonts::load(const std::string& folder, std::string_view locale) {
    std::ifstream file(folder + "/fonts.json", std::ios::binary);
    const std::string json{std::istreambuf_iterator<char>(file), {}};
    const auto list = Value::tryParse(json);
    if (!list || (*list)["faces"].size() == 0) throw std::runtime_error("No fonts in " + folder);
    folder_ = folder;
    faces_.clear();
    entries_.clear();
    ascent_ = base::real(*list, "ascent"), descent_ = base::real(*list, "descent");
    for (const Value& face : (*list)["faces"].items()) {
        const std::string name = base::linkText(face, "file");
        const Value& index = face["face"].has(locale) ? face["face"][locale] : face["face"][""];
        entries_.push_back({base::linkText(face, "pack"), base::linkText(face, "family"), name,
                            base::text(face, "bold").value_or(name), face.has("slant") ? base::real(face, "slant") : 0,
                            base::integer(index)});
    }
}

const Fonts::Entry& Fonts::entry(std::string_view family) const {
    if (entries_.empty()) throw std::logic_error("No fonts are loaded.");
    const auto find = [&](std::string_view name) { return std::ranges::find(entries_, name, &Entry::family); };
    auto found = find(family);
    if (found == entries_.end()) found = find("Arial");
    return found == entries_.end() ? entries_.front() : *found;
}

const Face& Fonts::open(const Entry& entry, bool bold, bool italic) {
    const double slant = entry.slant != 0 ? entry.slant : italic ? ARTIFICIAL_SLANT : 0;
    const std::string& file = bold ? entry.bold : entry.file;
    std::unique_ptr<Face>& face = faces_[{file, entry.index, slant}];
    const std::string path = file.starts_with('/') ? file : folder_ + '/' + file;
    if (!face) face = std::make_unique<Face>(library_, path, entry.index, slant);
    return *face;
}

const Face& Fonts::face(std::string_view family, bool bold, bool italic) { return open(entry(family), bold, italic); }

const Face& Fonts::faceFor(std::string_view text, std::string_view family, bool bold, bool italic) {
    const Face& base = face(family, bold, italic);
    if (base.hasAll(text)) return base;
    for (const Entry& entry : entries_)
        if (const Face& face = open(entry, bold, italic); face.hasAll(text)) return face;
    return base;
}

const Face& Fonts::faceFor(char32_t character, const Face& base, bool bold) {
    if (base.has(character)) return base;
    for (const Entry& entry : entries_)
        if (const Face& face = open(entry, bold, false); face.has(character)) return face;
    return base;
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
