/*
 * Shows a message with one or two buttons, in the system's own alert where the device supports it
 * and otherwise in a window drawn by the game. NativeAlert::show makes that choice, and
 * Alert::show builds the window as a column of title, message and a row of buttons. A tap closes
 * the window and then runs the callback of that button.
 */
#include "poker/shell/device/NativeAlert.h"

#include "platform/device/Alert.h"
#include "platform/display/Image.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/kit/Label.h"
#include "platform/kit/Layout.h"
#include "poker/layout/RelativePlacer.h"

namespace poker {

namespace {

constexpr double INDENT = 10;

Ref<text::TextFormat> format(double size, std::uint32_t colour, const char* font = "Helvetica-6-Medium") {
    const auto result = std::make_shared<text::TextFormat>();
    result->font = font;
    result->size = size;
    result->colour = colour;
    result->align = text::Align::CENTER;
    return result;
}

Ref<kit::Label> label(const std::string& text, double size) {
    const auto result = make<kit::Label>();
    result->setProperties({.format = format(size, 0xffffff)});
    result->setText(text);
    return result;
}

struct Window : kit::LayoutGroup {
    // The callback is taken by value, so it does not depend on the button that held it, which goes
    // away with the window.
    void tapped(Handler callback) {
        // Removing the window may drop the last reference to it while this method still runs; kept
        // holds it until the callback has returned.
        const Ref<Object> kept = self(this);
        removeFromParent(true);
        callback();
    }
};

}  // namespace

void NativeAlert::show(const std::string& title, const std::string& message, const std::string& button1,
                       const Handler& callback1, const std::string& button2, const Handler& callback2) {
    device::Alert& system = device::Alert::current();
    if (!system.isSupported()) return Alert::show(title, message, button1, callback1, button2, callback2);
    std::vector<std::string> buttons{button1};
    // An empty second label means an alert with one button. Both callbacks are still passed below,
    // and they match the buttons by position.
    if (!button2.empty()) buttons.push_back(button2);
    system.show(title, message, buttons, {callback1, callback2});
}

void Alert::show(const std::string& title, const std::string& message, const std::string& button1,
                 const Handler& callback1, const std::string& button2, const Handler& callback2) {
    const auto window = make<Window>();
    window->setLayout({.kind = kit::Layout::VERTICAL, .gap = INDENT, .horizontal = kit::Place::MIDDLE});
    window->addChild(label(title, 14));
    if (!message.empty()) window->addChild(label(message, 12));
    const auto row = make<kit::LayoutGroup>();
    row->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = INDENT});
    window->addChild(row);
    // Pairs each label with its callback so that one loop builds both buttons. With "OK" and an
    // empty button2, the second pass is skipped and the row holds one button.
    for (const auto& [text, callback] : {std::pair(button1, callback1), {button2, callback2}}) {
        if (text.empty()) continue;
        const auto button = make<kit::Button>();
        button->setLabelProperties({.format = format(12, 0xffffff)});
        button->setLabel(text);
        button->addEventListener(kit::TRIGGERED, on(window.get(), &Window::tapped).with(callback));
        row->addChild(button);
    }
    // The overlay of the screen takes the window over; the local reference ends with this method.
    display::Screen::current().overlay()->addChild(window);
}

void ServiceAlert::show(const std::string&) {}

}  // namespace poker
