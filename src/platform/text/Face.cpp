/*
 * Opens one font file twice: with FreeType for its characters and their looks, with HarfBuzz for
 * measures. Painted glyphs are kept by index, size and quarter, and painting happens on a miss.
 * Both libraries' objects carry the size last set, so const methods do change shared state: a
 * caller has to finish with the result of shaper before asking for another size.
 */
#include "platform/text/Face.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_TRUETYPE_TABLES_H
#include <hb-ot.h>
#include <unicode/uchar.h>

#include "platform/base/Texts.h"

namespace text {

namespace {

constexpr int SEMI_BOLD = 600;
constexpr std::size_t MOST_PAINTED = 4000;  // some 2 MB of a large font

// Cards of all suits look alike: a face counts as having all four signs or none, and they never decide about the
// letters beside them.
constexpr std::u32string_view SUITS = U"♠♣♥♦";
bool isSuit(char32_t character) { return SUITS.find(character) != SUITS.npos; }

}  // namespace

Face::Face(FT_LibraryRec_* library, const std::string& path, int index, double slant)
    : slant_(std::tan(slant * std::numbers::pi / 180)) {
    if (FT_New_Face(library, path.c_str(), index, &face_)) throw std::runtime_error("Cannot read the font " + path);
    // Null for a file without this table; such a face counts as not heavy.
    const auto* weights = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(face_, FT_SFNT_OS2));
    isHeavy_ = weights && weights->usWeightClass >= SEMI_BOLD;
    hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
    hb_face_t* face = hb_face_create(blob, static_cast<unsigned>(index));
    shaper_ = hb_font_create(face);
    // The font keeps its own references to face and blob, so these two can go.
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

Face::~Face() {
    hb_font_destroy(shaper_);
    FT_Done_Face(face_);
}

bool Face::has(char32_t character) const {
    if (isSuit(character))
        return std::ranges::all_of(SUITS, [&](char32_t suit) { return FT_Get_Char_Index(face_, suit) != 0; });
    const auto code = static_cast<UChar32>(character);
    return FT_Get_Char_Index(face_, character) || u_charType(code) == U_SPACE_SEPARATOR ||
           u_charType(code) == U_CONTROL_CHAR || u_hasBinaryProperty(code, UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
}

bool Face::hasAll(std::string_view text) const {
    // A suit sign never fails the whole text, so a face with the letters but without the suits
    // still fits.
    for (std::size_t place = 0; place < text.size();)
        if (const char32_t character = base::nextCharacter(text, place); !isSuit(character) && !has(character))
            return false;
    return true;
}

hb_font_t* Face::shaper(double size) const {
    // In 1/64 of a pixel, 12.5 being 800; whoever reads the positions has to divide by 64 again.
    const int scale = static_cast<int>(std::lround(size * 64));
    hb_font_set_scale(shaper_, scale, scale);
    return shaper_;
}

Ref<const GlyphPixels> Face::glyph(std::uint32_t index, double size, unsigned quarters) const {
    const auto scale = static_cast<unsigned>(std::lround(size * 64));
    // The index fills the upper half and the two lowest bits hold the quarter, so quarters has to
    // stay within 0 to 3.
    const std::uint64_t key = static_cast<std::uint64_t>(index) << 32 | scale << 2 | quarters;
    if (const auto found = painted_.find(key); found != painted_.end()) return found->second;
    // Stamps that still use a glyph hold their own reference to it.
    if (painted_.size() >= MOST_PAINTED) painted_.clear();
    return painted_[key] = std::make_shared<const GlyphPixels>(paint(index, scale, quarters));
}

GlyphPixels Face::paint(std::uint32_t index, unsigned size, unsigned quarters) const {
    FT_Set_Char_Size(face_, 0, size, 72, 72);
    if (FT_Load_Glyph(face_, index, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return {};
    FT_GlyphSlot slot = face_->glyph;
    if (slot->format != FT_GLYPH_FORMAT_OUTLINE) return {};
    if (isSlanted()) {
        // Fixed point, where 0x10000 is 1: a slant of 10 degrees shifts x by 0.176 of y, stored as
        // 11556.
        const FT_Matrix slant{0x10000, std::lround(slant_ * 0x10000), 0, 0x10000};
        FT_Outline_Transform(&slot->outline, &slant);
    }
    // 16/64 is a quarter of a pixel; the outline has to move before it becomes a bitmap of whole
    // pixels.
    FT_Outline_Translate(&slot->outline, 16 * quarters, 0);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL)) return {};
    const FT_Bitmap& bitmap = slot->bitmap;
    GlyphPixels result{slot->bitmap_left, -slot->bitmap_top, static_cast<int>(bitmap.width),
                       static_cast<int>(bitmap.rows)};
    for (unsigned row = 0; row < bitmap.rows; ++row) {
        // Rows in FreeType's buffer may be padded; the copy leaves no gaps, since Drawing steps by
        // width.
        const unsigned char* first = bitmap.buffer + static_cast<std::ptrdiff_t>(row) * bitmap.pitch;
        result.covered.insert(result.covered.end(), first, first + bitmap.width);
    }
    return result;
}

}  // namespace text
