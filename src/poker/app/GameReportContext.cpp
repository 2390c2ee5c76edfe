#include "poker/app/GameReportContext.h"

#include "poker/app/PokerApp.h"
#include "poker/core/FlashVars.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/model/DataModel.h"
#include "poker/model/MobileModel.h"
#include "poker/toolkit/pictures/GpuStageUtil.h"
#include "poker/tracking/LogStore.h"

namespace poker {

std::string GameReportContext::getLog() const { return LogStore::current().html(); }

Ref<Picture> GameReportContext::getScreenShot() const {
    return inject<IGpuStageUtil>()->takeScreenshot(std::min(1.0, 1 / RelativePlacer::forTable().scaleFactor()));
}

double GameReportContext::getServerTimeSeconds() const { return inject<IServerTimeModel>()->getServerTime(); }
std::optional<std::string> GameReportContext::getUserId() const { return inject<DataModel>()->userId(); }
std::optional<std::string> GameReportContext::getSocId() const { return inject<MobileModel>()->socId(); }
std::string GameReportContext::getServer() const { return inject<FlashVars>()->text("server_main"); }
std::string GameReportContext::getErlang() const { return inject<FlashVars>()->text("poker_host"); }

Ref<Object> GameReportContext::lockApp() {
    const auto screen = inject<PokerApp>()->navigator()->activeScreen();
    if (screen) screen->setTouchable(false);
    return screen;
}

void GameReportContext::unlockApp(const Ref<Object>& screen) {
    if (const auto locked = std::dynamic_pointer_cast<display::DisplayObject>(screen)) locked->setTouchable(true);
}

}  // namespace poker
