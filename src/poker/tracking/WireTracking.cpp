/*
 * Ties the interfaces of tracking and reporting to the classes that implement them, so that
 * injected members find them. Mapping a tracker does not make it receive events: that takes a call
 * of add on the tracking service.
 */
#include "poker/tracking/WireTracking.h"

#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/CcLoggerService.h"
#include "poker/tracking/DatabrainTracker.h"
#include "poker/tracking/DeviceInfoFactory.h"
#include "poker/tracking/LocalSaveLogService.h"
#include "poker/tracking/PokerGoogleAnalyticsTracker.h"
#include "poker/tracking/TrackingInfoFactory.h"
#include "poker/tracking/UpdateManager.h"
#include "poker/tracking/VeltoTracker.h"
#include "poker/tracking/reports/UncaughtErrors.h"

namespace poker {

void wireTracking(Injector& injector) {
    LogStore::current();  // keeps all lines from here on
    injector.map<ILoggerService, CcLoggerService>();
    injector.map<ITrackingService, TrackingService>();
    injector.map<IVeltoTracker, VeltoTracker>();
    injector.map<IGoogleAnalyticsTracker, PokerGoogleAnalyticsTracker>();
    injector.map<IDatabrainTracker, DatabrainTracker>();
    // Maps the instance that loop::shared gives out, so code that injects the adapter and code
    // that asks loop::shared for it work with the same partner data.
    injector.map<KtrAdapter>(self(&loop::shared<KtrAdapter>()));
    injector.map<IDeviceInfoFactory, DeviceInfoFactory>();
    injector.map<ITrackingInfoFactory, TrackingInfoFactory>();
    injector.map<ErrorsLoggerService>();
    injector.map<BuildInfo>();
    injector.map<LocalSaveLogService>();
    injector.map<UncaughtErrors>();
    injector.map<IUpdateManager, UpdateManager>();
}

}  // namespace poker
