// What becomes of an exception that nobody has caught.
#pragma once

#include "poker/tracking/OnceAMinute.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

// Listens from its creation on: the start asks for it once. The loop has written the log line already.
class UncaughtErrors : public Object {
public:
    void init() override { loop::Loop::current().onError().add(on(this, &UncaughtErrors::caught)); }
    // Counts it, shows it to developers, and sends it unless the configuration blocks its kind.
    void caught(std::string name, std::string message);

private:
    bool isShown(const ErrorText& error);  // to a developer
    bool isBlocked(const ErrorText& error) const;

    Inject<ErrorsLoggerService> errorsLogger_;
    Inject<FlashVars> flashVars_;
    OnceAMinute counted_, shown_;
    bool busy_ = false;
};

}  // namespace poker
