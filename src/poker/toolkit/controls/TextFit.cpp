#include "poker/toolkit/controls/TextFit.h"

namespace poker {

text::TextFormat fitted(std::string_view written, text::TextFormat format, double maxWidth, bool markup) {
    const auto width = [&] {
        return text::layout(written, {.format = std::make_shared<const text::TextFormat>(format), .markup = markup})
            .textWidth;
    };
    while (format.size > SMALLEST_TEXT && width() > maxWidth) format.size = std::max(format.size - 1, SMALLEST_TEXT);
    return format;
}

}  // namespace poker
