/*
 * Turns text into outlines and emoji into pictures. For text, HarfBuzz first chooses the glyphs
 * and their places, then hands the outline of each to a pen that records it as a Form; the pieces
 * are joined at a size where the em is 1 and scaled at the end. A colour glyph goes another way:
 * the PNG inside the font is decoded by cairo, measured for its ink and kept per thread. Fonts are
 * loaded at first use and stay loaded.
 */
#include "art/drawing/Glyphs.h"

#include "art/drawing/FontFiles.h"

#include <cairo.h>
#include <hb-ot.h>
#include <hb.h>

namespace art {

// The order matters: font() and emoji() pick their files by index.
static const std::string FILES[] = {"Manrope-ExtraBold.ttf", "DejaVuSans.ttf", "NotoColorEmoji.ttf"};
std::span<const std::string> drawnFonts() { return FILES; }

namespace {

// One font file, read once and then shared by all threads.
class Font {
public:
    explicit Font(const std::string& file) {
        hb_blob_t* blob = hb_blob_create_from_file_or_fail(fontFile(file).c_str());
        if (!blob) throw std::runtime_error("Font file unreadable: " + file);
        hb_face_t* face = hb_face_create(blob, 0);
        font_ = hb_font_create(face);
        // An immutable font can be read by several threads at once without a lock.
        hb_font_make_immutable(font_);
        unit_ = hb_face_get_upem(face);
        // The font holds its own reference to the face, and the face to the blob, so both can be
        // let go here.
        hb_face_destroy(face);
        hb_blob_destroy(blob);
    }
    ~Font() { hb_font_destroy(font_); }
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    struct Glyph {
        hb_codepoint_t id;
        Point at;
    };
    std::vector<Glyph> shape(std::string_view text) const {
        const std::unique_ptr<hb_buffer_t, void (*)(hb_buffer_t*)> buffer(hb_buffer_create(), hb_buffer_destroy);
        hb_buffer_add_utf8(buffer.get(), text.data(), text.size(), 0, text.size());
        hb_buffer_guess_segment_properties(buffer.get());
        // Joiners and other invisible characters leave no glyph behind, which lets readSticker()
        // insist on exactly one.
        hb_buffer_set_flags(buffer.get(), HB_BUFFER_FLAG_REMOVE_DEFAULT_IGNORABLES);
        hb_shape(font_, buffer.get(), nullptr, 0);
        unsigned count = 0;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
        std::vector<Glyph> glyphs;
        double x = 0;
        for (unsigned i = 0; i < count; ++i) {
            // After shaping, codepoint holds the glyph's index in the font, no longer a character.
            // Places are in font units, and y is negated because fonts count upwards and forms
            // downwards.
            glyphs.push_back({infos[i].codepoint, {x + places[i].x_offset, -1.0 * places[i].y_offset}});
            x += places[i].x_advance;
        }
        return glyphs;
    }

    Form outline(hb_codepoint_t glyph) const {
        Form form;
        hb_font_get_glyph_shape(font_, glyph, pen(), &form);
        // Brings the em to 1 and turns the glyph the right way up for a y that points down.
        return form.transformed(Matrix().scale(1.0 / unit_, -1.0 / unit_));
    }
    hb_font_t* get() const { return font_; }
    double unit() const { return unit_; }

private:
    static Form& form(void* data) { return *static_cast<Form*>(data); }
    // The callbacks get the Form that outline() passes as data. No callback is set for quadratic
    // curves, so HarfBuzz delivers those as cubic ones.
    static hb_draw_funcs_t* makePen() {
        hb_draw_funcs_t* pen = hb_draw_funcs_create();
        hb_draw_funcs_set_move_to_func(
            pen,
            [](auto*, void* data, auto*, float x, float y, void*) {
                form(data).moveTo({x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_set_line_to_func(
            pen,
            [](auto*, void* data, auto*, float x, float y, void*) {
                form(data).lineTo({x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_set_cubic_to_func(
            pen,
            [](auto*, void* data, auto*, float x1, float y1, float x2, float y2, float x, float y, void*) {
                form(data).curveTo({x1, y1}, {x2, y2}, {x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_set_close_path_func(
            pen, [](auto*, void* data, auto*, void*) { form(data).close(); }, nullptr, nullptr);
        hb_draw_funcs_make_immutable(pen);
        return pen;
    }
    static hb_draw_funcs_t* pen() {
        static hb_draw_funcs_t* const pen = makePen();
        return pen;
    }

    hb_font_t* font_;
    double unit_;
};

const Font& font(Face face) {
    // Both files load at the first call, whichever face it asks for.
    static const Font numbers(FILES[0]), suits(FILES[1]);
    return face == Face::SUITS ? suits : numbers;
}

const Font& emoji() {
    static const Font font(FILES[2]);
    return font;
}

}  // namespace

Form text(std::string_view text, double size, Face face) {
    const Font& used = font(face);
    Form form;
    for (const auto& [id, at] : used.shape(text))
        form = form + used.outline(id).moved(at.x / used.unit(), at.y / used.unit());
    return form.scaled(size);
}

Form textAround(std::string_view written, Point centre, double height, Face face) {
    // The size of 100 does not matter, since fitting scales it again. The box is 100 times as wide
    // as high, so the height sets the scale unless the text is longer than that.
    return text(written, 100, face).fitted(around(centre, 100 * height, height));
}

Form suit(char letter, double size) {
    static const std::map<char, std::string_view> SUITS = {{'s', "♠"}, {'h', "♥"}, {'d', "♦"}, {'c', "♣"}};
    // A letter other than these four makes at() throw.
    return text(SUITS.at(letter), size, Face::SUITS);
}

static Rectangle inkOf(cairo_surface_t* picture) {
    const int width = cairo_image_surface_get_width(picture), height = cairo_image_surface_get_height(picture);
    const int stride = cairo_image_surface_get_stride(picture);
    const unsigned char* bytes = cairo_image_surface_get_data(picture);
    Rectangle ink;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Rectangle pixel = {1.0 * x, 1.0 * y, 1, 1};
            // Byte 3 of a pixel is its alpha where the lowest byte comes first. Values up to 8
            // count as empty, so a faint haze does not widen the ink. A width of 0 means that
            // nothing has been found yet.
            if (bytes[y * stride + 4 * x + 3] > 8) ink = ink.width ? ink.united(pixel) : pixel;
        }
    return ink;
}

static Sticker readSticker(const std::string& text) {
    const auto glyphs = emoji().shape(text);
    // Index 0 is the font's sign for a missing character.
    if (glyphs.size() != 1 || !glyphs[0].id) throw std::invalid_argument("No single colour glyph: " + text);
    hb_blob_t* blob = hb_ot_color_glyph_reference_png(emoji().get(), glyphs[0].id);
    unsigned length = 0;
    const char* data = hb_blob_get_data(blob, &length);
    std::string_view left(data, length);
    // Cairo asks for the PNG in pieces; the view behind the pointer shrinks by what has been
    // handed out. Asking for more than is left is an error, so a glyph without a PNG ends in the
    // exception below.
    const auto read = [](void* from, unsigned char* to, unsigned count) {
        std::string_view& rest = *static_cast<std::string_view*>(from);
        if (rest.size() < count) return CAIRO_STATUS_READ_ERROR;
        std::memcpy(to, rest.data(), count);
        rest.remove_prefix(count);
        return CAIRO_STATUS_SUCCESS;
    };
    const std::shared_ptr<cairo_surface_t> picture(cairo_image_surface_create_from_png_stream(read, &left),
                                                   cairo_surface_destroy);
    // Only now, because the view points into the blob's own memory.
    hb_blob_destroy(blob);
    if (cairo_surface_status(picture.get())) throw std::runtime_error("Colour glyph unreadable: " + text);
    return {picture, inkOf(picture.get())};
}

const Sticker& sticker(const std::string& glyph) {
    thread_local std::map<std::string, Sticker> known;  // a surface is used by one thread only
    const auto found = known.find(glyph);
    // Map entries do not move when others are added, so the reference holds until the thread ends.
    // A failed read throws before anything is stored and is tried again next time.
    return found != known.end() ? found->second : known.emplace(glyph, readSticker(glyph)).first->second;
}

}  // namespace art
