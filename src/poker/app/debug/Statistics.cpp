/*
 * Shows one line of frames a second, draw calls and resident memory over a dark ground on the
 * screen's overlay. init() builds it and listens for frames. count() then adds them up and
 * rewrites the line once at least a second has passed. since_ and frames_ describe the same
 * running span, so they are reset together.
 */
#include "poker/app/debug/Statistics.h"

#include <fmt/format.h>
#include <unistd.h>

#include <fstream>

#include "platform/display/Image.h"
#include "platform/display/Screen.h"
#include "platform/loop/Loop.h"
#include "poker/core/device/PlainWindow.h"

namespace poker {

namespace {

constexpr double STATISTICS_SIZE = 7, SECOND = 1000;

double megabytes() {  // that the process holds; 0 where the system does not tell
    std::ifstream file("/proc/self/statm");
    double whole = 0, resident = 0;
    file >> whole >> resident;
    // The second number of statm counts resident pages, so it is multiplied by the page size:
    // 25600 pages of 4096 bytes give about 105 MB.
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

}  // namespace

void Statistics::init() {
    display::Container::init();
    setTouchable(false);
    setVisible(false);  // until there is something to tell
    line_->applyStyle();
    line_->setProperties({.format = PlainWindow::format(STATISTICS_SIZE)});
    const auto ground =
        make<display::Quad>(110 * PlainWindow::unit(), STATISTICS_SIZE * 1.4 * PlainWindow::unit(), 0x000000);
    ground->setAlpha(0.6);
    addChild(ground);
    addChild(line_);
    since_ = loop::now();
    display::Screen::current().overlay()->addChild(self(this));
    addEventListener(display::ENTER_FRAME, on(this, &Statistics::count));
}

void Statistics::count() {
    ++frames_;
    const double now = loop::now();
    // The rate is divided by the real length of the span, which is seldom exactly a second: 61
    // frames in 1016 ms show as 60 fps.
    if (now - since_ < SECOND) return;
    line_->setText(fmt::format(" {:.0f} fps   {} draws   {:.0f} MB", frames_ * SECOND / (now - since_),
                               display::Screen::current().drawCalls(), megabytes()));
    setVisible(true);
    since_ = now, frames_ = 0;
}

}  // namespace poker
