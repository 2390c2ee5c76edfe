// Texts that shrink until they fit.
#pragma once

#include "platform/kit/Label.h"
#include "platform/text/Layout.h"

namespace poker {

inline constexpr double SMALLEST_TEXT = 5;

// The format at the largest size, step by step from its own, at which the text is no wider than this.
text::TextFormat fitted(std::string_view text, text::TextFormat format, double maxWidth, bool markup = false,
                        double smallest = SMALLEST_TEXT);
void fontAutoResize(kit::Label& label, double smallest = SMALLEST_TEXT);  // to the label's own width, once

}  // namespace poker
