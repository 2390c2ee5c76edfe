// Copies the log into a file, so that the next start can send it when this one ends badly.
#pragma once

#include "poker/shell/files/IVeltoStorage.h"
#include "poker/tracking/LogStore.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

class LocalSaveLogService : public Object {
public:
    // The file of the run before is sent first when that run did not end well. A second call does nothing.
    void onStartApp(bool sendErrorMessage);
    void onCloseApp();

private:
    void follow();

    Inject<ErrorsLoggerService> errorsLogger_;
    std::uint64_t written_ = 0;  // the number of the last line in the file
    bool started_ = false;
};

}  // namespace poker
