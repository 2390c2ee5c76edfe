// Texts with tags: b, i, u, br, p, and font with face, size and color.
#pragma once

#include "platform/text/TextFormat.h"

namespace text {

// A stretch of text in one format.
struct Run {
    std::string text;
    TextFormat format;
};

// Unknown tags vanish and leave their content; tags that stay open end with the text. No links, no pictures.
std::vector<Run> readMarkup(std::string_view markup, const TextFormat& format);
std::string withoutMarkup(std::string_view markup);

}  // namespace text
