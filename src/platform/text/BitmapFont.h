// Texts made of ready pictures, one for each character: quick to compose, in one colour, without effects.
#pragma once

#include "platform/gpu/Texture.h"
#include "platform/text/TextFormat.h"

namespace text {

enum class VerticalAlign { TOP, CENTER, BOTTOM };

struct BitmapGlyph {
    Ref<gpu::Texture> texture;  // none for a blank
    double x = 0, y = 0;        // of the picture, from where the character begins at the top of its line
    double advance = 0;
    std::map<char32_t, double> kerning = {};  // moves it nearer to the character before it, or away
};

// How a text fills a box.
struct BitmapStyle {
    double size = 12;
    Align align = Align::CENTER;
    VerticalAlign verticalAlign = VerticalAlign::CENTER;
    bool shrinks = false;  // until it fits
    bool kerning = true;
};

struct GlyphQuad {
    Ref<gpu::Texture> texture;
    gpu::Rectangle box;
};

class BitmapFont : public Object {
public:
    static constexpr std::string_view MINI = "mini";
    static Ref<BitmapFont> mini();  // built in: the letters of Western Europe

    BitmapFont(std::string_view name, double size, double lineHeight)
        : name_(name), size_(size), lineHeight_(lineHeight) {}

    const std::string& name() const { return name_; }
    void add(char32_t character, const BitmapGlyph& glyph) { glyphs_[character] = glyph; }
    // Characters that the font lacks are left out. To be drawn in the colour of the text.
    std::vector<GlyphQuad> fill(std::string_view text, double width, double height, BitmapStyle style) const;

private:
    template <class Visit> double each(std::string_view line, bool kerning, Visit&& visit) const;  // gives the width
    double widthOf(std::string_view line, bool kerning) const;
    std::vector<std::string> linesOf(std::string_view text, double width, bool kerning) const;

    std::string name_;
    double size_, lineHeight_;
    std::unordered_map<char32_t, BitmapGlyph> glyphs_;
};

// By name. An unknown name gives none.
class BitmapFonts : public Object {
public:
    static BitmapFonts& current();
    void init() override;

    std::string add(const Ref<BitmapFont>& font, std::string_view name = {});  // the font's own name unless given
    void remove(std::string_view name);
    Ref<BitmapFont> get(std::string_view name) const;

private:
    void clear() { fonts_.clear(); }
    std::map<std::string, Ref<BitmapFont>, std::less<>> fonts_;
};

}  // namespace text
