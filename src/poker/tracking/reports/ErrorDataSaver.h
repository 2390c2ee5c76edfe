// Uploads reports to their storage.
#pragma once

#include "poker/tracking/reports/ErrorReport.h"

namespace poker {

struct ErrorDataSaver {
    static void doSend(const IErrorReport& report, const Handler& callback, bool async);
};

}  // namespace poker
