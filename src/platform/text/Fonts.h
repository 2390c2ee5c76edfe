// The font files of the game and the names by which texts ask for them.
#pragma once

#include "platform/text/Face.h"

namespace text {

// Opens a file when it is first asked for. All faces report the same ascent and descent, so that offsets hold for each.
class Fonts : public Object {
public:
    static Fonts& current();
    Fonts();
    ~Fonts() override;

    // Reads "fonts.json" of the folder. The locale chooses among the scripts of a collection, and a face may be larger
    // in some languages than its texts ask for.
    void load(const std::string& folder, std::string_view locale = {});

    // The family's face, or that of Arial.
    const Face& face(std::string_view family, bool bold, bool italic);
    // The base face if it has every character of the text; else the first of all that has; else the base.
    const Face& faceFor(std::string_view text, const Face& base);
    const Face& faceFor(char32_t character, const Face& base);

    double scaleOf(std::string_view family) const { return entry(family).scale; }
    std::string family(std::string_view pack) const;  // of a font pack, such as "muller_bold"
    std::vector<std::string> families() const;
    bool has(std::string_view family) const { return std::ranges::count(entries_, family, &Entry::family) > 0; }

    double ascent() const { return ascent_; }  // shares of the size
    double descent() const { return descent_; }

private:
    struct Entry {
        std::string pack, family, file, bold;
        double slant;
        int index;
        double scale;
    };
    const Entry& entry(std::string_view family) const;
    const Face& open(const Entry& entry, bool bold, bool italic);
    template <class Test> const Face& first(const Face& base, Test&& fits);

    FT_LibraryRec_* library_ = nullptr;
    std::vector<Entry> entries_;
    std::map<std::tuple<std::string, int, double>, std::unique_ptr<Face>> faces_;  // texts point at them for good
    double ascent_ = 0.93, descent_ = 0.25;
};

}  // namespace text
