/*
 * Shrinks a format one unit at a time and lays the text out again at each size, until it fits or
 * reaches the smallest size.
 */
#include "poker/toolkit/controls/TextFit.h"

namespace poker {

text::TextFormat fitted(std::string_view written, text::TextFormat format, double maxWidth, bool markup,
                        double smallest) {
    // Holds the format by reference, so each call measures the size just set.
    const auto width = [&] {
        return text::layout(written, {.format = std::make_shared<const text::TextFormat>(format), .markup = markup})
            .textWidth;
    };
    while (format.size > smallest && width() > maxWidth) format.size = std::max(format.size - 1, smallest);
    // At the smallest size the text may still be too wide. A format that starts below that size
    // comes back unchanged.
    return format;
}

void fontAutoResize(kit::Label& label, double smallest) {
    const kit::LabelProperties& look = label.properties();
    // A label without a format of its own is left alone.
    if (look.format)
        label.setFormat(fitted(label.text(), *look.format, label.width(), look.markup.value_or(false), smallest));
}

}  // namespace poker
