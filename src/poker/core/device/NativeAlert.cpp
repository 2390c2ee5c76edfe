/*
 * Shows messages that have to work without the game's own popups. The system's dialog comes first,
 * and where there is none the same arguments go to a window drawn on the overlay. The service
 * notice is a picture with a text and has no button to close it.
 */
#include "poker/core/device/NativeAlert.h"

#include "platform/device/Alert.h"
#include "platform/display/Image.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "poker/core/device/PlainWindow.h"
#include "poker/core/device/ScreenBlocker.h"
#include "poker/core/screen/Scale.h"

namespace poker {

namespace {

struct AlertWindow : PlainWindow {
    // The handler comes by value, so it does not depend on the window that is going away.
    void close(Handler callback) {
        removeFromParent(true);
        callback();  // it may restart the whole game: nothing of the window is touched after it
    }
};

}  // namespace

void NativeAlert::show(const std::string& title, const std::string& message, const std::string& button1,
                       const Handler& callback1, const std::string& button2, const Handler& callback2) {
    device::Alert& system = device::Alert::current();
    if (!system.isSupported()) return Alert::show(title, message, button1, callback1, button2, callback2);
    std::vector<std::string> buttons{button1};
    // The list of buttons shrinks to one without a second label. The handlers are still passed as
    // a pair, in the order of the buttons.
    if (!button2.empty()) buttons.push_back(button2);
    system.show(title, message, buttons, {callback1, callback2});
}

void Alert::show(const std::string& title, const std::string& message, const std::string& button1,
                 const Handler& callback1, const std::string& button2, const Handler& callback2) {
    const auto window = make<AlertWindow>();
    const auto button = [&](const std::string& label, const Handler& callback) {
        // Each button carries its own handler into close, so one method serves both.
        return PlainWindow::button(label, on(window.get(), &AlertWindow::close).with(callback));
    };
    const auto content = PlainWindow::column({}, kit::Place::MIDDLE), row = PlainWindow::row();
    const auto format = PlainWindow::format(PlainWindow::TEXT, PlainWindow::WHITE, false, text::Align::CENTER);
    // Without a message there is no empty label, and so no gap above the buttons.
    if (!message.empty()) content->addChild(PlainWindow::label(message, format));
    content->addChild(row);
    row->addChild(button(button1, callback1));
    if (!button2.empty()) row->addChild(button(button2, callback2));
    // Comes before the blocker for two reasons: show removes all children of the window, and the
    // window's position is known only after it.
    window->show(title, content);
    const display::Stage& screen = *display::Screen::current().overlay();
    const auto blocker = make<ScreenBlocker>(screen.width(), screen.height());  // the game waits for the answer
    // The blocker is a child of the window, so it is moved back by the window's own position. With
    // the window at 300, 200 it sits at -300, -200, which is the corner of the screen.
    blocker->setX(-window->x());
    blocker->setY(-window->y());
    // At the bottom, so that the buttons above it still get their taps.
    window->addChildAt(blocker, 0);
}

void ServiceAlert::show(const std::string& text) {
    constexpr double CENTRE = 585, TOP = 240, SIZE = 17;  // on the picture
    const RelativePlacer& placer = RelativePlacer::forTable();
    const auto group = make<display::Container>();
    group->setTouchable(false);
    const auto file = files::read(files::inside(files::Folder::PACKAGE, "assets/pictures/maintenance-works.png"));
    // If the file is missing or can't be decoded, the notice shows its text alone.
    if (const auto picture = file ? gpu::decodePicture(*file) : nullptr) {
        const auto image = make<display::Image>(gpu::Texture::fromBitmap(picture));
        image->setScale(placer.scaleFactor() / 2);
        group->addChild(image);
    }
    // The format multiplies by unit(), which is twice the scale factor. Half of 17 is 8.5, and the
    // letters come out at 17 times the factor.
    auto format = *PlainWindow::format(SIZE / 2, PlainWindow::WHITE, false, text::Align::CENTER);
    format.font = "Helvetica Neue Cyr";
    const auto label = PlainWindow::label(text, std::make_shared<const text::TextFormat>(format));
    // The label has to be measured before its width can be used to centre it.
    label->validate();
    label->setX(std::trunc(placer.scaleValue(CENTRE) - label->width() / 2));
    label->setY(std::trunc(placer.scaleValue(TOP)));
    group->addChild(label);

    display::Stage& stage = *display::Screen::current().overlay();
    const auto cover = make<display::Quad>(stage.width(), stage.height(), 0x000000);
    // Picture and label are both in the group by now, so its size covers the two.
    group->setX(std::trunc((stage.width() - group->width()) / 2));
    group->setY(std::trunc((stage.height() - group->height()) / 2));
    coverScreen(*group);
    // The cover goes in first and so lies behind the notice.
    stage.addChild(cover);
    stage.addChild(group);
}

}  // namespace poker
