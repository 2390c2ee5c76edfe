/*
 * Answers an error report from the live services. Where a service may be absent from the injector,
 * the method tests for it first and otherwise leaves the answer to the base class. The two server
 * names are read from FlashVars without such a test.
 */
#include "poker/app/GameReportContext.h"

#include "poker/app/PokerApp.h"
#include "poker/core/FlashVars.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/model/DataModel.h"
#include "poker/model/MobileModel.h"
#include "poker/toolkit/pictures/GpuStageUtil.h"
#include "poker/tracking/LogStore.h"

namespace poker {

namespace {

// While the game restarts, not all that a report asks for is there yet.
template <class Service> bool has() { return Injector::current()->has<Service>(); }

}  // namespace

std::string GameReportContext::getLog() const { return LogStore::current().html(); }

Ref<Picture> GameReportContext::getScreenShot() const {
    if (!has<PokerApp>()) return ReportContext::getScreenShot();
    // The factor is capped at 1: a table scale of 2 gives 0.5, while a scale of 0.5 would give 2
    // and is held at 1.
    return inject<IGpuStageUtil>()->takeScreenshot(std::min(1.0, 1 / RelativePlacer::forTable().scaleFactor()));
}

double GameReportContext::getServerTimeSeconds() const {
    return has<IServerTimeModel>() ? inject<IServerTimeModel>()->getServerTime()
                                   : ReportContext::getServerTimeSeconds();
}
std::optional<std::string> GameReportContext::getUserId() const {
    return has<DataModel>() ? inject<DataModel>()->userId() : ReportContext::getUserId();
}
std::optional<std::string> GameReportContext::getSocId() const {
    return has<MobileModel>() ? inject<MobileModel>()->socId() : ReportContext::getSocId();
}
std::string GameReportContext::getServer() const { return inject<FlashVars>()->text("server_main"); }
std::string GameReportContext::getErlang() const { return inject<FlashVars>()->text("poker_host"); }

Ref<Object> GameReportContext::lockApp() {
    // Without an app or an active screen this is null, nothing is locked, and the cast in
    // unlockApp lets the null pass.
    const auto screen = has<PokerApp>() ? inject<PokerApp>()->navigator()->activeScreen() : nullptr;
    if (screen) screen->setTouchable(false);
    return screen;
}

void GameReportContext::unlockApp(const Ref<Object>& screen) {
    // Works on the screen that was locked, even if another has become active since.
    if (const auto locked = std::dynamic_pointer_cast<display::DisplayObject>(screen)) locked->setTouchable(true);
}

}  // namespace poker
