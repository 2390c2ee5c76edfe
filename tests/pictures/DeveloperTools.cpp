// Console, panel and report window, which lie on the overlay.
#include "Game.h"
#include "platform/display/Container.h"
#include "platform/display/Screen.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/core/files/IVeltoStorage.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/reports/SendBugReportWindow.h"

namespace {

using namespace poker;

// Empties the overlay into a container, in the same order from back to front. Call it last: what
// opens afterwards stays on the overlay and is not in the picture.
Ref<display::DisplayObject> above() {
    const auto root = make<display::Container>();
    const auto& overlay = display::Screen::current().overlay();
    while (overlay->numChildren() > 0) root->addChild(overlay->getChildAt(0));
    return root;
}

Ref<display::DisplayObject> drawConsole(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto log = inject<ILoggerService>();
    // Eleven rounds through four ways of logging give 44 entries, with a request, a line that has
    // to wrap, a warning with quotes and an error.
    for (int hand = 1; hand < 12; ++hand) {
        log->log("[REQUEST::user/getLoginData]*", Value::map({{"method", "user/getLoginData"}, {"hand", hand}}));
        log->info("A long line:", std::string(30, 'W'), "and the rest of it, which needs a second row to be read");
        log->warnch("net", "Code 500. Reason: \"no answer\"");
        log->errorch("Reports", "A report was not stored: the disk is full");
    }
    // The result is not kept, because the console puts itself on the overlay, where above finds
    // it.
    make<DebugConsole>();
    const auto statistics = make<Statistics>();
    loop::Loop::current().advance(1100);
    // Set after the loop has run, so that nothing during those 1100 can replace it. The fixed
    // figures keep the picture the same from run to run. It relies on the label being the second
    // child.
    std::dynamic_pointer_cast<kit::Label>(statistics->getChildAt(1))->setText(" 60 fps   31 draws   240 MB");
    return above();
}

Ref<display::DisplayObject> drawPanel(const pictures::Setting& setting) {
    pictures::startGame(setting);
    // The keys are stored before the panel is made, so that it has entries to show from the start.
    for (const char* key : {"userId", "muteMusic", "soundVolume"}) inject<IVeltoStorage>()->putData(key, 17);
    make<DebugPanel>();
    return above();
}

Ref<display::DisplayObject> drawReport(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto report = make<BaseErrorReport>();
    // The report is filled before the window receives it. A fixed error text is used, so no real
    // exception has to be thrown.
    report->setDefaultInfo(make<UncaughtErrorInfo>(ErrorText{"std::runtime_error", "Unknown room."}));
    make<SendBugReportWindow>(report, Handler());
    return above();
}

const pictures::Picture CONSOLE{"debug-console", drawConsole}, PANEL{"debug-panel", drawPanel},
    REPORT{"report-window", drawReport};

}  // namespace
