#include "poker/core/device/NativeAlert.h"

#include "platform/device/Alert.h"
#include "platform/display/Screen.h"
#include "platform/display/Slices.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "platform/kit/Label.h"
#include "platform/kit/Layout.h"
#include "poker/core/screen/RelativePlacer.h"

namespace poker {

namespace {

constexpr gpu::Argb PANEL = 0xff2c2352, EDGE = 0xff6f62b5, BUTTON = 0xff4a3d80, PRESSED = 0xff352b63;
constexpr std::uint32_t WHITE = 0xffffff, GOLD = 0xffd774;

Ref<text::TextFormat> format(double size, std::uint32_t colour, const char* font) {
    const auto result = std::make_shared<text::TextFormat>();
    result->font = font;
    result->size = size;
    result->colour = colour;
    result->align = text::Align::CENTER;
    return result;
}

// A plain surface with a thin edge, of any size.
Ref<display::Sliced> plate(gpu::Argb colour, double radius) {
    const double size = 2 * std::ceil(radius) + 2;
    const auto bitmap = make<gpu::Bitmap>(size, size);
    gpu::fillRoundedRectangle(*bitmap, {0, 0, size, size}, radius, EDGE);
    gpu::fillRoundedRectangle(*bitmap, {1, 1, size - 2, size - 2}, radius - 1, colour);
    const double corner = size / 2 - 1;
    return make<display::Sliced>(gpu::Texture::fromBitmap(bitmap), display::Grid::nine({corner, corner, 2, 2}));
}

// Everything is as large as the unit says, so that nothing is stretched.
class Window : public display::Container {
public:
    Window(double unit, double screenWidth) : unit_(unit), widest_(screenWidth * 0.8) {}

    Ref<kit::Label> label(const std::string& text, double size, std::uint32_t colour, const char* font) {
        const auto result = make<kit::Label>();
        result->applyStyle();  // a theme's look comes before ours
        result->setProperties({.format = format(size * unit_, colour, font)});
        result->setText(text);
        result->validate();
        if (result->width() <= widest_) return result;
        result->setProperties({.format = format(size * unit_, colour, font), .wrap = true});
        result->setWidth(widest_);
        return result;
    }

    Ref<kit::Button> button(const std::string& text, const Handler& callback) {
        const auto result = make<kit::Button>();
        result->applyStyle();
        result->setLabelProperties({.format = format(11 * unit_, WHITE, "Helvetica-7-Bold")});
        result->setLabel(text);
        result->setPadding(14 * unit_, 6 * unit_, 14 * unit_, 6 * unit_);
        result->validate();  // as large as its text; with a skin it would be as large as that
        result->setWidth(std::max(result->width(), 80 * unit_));
        result->setHeight(result->height());
        result->setSkin(plate(BUTTON, 5 * unit_));
        result->setSkin(plate(PRESSED, 5 * unit_), kit::ButtonState::DOWN);
        result->addEventListener(kit::TRIGGERED, on(this, &Window::close).with(callback));
        return result;
    }

    void show(const Ref<kit::Label>& title, const Ref<kit::LayoutGroup>& content, display::Stage& stage) {
        const double indent = 10 * unit_;
        title->validate();
        content->validate();
        const double inner = std::max(title->width(), content->width()), bar = title->height() + indent * 1.2;
        const double width = std::round(inner + 2 * indent), height = std::round(bar + content->height() + 2 * indent);
        const auto panel = plate(PANEL, 8 * unit_);
        panel->setWidth(width);
        panel->setHeight(height);
        const auto line = make<display::Quad>(width - 2, 1, EDGE & WHITE);
        const auto place = [&](const Ref<display::DisplayObject>& child, double x, double y) {
            child->setX(std::trunc(x));
            child->setY(std::trunc(y));
            addChild(child);
        };
        place(panel, 0, 0);
        place(line, 1, bar);
        place(title, (width - title->width()) / 2, indent * 0.6);
        place(content, (width - content->width()) / 2, bar + indent);
        setX(std::trunc((stage.width() - width) / 2));
        setY(std::trunc((stage.height() - height) / 2));
        stage.addChild(self(this));
    }

private:
    void close(Handler callback) {
        removeFromParent(true);
        callback();  // it may restart the whole game: nothing of the window is touched after it
    }

    double unit_, widest_;
};

}  // namespace

void NativeAlert::show(const std::string& title, const std::string& message, const std::string& button1,
                       const Handler& callback1, const std::string& button2, const Handler& callback2) {
    device::Alert& system = device::Alert::current();
    if (!system.isSupported()) return Alert::show(title, message, button1, callback1, button2, callback2);
    std::vector<std::string> buttons{button1};
    if (!button2.empty()) buttons.push_back(button2);
    system.show(title, message, buttons, {callback1, callback2});
}

void Alert::show(const std::string& title, const std::string& message, const std::string& button1,
                 const Handler& callback1, const std::string& button2, const Handler& callback2) {
    display::Stage& stage = *display::Screen::current().overlay();
    const double unit = 2 * RelativePlacer::forTable().scaleFactor();
    const auto window = make<Window>(unit, stage.width());
    const auto content = make<kit::LayoutGroup>(), row = make<kit::LayoutGroup>();
    content->setLayout({.kind = kit::Layout::VERTICAL, .gap = 10 * unit, .horizontal = kit::Place::MIDDLE});
    row->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = 10 * unit});
    if (!message.empty()) content->addChild(window->label(message, 11, WHITE, "Helvetica Neue"));
    content->addChild(row);
    row->addChild(window->button(button1, callback1));
    if (!button2.empty()) row->addChild(window->button(button2, callback2));
    window->show(window->label(title, 13, GOLD, "Helvetica-7-Bold"), content, stage);
}

void ServiceAlert::show(const std::string& text) {
    constexpr double CENTRE = 585, TOP = 240, SIZE = 17;  // on the picture
    const RelativePlacer& placer = RelativePlacer::forTable();
    const auto group = make<display::Container>();
    group->setTouchable(false);
    const auto file = files::read(files::inside(files::Folder::PACKAGE, "assets/pictures/maintenance-works.png"));
    if (const auto picture = file ? gpu::decodePicture(*file) : nullptr) {
        const auto image = make<display::Image>(gpu::Texture::fromBitmap(picture));
        image->setScale(placer.scaleFactor() / 2);
        group->addChild(image);
    }
    const auto label = make<kit::Label>();
    label->applyStyle();
    label->setProperties({.format = format(placer.scaleValue(SIZE), WHITE, "Helvetica Neue Cyr")});
    label->setText(text);
    label->validate();
    label->setX(std::trunc(placer.scaleValue(CENTRE) - label->width() / 2));
    label->setY(std::trunc(placer.scaleValue(TOP)));
    group->addChild(label);

    display::Stage& stage = *display::Screen::current().overlay();
    const auto cover = make<display::Quad>(stage.width(), stage.height(), 0x000000);
    group->setX(std::trunc((stage.width() - group->width()) / 2));
    group->setY(std::trunc((stage.height() - group->height()) / 2));
    stage.addChild(cover);
    stage.addChild(group);
}

}  // namespace poker
