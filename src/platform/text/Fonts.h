// The font files of the game and the names by which texts ask for them.
#pragma once

#include "platform/base/Object.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

namespace text {

// One font file. All faces report the same ascent and descent, so that offsets hold for each of them.
class Face {
public:
    Face(FT_LibraryRec_* library, const std::string& path, int index, double slant);
    ~Face();
    Face(const Face&) = delete;
    Face& operator=(const Face&) = delete;

    bool has(char32_t character) const;
    bool hasAll(std::string_view text) const;
    FT_FaceRec_* glyphs() const { return glyphs_; }
    hb_font_t* shaper(double size) const;    // set to this size
    double slant() const { return slant_; }  // x for each y

private:
    FT_FaceRec_* glyphs_ = nullptr;
    hb_font_t* shaper_ = nullptr;
    double slant_;
};

// Opens a file when it is first asked for.
class Fonts : public Object {
public:
    static Fonts& current();
    Fonts();
    ~Fonts() override;

    // Reads "fonts.json" of the folder. The locale chooses among the scripts of a collection.
    void load(const std::string& folder, std::string_view locale = {});

    // The family's face, or that of Arial.
    const Face& face(std::string_view family, bool bold, bool italic);
    // The base face if it has every character of the text; else the first of all that has; else the base.
    const Face& faceFor(std::string_view text, std::string_view family, bool bold, bool italic);
    // For a single character that the face lacks.
    const Face& faceFor(char32_t character, const Face& base, bool bold);
    // The file and name that serve a font pack, such as "muller_bold".
    std::string family(std::string_view pack) const;
    std::vector<std::string> families() const;

    double ascent() const { return ascent_; }  // shares of the size
    double descent() const { return descent_; }

private:
    struct Entry {
        std::string pack, family, file, bold;
        double slant;
        int index;
    };
    const Entry& entry(std::string_view family) const;
    const Face& open(const Entry& entry, bool bold, bool italic);

    FT_LibraryRec_* library_ = nullptr;
    std::string folder_;
    std::vector<Entry> entries_;
    std::map<std::tuple<std::string, int, double>, std::unique_ptr<Face>> faces_;
    double ascent_ = 0.93, descent_ = 0.25;
};

}  // namespace text
