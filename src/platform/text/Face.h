// One font file: which characters it has, how a shaper measures them, and what its glyphs look like.
#pragma once

#include "platform/base/Object.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

namespace text {

// How much of each pixel a glyph covers, 0 to 255, row by row.
struct GlyphPixels {
    int left = 0, top = 0;  // of the first pixel, from the glyph's place on the base line
    int width = 0, height = 0;
    std::vector<std::uint8_t> covered = {};
};

class Face {
public:
    Face(FT_LibraryRec_* library, const std::string& path, int index, double slant);  // in degrees
    ~Face();
    Face(const Face&) = delete;
    Face& operator=(const Face&) = delete;

    bool has(char32_t character) const;  // also true for blanks and signs that need no glyph
    bool hasAll(std::string_view text) const;
    bool isHeavy() const { return isHeavy_; }
    bool isSlanted() const { return slant_ != 0; }

    hb_font_t* shaper(double size) const;  // set to this size
    // Painted once for each size and place. It begins up to three quarters of a pixel behind a whole one.
    Ref<const GlyphPixels> glyph(std::uint32_t index, double size, unsigned quarters) const;

private:
    GlyphPixels paint(std::uint32_t index, unsigned size, unsigned quarters) const;  // size in 1/64 of a pixel

    FT_FaceRec_* face_ = nullptr;
    hb_font_t* shaper_ = nullptr;
    double slant_;  // x for each y
    bool isHeavy_ = false;
    mutable std::unordered_map<std::uint64_t, Ref<const GlyphPixels>> painted_;
};

}  // namespace text
