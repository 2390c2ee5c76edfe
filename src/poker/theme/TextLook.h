// What a text looks like: all of it, or the changes to another one.
#pragma once

#include "platform/text/TextFormat.h"
#include "poker/theme/Length.h"
#include "poker/theme/Words.h"

namespace poker {

struct TextLook {
    std::string_view font;  // a font pack, such as "muller_bold"
    std::optional<Length> size, leading;
    std::optional<std::uint32_t> colour;
    std::optional<double> alpha;
    std::optional<text::Align> align;
    bool bold = false, italic = false, underline = false;
    bool strict = false;  // keeps its face in every language
    bool html = false, wrap = false;
    std::vector<std::string> filters;  // names of filter lists
    double packScale = 1;              // of the face that the language gives to the pack

    // A text with a font replaces this one; of any other only what it names counts.
    void change(const TextLook& by);
    bool isWhole() const { return !font.empty() && size && colour; }

    double pixelSize(const LookScale& scale) const;  // rounded twice, as the pack's scale comes last
    double pixelLeading(const LookScale& scale) const { return leading ? std::trunc(leading->pixels(scale)) : 0; }
};

bool read(Words& words, TextLook& look);
std::string_view fontPack(std::string_view name);  // the same name, kept for good; empty when there is none

}  // namespace poker
