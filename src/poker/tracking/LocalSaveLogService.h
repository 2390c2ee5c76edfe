// Copies the log into a file, so that the next start can send it when this one ends badly.
#pragma once

#include "poker/core/files/IVeltoStorage.h"
#include "poker/tracking/LogStore.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

class LocalSaveLogService : public Object {
public:
    // The file of the run before is sent first when that run did not end well. Only the first call of a run counts: a
    // restart in place goes on with the same file.
    void onStartApp(bool sendErrorMessage);
    void onCloseApp();

private:
    Inject<ErrorsLoggerService> errorsLogger_;
};

}  // namespace poker
