#include "poker/tracking/WireTracking.h"

#include "poker/app/PingService.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/CcLoggerService.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/LocalSaveLogService.h"
#include "poker/tracking/UpdateManager.h"
#include "poker/tracking/reports/UncaughtErrors.h"

namespace poker {

void wireTracking(Injector& injector) {
    LogStore::current();  // keeps all lines from here on
    injector.map<ILoggerService, CcLoggerService>();
    injector.map<ITrackingService, TrackingService>();
    injector.map<ErrorsLoggerService>();
    injector.map<BuildInfo>();
    injector.map<LocalSaveLogService>();
    injector.map<UncaughtErrors>();
    injector.map<IPingService, PingService>();
    injector.map<IUpdateManager, UpdateManager>();
}

}  // namespace poker
