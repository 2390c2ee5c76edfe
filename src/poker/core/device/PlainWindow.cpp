/*
 * Builds simple controls and a titled window from drawn rectangles and plain text. The factories
 * turn design units into device pixels, so callers pass units and get controls ready to place. The
 * window measures its title and content first, then sizes the panel around them and joins the
 * overlay. Text is measured by validate, which therefore comes before a width or height is read.
 */
#include "poker/core/device/PlainWindow.h"

#include "platform/display/Screen.h"
#include "platform/display/Slices.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "poker/core/screen/RelativePlacer.h"

namespace poker {

namespace {

constexpr gpu::Argb PANEL = 0xff2c2352, EDGE = 0xff6f62b5, BUTTON = 0xff4a3d80, PRESSED = 0xff352b63,
                    FIELD = 0xff1c1638;

// A plain surface with a thin edge, of any size.
Ref<display::Sliced> plate(gpu::Argb colour, double radius) {
    // Room for two rounded corners and two pixels between them: a radius of 5 gives 12.
    const double size = 2 * std::ceil(radius) + 2;
    const auto bitmap = make<gpu::Bitmap>(size, size);
    gpu::fillRoundedRectangle(*bitmap, {0, 0, size, size}, radius, EDGE);
    // One pixel smaller on each side, so the first rectangle stays visible as the edge.
    gpu::fillRoundedRectangle(*bitmap, {1, 1, size - 2, size - 2}, radius - 1, colour);
    // For a size of 12 the corners are 5 wide, and only the 2 by 2 pixels in the middle stretch.
    // The corners keep their shape at any size.
    const double corner = size / 2 - 1;
    return make<display::Sliced>(gpu::Texture::fromBitmap(bitmap), display::Grid::nine({corner, corner, 2, 2}));
}

Ref<kit::LayoutGroup> group(const std::vector<Ref<display::DisplayObject>>& children, const kit::Layout& layout) {
    const auto result = make<kit::LayoutGroup>();
    result->setLayout(layout);
    for (const auto& child : children) result->addChild(child);
    return result;
}

}  // namespace

// With a scale factor of 1 a unit is 2 pixels, so TEXT comes out 22 pixels high.
double PlainWindow::unit() { return 2 * RelativePlacer::forTable().scaleFactor(); }

Ref<const text::TextFormat> PlainWindow::format(double size, std::uint32_t colour, bool bold, text::Align align) {
    const auto result = std::make_shared<text::TextFormat>();
    result->font = bold ? "Helvetica-7-Bold" : "Helvetica Neue";
    result->size = size * unit();
    result->colour = colour;
    result->align = align;
    return result;
}

Ref<kit::Label> PlainWindow::label(const std::string& text, const Ref<const text::TextFormat>& format, double width) {
    // NaN means that the caller gave no width, and the limit is then 80 percent of the screen.
    const double widest = std::isnan(width) ? display::Screen::current().overlay()->width() * 0.8 : width * unit();
    const auto result = make<kit::Label>();
    result->applyStyle();  // a theme's look comes before ours
    result->setProperties({.format = format});
    result->setText(text);
    result->validate();
    // A short text keeps its own width. On a screen 1000 wide the limit is 800: a text of 600
    // stays on its line, one of 950 is wrapped at 800. With a given width the label always takes
    // exactly that.
    if (std::isnan(width) && result->width() <= widest) return result;
    result->setProperties({.format = format, .wrap = true});
    result->setWidth(widest);
    return result;
}

Ref<kit::Button> PlainWindow::button(const std::string& text, const Handler& callback, double size) {
    // Padding, corners and least width grow with the letters: a size of 22 doubles them.
    const double scale = unit() * size / TEXT;
    const auto result = make<kit::Button>();
    result->applyStyle();
    result->setLabelProperties({.format = format(size, WHITE, true, text::Align::CENTER)});
    result->setLabel(text);
    result->setPadding(14 * scale, 6 * scale, 14 * scale, 6 * scale);
    result->validate();  // as large as its text; with a skin it would be as large as that
    result->setWidth(std::max(result->width(), 80 * scale));
    // Fixes the measured height before the skins come, for the reason above.
    result->setHeight(result->height());
    result->setSkin(plate(BUTTON, 5 * scale));
    result->setSkin(plate(PRESSED, 5 * scale), kit::ButtonState::DOWN);
    result->addEventListener(kit::TRIGGERED, callback);
    return result;
}

Ref<kit::TextInput> PlainWindow::input(const std::string& text, double width, double height) {
    const auto result = make<kit::TextInput>();
    result->applyStyle();
    result->setProperties({.format = format(TEXT)});
    result->setPadding(6 * unit(), 4 * unit(), 6 * unit(), 4 * unit());
    result->setBackground(plate(FIELD, 4 * unit()));
    result->setWidth(width * unit());
    result->setHeight(height * unit());
    // The limit is 30, two lines of text and the padding above and below. The usual height of 24
    // stays a single line.
    result->setMultiline(height > 2 * TEXT + 8);
    result->setText(text);
    return result;
}

Ref<kit::LayoutGroup> PlainWindow::row(const std::vector<Ref<display::DisplayObject>>& children, double gap) {
    return group(children, {.kind = kit::Layout::HORIZONTAL, .gap = gap * unit(), .vertical = kit::Place::MIDDLE});
}

Ref<kit::LayoutGroup> PlainWindow::column(const std::vector<Ref<display::DisplayObject>>& children, kit::Place align) {
    return group(children, {.kind = kit::Layout::VERTICAL, .gap = GAP * unit(), .horizontal = align});
}

void PlainWindow::show(const std::string& title, const Ref<kit::Control>& content) {
    // Clears the window, so that it can be shown again with another content.
    removeChildren(true);
    display::Stage& overlay = *display::Screen::current().overlay();
    const auto head = label(title, format(TITLE, GOLD, true, text::Align::CENTER));
    head->validate();
    content->validate();
    const double indent = GAP * unit();
    // The title has 0.6 of an indent above and below it. With an indent of 10 and a title 20 high
    // the bar is 32, and the title runs from 6 to 26.
    const double inner = std::max(head->width(), content->width()), bar = head->height() + indent * 1.2;
    const double width = std::round(inner + 2 * indent), height = std::round(bar + content->height() + 2 * indent);
    const auto panel = plate(PANEL, 8 * unit());
    panel->setWidth(width);
    panel->setHeight(height);
    // Whole pixels keep text and edges sharp. The order of the calls is the order of drawing, so
    // the panel comes first.
    const auto place = [&](const Ref<display::DisplayObject>& child, double x, double y) {
        child->setX(std::trunc(x));
        child->setY(std::trunc(y));
        addChild(child);
    };
    place(panel, 0, 0);
    // The mask drops the opacity byte, 0xff6f62b5 becoming 0x6f62b5. The line is two pixels short
    // and starts at 1 to leave the panel's edge free.
    place(make<display::Quad>(width - 2, 1, EDGE & WHITE), 1, bar);
    place(head, (width - head->width()) / 2, indent * 0.6);
    place(content, (width - content->width()) / 2, bar + indent);
    setX(std::trunc((overlay.width() - width) / 2));
    setY(std::trunc((overlay.height() - height) / 2));
    overlay.addChild(self(this));
}

}  // namespace poker
