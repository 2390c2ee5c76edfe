/*
 * Draws a text as one textured rectangle, taken from the shared text cache. The setters only drop
 * the finished picture when something really changed; the next call that needs a size, a line or
 * the texture fetches it again through finished. Size queries therefore need no separate layout
 * step, but the first one after a change bears its cost.
 */
#include "platform/kit/TextView.h"

#include "platform/gpu/Batch.h"

namespace kit {

LabelProperties LabelProperties::over(const LabelProperties& below) const {
    // Asks whether a value is given, not what it is: a wrap of false counts as given and wins over
    // true below. For format, a plain reference, null means open.
    const auto either = [](const auto& own, const auto& other) { return own ? own : other; };
    return {either(format, below.format), either(filters, below.filters), either(fill, below.fill),
            either(alpha, below.alpha),   either(wrap, below.wrap),       either(markup, below.markup),
            either(width, below.width),   either(gutter, below.gutter)};
}

void TextView::setText(std::string_view text) {
    if (text == text_) return;
    text_ = text;
    finished_ = nullptr;
}

void TextView::setProperties(const LabelProperties& properties) {
    if (properties == properties_) return;
    properties_ = properties;
    finished_ = nullptr;
}

void TextView::setBoxWidth(double width) {
    // NaN never equals itself, so without the second test setting NaN again would drop the picture
    // each time.
    if (width == boxWidth_ || (std::isnan(width) && std::isnan(boxWidth_))) return;
    boxWidth_ = width;
    finished_ = nullptr;
}

// The reference holds until a setter drops the picture, so don't keep it across changes. A width
// in the properties goes before the box width. Alpha is not asked for here, as render applies it.
const text::FinishedText& TextView::finished() const {
    if (finished_) return *finished_;
    static const auto PLAIN = std::make_shared<const text::TextFormat>();
    finished_ = text::TextCache::current().get(text_, {.format = properties_.format ? properties_.format : PLAIN,
                                                       .filters = properties_.filters.value_or(nullptr),
                                                       .fill = properties_.fill.value_or(nullptr),
                                                       .width = properties_.width.value_or(boxWidth_),
                                                       .wrap = properties_.wrap.value_or(false),
                                                       .markup = properties_.markup.value_or(false),
                                                       .gutter = properties_.gutter.value_or(true)});
    return *finished_;
}

double TextView::baseline() const { return lines().lines.empty() ? 0 : lines().lines.front().baseline; }

display::Rectangle TextView::getBounds(const display::DisplayObject* space) const {
    const display::Rectangle box{0, 0, finished().width(), finished().height()};
    return space == this ? box : transformTo(space).apply(box);
}

void TextView::render(const display::RenderState& state) {
    const Ref<gpu::Texture>& texture = finished().texture();
    if (!texture) return;
    display::Matrix matrix = state.matrix;
    const gpu::Point offset = finished().offset();
    // Rounding is only done without scaling or rotation: a text at 10.4 is then drawn from 10.
    const bool isUpright = matrix.a == 1 && matrix.b == 0 && matrix.c == 0 && matrix.d == 1;
    if (isUpright) matrix.tx = std::round(matrix.tx), matrix.ty = std::round(matrix.ty);  // sharp on whole pixels
    gpu::Corners corners;
    for (std::size_t i = 0; i < 4; ++i) {
        // Counts through the corners (0,0), (1,0), (0,1) and (1,1). The same pair scales the
        // texture's size into a position and serves as the texture coordinate.
        const gpu::Point place{static_cast<double>(i % 2), static_cast<double>(i / 2)};
        corners[i] = {
            matrix.apply(gpu::Point{offset.x + place.x * texture->width(), offset.y + place.y * texture->height()}),
            place};
    }
    state.batch.add(*texture, corners, {0xFFFFFF, state.alpha * properties_.alpha.value_or(1)});
}

}  // namespace kit
