// Writes the features' lines into the log and says so.
#pragma once

#include "poker/tracking/ILoggerService.h"

namespace poker {

class CcLoggerService : public ILoggerService {
public:
    void write(LogLevel level, std::string_view channel, std::string line) override {
        base::writeLog(channel.empty() ? "Game" : channel, level, std::move(line));
        emit(CHANGE);
    }
};

}  // namespace poker
