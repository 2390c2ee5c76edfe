// Writes the features' lines into the log and says so.
#pragma once

#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/LogStore.h"

namespace poker {

class CcLoggerService : public ILoggerService {
public:
    void init() override { LogStore::current(); }  // from here on it keeps all lines
    void write(LogLevel level, std::string_view channel, std::string line) override {
        base::writeLog(channel, level, std::move(line));
        dispatchEventWith(CHANGE);
    }
};

}  // namespace poker
